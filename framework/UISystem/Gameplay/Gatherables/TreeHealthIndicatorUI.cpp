/*
 * Draws a ring over a tree while the player holds one of the listed items, filled and coloured by
 * the health that the tree has left. A change of what is held decides whether OnViewUpdate is
 * subscribed; that method picks a tree, fades the ring, places it and then sets its fill. The tree
 * is the target of the held item's swing if it has one, else the result of a search around the
 * middle of the view.
 */
#include "framework/UISystem/Gameplay/Gatherables/TreeHealthIndicatorUI.h"

#include <algorithm>
#include <utility>

#include "engine/app/Application.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Gathering/Gatherable.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/UISystem/PositionAtScreenPoint.h"
#include "framework/UISystem/ReservedScreenArea.h"
#include "framework/Wieldables/IWieldable.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/Wieldables/Melee/GatheringMeleeSwing.h"

namespace Trekmont::UISystem {

void TreeHealthIndicatorUI::OnAttachment() {
    m_LookHandler = GetModule<ILookHandler>();
    if (auto* hands = GetModule<IWieldablesController>()) {
        WhileAttached(hands->onWieldableEquipped, this, &TreeHealthIndicatorUI::OnWieldableChanged);
    }
}

void TreeHealthIndicatorUI::OnDetachment() {
    PlayerUIBehaviour::OnDetachment();
    // Null takes the branch for a wrong item, which unsubscribes OnViewUpdate and hides the ring.
    if (m_LookHandler) OnWieldableChanged(nullptr);
}

/// Trees are looked for only while there is something to hit them with.
void TreeHealthIndicatorUI::OnWieldableChanged(WieldableSystem::IWieldable* wieldable) {
    const auto* item = wieldable ? wieldable->AttachedItem() : nullptr;
    const bool isCorrect = item && std::ranges::count(m_ItemsToShowOn, item->Id()) > 0;
    // Set before the early return below, so that changing from one listed item to another still
    // brings the new swing.
    m_Stroke = isCorrect ? wieldable->Object().Get<WieldableSystem::GatheringMeleeSwing>() : nullptr;
    // The exchange yields the old value. Going on only when it differs keeps OnViewUpdate from
    // being added twice.
    if (std::exchange(m_HasCorrectItemEquipped, isCorrect) == isCorrect) return;
    if (isCorrect) {
        m_LookHandler->onPostViewUpdate.Add(this, &TreeHealthIndicatorUI::OnViewUpdate);
    } else {
        m_LookHandler->onPostViewUpdate.Remove(this, &TreeHealthIndicatorUI::OnViewUpdate);
        m_ClosestTree = nullptr;
        m_CanvasGroup->alpha = 0;
    }
}

void TreeHealthIndicatorUI::OnViewUpdate() {
    // The ring promises that the next stroke hits.
    m_ClosestTree = m_Stroke ? dynamic_cast<const Gatherable*>(m_Stroke->Target()) : FindClosestTree();
    // A swing may aim at a gatherable of another kind, which gets no ring.
    if (m_ClosestTree && m_ClosestTree->Definition() != m_TreeDefinition) m_ClosestTree = nullptr;
    // Comes before the return, so that the ring can fade out where it last stood once there is no
    // tree.
    UpdateIndicatorOpacity();
    if (!m_ClosestTree) return;
    Surround(*m_ClosestTree);
    SetHealthAmount(*m_ClosestTree);
}

void TreeHealthIndicatorUI::Surround(const Gatherable& tree) const {
    constexpr float Smallest = 70;
    const auto middle = Engine::Camera::WorldToScreen(tree.GatherPoint());
    // Taken along the view's right, so the radius is seen at full width from wherever the player
    // looks.
    const auto beside = Player()->ViewTransform()->Right() * tree.GatherRadius();
    const auto edge = Engine::Camera::WorldToScreen(tree.GatherPoint() + beside);
    if (!middle || !edge) return;
    // Half the width in pixels is doubled, then turned into canvas units. At scale 2, points 120
    // pixels apart give 2 * 120 / 2 = 120; points 50 apart give 50, which is raised to 70.
    const float size = std::max(Smallest, 2 * glm::distance(*middle, *edge) / Engine::Canvas::Scale());
    const Engine::Area column{{middle->x, 0}, {middle->x, Engine::Application::ScreenPixels().y}};
    // Works in pixels, hence the size times the scale. With no free place, the ring goes over the
    // tree itself.
    const auto free = ReservedScreenArea::NearestFree(*middle, Engine::Vec2(size * Engine::Canvas::Scale()),
                                                      ReservedScreenArea::Rank::Floating, column);
    PositionAtScreenPoint(m_Ring->Owner(), free.value_or(Engine::Vec2(*middle)));
    m_Ring->Owner().Get<Engine::Rect>()->Sized(size, size);
    PlaceCaption(middle->x);
}

/// To its left, where the tool covers nothing; but at the edge of the view, the keys leave no room there.
void TreeHealthIndicatorUI::PlaceCaption(float ringX) const {
    constexpr float Edge = 0.4f, Gap = 12;
    // On a view 1000 pixels wide the limit is 400. A ring at 300 gets its caption on the right, 12
    // away with pivot 0; one at 600 gets it on the left, -12 away with pivot 1.
    const bool isAtItsRight = ringX < Edge * Engine::Application::ScreenPixels().x;
    const float side = isAtItsRight ? 1.0f : 0.0f;
    m_Caption->At({side, 0.5f}, {isAtItsRight ? Gap : -Gap, 0}).pivot = {1 - side, 0.5f};
}

void TreeHealthIndicatorUI::UpdateIndicatorOpacity() const {
    const float speed = m_AlphaLerpSpeed * Engine::Time::Delta();
    m_CanvasGroup->alpha = Engine::Lerp(m_CanvasGroup->alpha, m_ClosestTree ? 1.0f : 0.0f, speed);
}

/// The one nearest to the middle of the view.
ResourceGathering::Gatherable* TreeHealthIndicatorUI::FindClosestTree() const {
    const auto& eyes = *Player()->ViewTransform();
    Gatherable* closest = nullptr;
    // Both the limit and the best angle so far. With 60 to start, trees at 40, 50 and 20 degrees
    // lower it to 40 and then 20, and the last one wins.
    float least = m_ShowAngle;
    for (const auto& tree : Gatherable::GetAllGatherablesWithDefinition(*m_TreeDefinition)) {
        if (!tree || tree->IsSpent()) continue;
        const auto way = tree->GatherPoint() - eyes.Position();
        const float angle = Engine::Angle(eyes.Forward(), way);
        if (angle >= least || glm::length(way) > m_ShowDistance) continue;
        least = angle;
        closest = tree.Get();
    }
    return closest;
}

void TreeHealthIndicatorUI::SetHealthAmount(const Gatherable& tree) {
    const float health = tree.HealthShare();
    // Must be worked out before the two fields are overwritten. Looking from a healthy tree to a
    // damaged one is no hit, so the tree has to be the same.
    const bool wasHit = m_LastClosestTree == &tree && health < m_LastTreeHealth;
    m_LastClosestTree = tree;
    m_LastTreeHealth = health;
    m_Ring->fillAmount = health;
    m_Ring->colour = m_HealthColorGradient.At(health);
    if (wasHit) Engine::Tween::Punch(m_Ring->Owner(), Engine::Vec3(0.25f), 0.3f, 3);
}

}  // namespace Trekmont::UISystem
