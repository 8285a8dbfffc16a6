/*
 * Mirrors one ItemSlot on the screen. LinkToSlot moves the change listener to the new slot and
 * draws at once; after that, each change of the slot calls DoRefresh, which reads everything anew
 * through ShownItem. An unlinked slot looks the same as an empty one.
 */
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Label.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/UISystem/Gameplay/Items/ItemIcon.h"

namespace Trekmont::UISystem {

void ItemSlotUI::LinkToSlot(std::shared_ptr<ItemSlot> slot, std::shared_ptr<ItemContainer> parent) {
    // Has to happen while itemSlot still holds the former slot. Linking to the same slot again
    // therefore leaves one listener, not two.
    if (itemSlot) itemSlot->onChanged.Remove(this, &ItemSlotUI::DoRefresh);
    itemSlot = std::move(slot);
    container = std::move(parent);
    if (itemSlot) itemSlot->onChanged.Add(this, &ItemSlotUI::DoRefresh);
    DoRefresh();
}

std::shared_ptr<InventorySystem::Item> ItemSlotUI::ShownItem() const { return itemSlot ? itemSlot->Item() : nullptr; }
bool ItemSlotUI::CanBeTakenFrom() const { return container && container->CanRemoveItems; }

void ItemSlotUI::DoRefresh() {
    const auto item = ShownItem();
    m_Icon->SetEnabled(item != nullptr);
    if (m_BackgroundIcon) m_BackgroundIcon->SetEnabled(!item);
    const int count = item ? item->CurrentStackSize() : 0;
    if (m_Stack) {
        m_Stack->Owner().Parent()->SetActive(count > 1);
        m_Stack->SetText("x" + std::to_string(count));
    }
    // An item from an older saved game may have wear that its kind no longer has.
    const bool wears = item && item->Info().HasProperty(m_DurabilityProperty);
    const auto* durability = wears ? item->GetProperty(m_DurabilityProperty) : nullptr;
    m_DurabilityBar.SetActive(durability != nullptr);
    if (item) ShowIcon(*m_Icon, *item);
    // With m_FullDurability at 100, a value of 35 fills 0.35 of the bar.
    if (durability) m_DurabilityBar.SetFillAmount(Engine::Clamp01(durability->Float() / m_FullDurability));
}

void ItemSlotUI::Restyle() {
    SlotUI::Restyle();
    // Not only pointing counts: any state but Normal, such as pressed, gives the highlight colour.
    if (m_Stack) m_Stack->colour = State() == Engine::ControlState::Normal ? m_NormalStackColor : m_HighlightStackColor;
}

void ItemSlotUI::OnPointerDown(Engine::PointerEvent& event) {
    // Taken before the base class handles the press, so that whatever this sets off already gets
    // the new time from PressedFor. The release doesn't reset it.
    pressedAt = Engine::Time::UnscaledNow();
    SlotUI::OnPointerDown(event);
}
float ItemSlotUI::PressedFor() const { return Engine::Time::UnscaledNow() - pressedAt; }

}  // namespace Trekmont::UISystem
