/*
 * Offers to move an item to m_Place if its tag is listed and its container is among m_From, and
 * tells the player when the inventory can't do it.
 */
#include "framework/UISystem/Gameplay/Items/EquipActionUI.h"

#include <algorithm>

#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"

namespace Trekmont::UISystem {

bool EquipActionUI::IsViableForItem(const ItemSlotUI& slot) const {
    const auto there = slot.Container()->Flag();
    // What already lies in m_Place isn't offered, even if m_From includes that place.
    return there != m_Place && Has(m_From, there) &&
           std::ranges::count(m_ValidTags, slot.ShownItem()->Info().m_Tag) > 0;
}
void EquipActionUI::PerformAction(ItemSlotUI& slot) {
    if (!PlayerInventory()->AddOrSwap(*slot.Container(), *slot.Slot(), m_Place)) TellPackIsFull();
}

}  // namespace Trekmont::UISystem
