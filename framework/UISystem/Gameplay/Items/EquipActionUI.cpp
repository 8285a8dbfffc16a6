#include "framework/UISystem/Gameplay/Items/EquipActionUI.h"

#include <algorithm>

#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"

namespace Trekmont::UISystem {

using InventorySystem::ItemContainerFlags;

bool EquipActionUI::IsViableForItem(const ItemSlotUI& slot) const {
    const bool onBelt = slot.Container()->Flag() == ItemContainerFlags::Holster;
    return !onBelt && std::ranges::count(m_ValidTags, slot.ShownItem()->Info().m_Tag) > 0;
}
void EquipActionUI::PerformAction(ItemSlotUI& slot) {
    PlayerInventory()->AddOrSwap(*slot.Container(), *slot.Slot(), ItemContainerFlags::Holster);
}

}  // namespace Trekmont::UISystem
