#include "framework/UISystem/ItemPickupInteractionUI.h"

#include <algorithm>
#include <optional>

#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/UISystem/Gameplay/Items/ItemIcon.h"
#include "framework/UISystem/PositionAtScreenPoint.h"

namespace Trekmont::UISystem {

using Engine::Camera;

void ItemPickupInteractionUI::OnAttachment() {
    m_InteractionHandler = GetModule<IInteractionHandler>();
    if (m_InteractionHandler) m_InteractionHandler->onHoverInfoChanged.Add(this, &ItemPickupInteractionUI::UpdateInfo);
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
    const int count = item.CurrentStackSize();
    m_NameText->SetText(info.DisplayName());
    ShowIcon(*m_ItemIcon, info);
    m_StackText->Owner().SetActive(count > 1);
    m_StackText->SetText(count > 1 ? "x" + std::to_string(count) : "");
    const auto description = info.DisplayDescription();
    m_DescriptionText->SetText(description);
    m_DescriptionText->Owner().SetActive(!description.IsEmpty());
    const int hundredths = Engine::RoundToInt(info.m_Weight * static_cast<float>(count) * 100);
    m_WeightText->SetText(Engine::FormatNumber(hundredths / 100.0, "0.##") + " " + m_WeightSuffix);
}

void ItemPickupInteractionUI::OnInterfaceUpdate() {
    constexpr float Speed = 20;
    const bool shown = m_ItemPickup && m_ItemPickup->Item();
    if (shown) Follow();
    float& alpha = m_CanvasGroup->alpha;
    alpha += ((shown ? 1.0f : 0.0f) - alpha) * std::clamp(Engine::Time::Delta() * Speed, 0.0f, 1.0f);
}

void ItemPickupInteractionUI::Follow() const {
    const auto* look = m_ItemPickup->Owner().GetInChildren<Engine::MeshRenderer>();
    const auto* camera = Camera::Main();
    if (!look || !camera) return;
    const auto bounds = look->WorldBounds();
    const auto extents = bounds.Size() * 0.5f;
    const float reach = (extents.x + extents.y + extents.z) / 3;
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
    if (place && place->x > (Engine::Canvas::ScreenSize().x - m_FreeAtTheRight) * scale) place = beside(-1);
    if (place) PositionAtScreenPoint(*m_Panel, *place);
}

}  // namespace Trekmont::UISystem
