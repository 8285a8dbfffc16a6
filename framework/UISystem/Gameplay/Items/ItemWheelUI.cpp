#include "framework/UISystem/Gameplay/Items/ItemWheelUI.h"

#include <algorithm>

#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/UISystem/Gameplay/Items/ItemInspectorUI.h"
#include "framework/UISystem/Gameplay/Items/WheelSlotUI.h"
#include "framework/Wieldables/IWieldableSelectionHandler.h"

namespace Trekmont::UISystem {

int ItemWheelUI::OnOpened() {
    ShowOwnItems();
    const int held = GetModule<IWieldableSelectionHandler>()->SelectedIndex();
    m_LastSelectedSlot = std::clamp(held, 0, SlotCount() - 1);
    return m_LastSelectedSlot;
}

void ItemWheelUI::ShowOwnItems() {
    const auto container = PlayerInventory()->GetContainerWithName(m_ContainerName);
    for (std::size_t i = 0; i < m_WheelSlots.size(); ++i) {
        const bool has = container && i < container->Slots().size();
        m_WheelSlots[i]->LinkToSlot(has ? container->Slots()[i] : nullptr, container);
    }
}

void ItemWheelUI::OnClosed(int chosen) {
    for (const auto& slot : m_WheelSlots) slot->UnlinkFromSlot();
    GetModule<IWieldableSelectionHandler>()->SelectAtIndex(chosen, 1);
}

void ItemWheelUI::OnHighlighted(int slot) {
    for (int i = 0; i < SlotCount(); ++i)
        m_WheelSlots[static_cast<std::size_t>(i)]->SetHighlights(i == slot, i == m_LastSelectedSlot);
    m_Texts->UpdateItemInspector(m_WheelSlots[static_cast<std::size_t>(slot)].Get());
}

}  // namespace Trekmont::UISystem
