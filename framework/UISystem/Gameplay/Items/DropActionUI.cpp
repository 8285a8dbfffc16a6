/*
 * Offers to drop an item unless its info forbids that, and leaves the rest to the drop handler,
 * which gets the container's slot rather than the item.
 */
#include "framework/UISystem/Gameplay/Items/DropActionUI.h"

#include "framework/Inventory/IItemDropHandler.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"

namespace Trekmont::UISystem {

bool DropActionUI::IsViableForItem(const ItemSlotUI& slot) const {
    return !slot.ShownItem()->Info().cannotBeThrownGround;
}
void DropActionUI::PerformAction(ItemSlotUI& slot) { Module<IItemDropHandler>().DropItem(*slot.Slot(), 0); }

}  // namespace Trekmont::UISystem
