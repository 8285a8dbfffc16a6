/*
 * Describes the item pickup under the crosshair on a panel that follows it across the screen.
 * Hover changes set m_ItemPickup and fill in the texts, while each interface update checks the
 * stack size again and moves the panel. Follow tries the right and the left of the object and
 * takes the free place that costs least. The base class does the fading, guided by IsShown.
 */
#include "framework/UISystem/ItemPickupInteractionUI.h"

#include <algorithm>
#include <limits>
#include <optional>

#include "engine/app/Application.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/Building/IBuildingController.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/UISystem/Gameplay/Items/ItemIcon.h"
#include "framework/UISystem/PositionAtScreenPoint.h"
#include "framework/UISystem/ReservedScreenArea.h"

namespace Trekmont::UISystem {

using Engine::Camera;
using Engine::Vec2;

namespace {

/// The mean, despite its name.
float GetMedian(Engine::Vec3 values) { return (values.x + values.y + values.z) / 3; }

}  // namespace

void ItemPickupInteractionUI::OnAttachment() {
    m_InteractionHandler = GetModule<IInteractionHandler>();
    if (!m_InteractionHandler) return;
    m_InteractionHandler->onHoverInfoChanged.Add(this, &ItemPickupInteractionUI::UpdateInfo);
    UpdateInfo(m_InteractionHandler->Hover());  // a continued game may begin in front of something
}

void ItemPickupInteractionUI::OnDetachment() {
    if (m_InteractionHandler)
        m_InteractionHandler->onHoverInfoChanged.Remove(this, &ItemPickupInteractionUI::UpdateInfo);
}

void ItemPickupInteractionUI::UpdateInfo(std::shared_ptr<const HoverInfo> hover) {
    auto* seen = hover && hover->IsInteractable() ? hover->Interactable.Get() : nullptr;
    // Null for anything that isn't a pickup, and for no hover at all, which makes IsShown false.
    m_ItemPickup = dynamic_cast<ItemPickup*>(seen);
    // The texts are left as they were when there is nothing to describe, so a panel that fades out
    // keeps its words.
    if (m_ItemPickup && m_ItemPickup->Item()) Describe(*m_ItemPickup->Item());
}

void ItemPickupInteractionUI::Describe(const InventorySystem::Item& item) {
    const auto& info = item.Info();
    const int count = m_Count = item.CurrentStackSize();
    m_NameText->SetText(info.DisplayName());
    ShowIcon(*m_ItemIcon, item);
    m_StackText->Owner().SetActive(count > 1);
    m_StackText->SetText(count > 1 ? "x" + std::to_string(count) : "");
    const auto description = item.DisplayDescription();
    m_DescriptionText->SetText(description);
    m_DescriptionText->Owner().SetActive(!description.IsEmpty());
    // The weight is for the whole stack, rounded to hundredths: two of 0.333 make 66.6, so 67,
    // shown as 0.67.
    const int hundredths = Engine::RoundToInt(info.m_Weight * static_cast<float>(count) * 100);
    m_WeightText->SetText(Engine::FormatNumber(hundredths / 100.0, "0.##") + " " + m_WeightSuffix);
}

/// A player who is placing a piece looks for room, not for things.
bool ItemPickupInteractionUI::IsShown() const {
    const auto* building = GetModule<IBuildingController>();
    const bool isPlacing = building && building->CurrentPlaceable();
    return m_ItemPickup && m_ItemPickup->Item() && !isPlacing;
}

void ItemPickupInteractionUI::OnInterfaceUpdate() {
    if (IsShown()) {
        const auto& item = *m_ItemPickup->Item();
        if (item.CurrentStackSize() != m_Count) Describe(item);  // some of it was taken
        if (!Follow()) {
            m_CanvasGroup->alpha = 0;  // at once: a fading panel would cover what he reads
            // Returning here skips the base update, which handles the fading.
            return;
        }
    }
    FadingPanelUI::OnInterfaceUpdate();
}

/// To its right, unless the panel would have to move further away there.
bool ItemPickupInteractionUI::Follow() const {
    constexpr float Preferred = 60;
    const auto* look = m_ItemPickup->Owner().GetInChildren<Engine::MeshRenderer>();
    const auto* camera = Camera::Main();
    // Without a mesh or a camera there is nothing to follow: the panel stays where it is, and
    // counts as placed.
    if (!look || !camera) return true;
    const auto bounds = look->WorldBounds();
    // Half the object's size, averaged over the axes: 0.2 by 0.4 by 0.6 gives a reach of 0.2. It
    // stands for the distance from the centre to the side, whichever way the object is turned.
    const float reach = GetMedian(bounds.Size() * 0.5f), scale = Engine::Canvas::Scale();
    const Vec2 screen = Engine::Application::ScreenPixels(), size = m_RectTransform->LayoutSize() * scale;
    const float nearEdge = m_FreeAtTheSides * scale, middle = screen.x / 2, top = screen.y / 4;
    std::optional<Vec2> place;
    float least = std::numeric_limits<float>::max();
    for (const float side : {1.0f, -1.0f}) {
        const auto edge = Camera::WorldToScreen(bounds.Centre() + camera->Owner().Right() * (reach * side));
        if (!edge) continue;
        // Only the horizontal offset is mirrored for the left side.
        const Vec2 wanted = Vec2(*edge) + m_CustomItemOffset * Vec2(side, 1) * scale;
        if (wanted.x > screen.x - nearEdge) continue;
        // Each side searches its own half, below the top quarter. On a screen of 1920 by 1080 with
        // 200 pixels kept free, the right half is x 960 to 1920 and the left one 200 to 960, both
        // from y 270 down.
        const Engine::Area half{{side > 0 ? middle : nearEdge, top}, {side > 0 ? screen.x : middle, screen.y}};
        const auto free = ReservedScreenArea::NearestFree(wanted, size, ReservedScreenArea::Rank::Last, half);
        // At scale 1, the left pays 60 extra: 30 away there counts as 90 and beats 100 on the
        // right, but 50 counts as 110 and loses. A side without room gets the current least, so
        // the next line skips it.
        const float way = free ? glm::distance(*free, wanted) + (side > 0 ? 0 : Preferred * scale) : least;
        if (way >= least) continue;
        place = free;
        least = way;
    }
    if (place) PositionAtScreenPoint(m_RectTransform->Owner(), *place);
    return place.has_value();
}

}  // namespace Trekmont::UISystem
