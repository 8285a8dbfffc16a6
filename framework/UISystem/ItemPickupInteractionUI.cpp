#include "framework/UISystem/ItemPickupInteractionUI.h"

#include <algorithm>
#include <optional>

#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/Building/BuildablePreview.h"
#include "framework/Building/IBuildingController.h"
#include "framework/Building/IStructureDetector.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/UISystem/Gameplay/Items/ItemIcon.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/UISystem/PositionAtScreenPoint.h"

namespace Trekmont::UISystem {

using Engine::Camera;

namespace {

/// The mean, for all its name.
float GetMedian(Engine::Vec3 values) { return (values.x + values.y + values.z) / 3; }

}  // namespace

void ItemPickupInteractionUI::OnAttachment() {
    m_InteractionHandler = GetModule<IInteractionHandler>();
    if (!m_InteractionHandler) return;
    m_InteractionHandler->onHoverInfoChanged.Add(this, &ItemPickupInteractionUI::UpdateInfo);
    UpdateInfo(m_InteractionHandler->Hover());  // who goes on with a saved game may face something already
}

void ItemPickupInteractionUI::OnDetachment() {
    if (m_InteractionHandler)
        m_InteractionHandler->onHoverInfoChanged.Remove(this, &ItemPickupInteractionUI::UpdateInfo);
}

void ItemPickupInteractionUI::UpdateInfo(std::shared_ptr<const HoverInfo> hover) {
    auto* seen = hover && hover->IsInteractable() ? hover->Interactable.Get() : nullptr;
    m_ItemPickup = dynamic_cast<ItemPickup*>(seen);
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
    const int hundredths = Engine::RoundToInt(info.m_Weight * static_cast<float>(count) * 100);
    m_WeightText->SetText(Engine::FormatNumber(hundredths / 100.0, "0.##") + " " + m_WeightSuffix);
}

/// Whoever places a piece looks for room, not for things.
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
            m_CanvasGroup->alpha = 0;  // at once: it would fade over what he reads
            return;
        }
    }
    FadingPanelUI::OnInterfaceUpdate();
}

bool ItemPickupInteractionUI::Follow() const {
    const auto* look = m_ItemPickup->Owner().GetInChildren<Engine::MeshRenderer>();
    const auto* camera = Camera::Main();
    if (!look || !camera) return true;
    const auto bounds = look->WorldBounds();
    const float reach = GetMedian(bounds.Size() * 0.5f);
    const float scale = Engine::Canvas::Scale();
    const auto beside = [&](float direction) -> std::optional<Engine::Vec2> {
        const auto side = Camera::WorldToScreen(bounds.Centre() + camera->Owner().Right() * (reach * direction));
        if (!side) return {};
        auto at = Engine::Vec2(*side) + Engine::Vec2(m_CustomItemOffset.x * direction, m_CustomItemOffset.y) * scale;
        const float middle = Engine::Canvas::ScreenSize().x * scale / 2;
        const float fromMiddle = std::max((at.x - middle) * direction, m_FreeInTheMiddle * scale);
        at.x = middle + fromMiddle * direction;
        return at;
    };
    auto place = beside(1);
    const auto* detector = GetModule<IStructureDetector>();
    const auto* site = detector ? detector->StructureInView() : nullptr;
    const bool isSiteTold = site && site->PreviewEnabled();  // at the right as well
    const float free = Engine::Canvas::ScreenSize().x - m_FreeAtTheRight;
    if (place && (isSiteTold || place->x > free * scale)) place = beside(-1);
    if (!place) return true;
    const float height = m_RectTransform->LaidSize().y, half = height / 2 * scale;
    const bool isAtTheLeft = place->x < Engine::Canvas::ScreenSize().x * scale / 2;
    place->x = std::max(place->x, m_FreeAtTheLeft * scale);
    constexpr float Gap = 8;
    const float belowMessages = MessageDisplayerUI::Foot() + Gap * scale + half;
    if (isAtTheLeft) place->y = std::max({place->y, m_FreeAboveLeft * scale + half, belowMessages});
    place = AboveKeys(*place, height);
    PositionAtScreenPoint(m_RectTransform->Owner(), *place);
    return !isAtTheLeft || place->y >= belowMessages;
}

}  // namespace Trekmont::UISystem
