#include "framework/UISystem/Gameplay/Gatherables/TreeHealthIndicatorUI.h"

#include <algorithm>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "framework/Gathering/Gatherable.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/UISystem/PositionAtScreenPoint.h"
#include "framework/Wieldables/IWieldable.h"
#include "framework/Wieldables/IWieldablesController.h"

namespace Trekmont::UISystem {

void TreeHealthIndicatorUI::OnAttachment() {
    if (auto* hands = GetModule<IWieldablesController>()) {
        hands->onWieldableEquipped.Add(this, &TreeHealthIndicatorUI::OnWieldableChanged);
    }
}

void TreeHealthIndicatorUI::OnWieldableChanged(WieldableSystem::IWieldable* wieldable) {
    const auto* item = wieldable ? wieldable->AttachedItem() : nullptr;
    m_HasCorrectItemEquipped = item && std::ranges::find(m_ItemsToShowOn, item->Id()) != m_ItemsToShowOn.end();
}

void TreeHealthIndicatorUI::OnInterfaceUpdate() {
    const auto* tree = m_HasCorrectItemEquipped ? TreeAhead() : nullptr;
    const float speed = m_AlphaLerpSpeed * Engine::Time::Delta();
    m_CanvasGroup->alpha = Engine::Lerp(m_CanvasGroup->alpha, tree ? 1.0f : 0.0f, speed);
    if (tree) Show(*tree);
}

/// Nearest to the middle of the view.
ResourceGathering::Gatherable* TreeHealthIndicatorUI::TreeAhead() const {
    const auto& eyes = *Player()->ViewTransform();
    Gatherable* ahead = nullptr;
    float least = m_ShowAngle;
    for (const auto& tree : Gatherable::GetAllGatherablesWithDefinition(*m_TreeDefinition)) {
        if (!tree || tree->IsSpent()) continue;
        const auto way = tree->GatherPoint() - eyes.Position();
        const float angle = Engine::Angle(eyes.Forward(), way);
        if (angle >= least || glm::length(way) > m_ShowDistance) continue;
        least = angle;
        ahead = tree.Get();
    }
    return ahead;
}

void TreeHealthIndicatorUI::Show(const Gatherable& tree) {
    auto& object = m_Ring->Owner();
    if (const auto place = Engine::Camera::WorldToScreen(tree.GatherPoint())) PositionAtScreenPoint(object, *place);
    const float health = tree.HealthShare();
    const bool wasHit = m_LastTree == &tree && health < m_LastTreeHealth;
    m_LastTree = tree;
    m_LastTreeHealth = health;
    m_Ring->fillAmount = health;
    m_Ring->colour = m_HealthColorGradient.At(health);
    if (wasHit) Engine::Tween::Punch(object, Engine::Vec3(0.25f), 0.3f, 3);
}

}  // namespace Trekmont::UISystem
