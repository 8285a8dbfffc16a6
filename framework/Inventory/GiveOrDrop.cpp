/*
 * Gives items to a character and drops at once whatever its inventory doesn't take, after showing
 * the message for a full pack. One overload makes new items from an id, the other passes on an
 * existing item.
 */
#include "framework/Inventory/GiveOrDrop.h"

#include "engine/scene/Component.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/IItemDropHandler.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

void TellPackIsFull() {
    constexpr int InventoryFull = 3;
    UISystem::MessageDisplayerUI::PushMessageByLocalizationIndex(InventoryFull, true);
}

int GiveOrDrop(const ICharacter& character, int itemId, int amount) {
    const int kept =
        character.Module<IInventory>().AddItems(itemId, amount, InventorySystem::ItemContainerFlags::Storage);
    int left = amount - kept;
    if (left > 0) TellPackIsFull();
    // One new item may hold less than was asked for, so its real count is subtracted: if a stack
    // holds 20, then 45 fall as 20, 20 and 5.
    while (left > 0) {
        const auto stack = std::make_shared<InventorySystem::Item>(*ItemDatabase::GetItemById(itemId), left);
        left -= stack->CurrentStackSize();
        character.Module<IItemDropHandler>().DropItem(stack, 0);
    }
    return kept;
}

int GiveOrDrop(const ICharacter& character, const std::shared_ptr<InventorySystem::Item>& item) {
    // Read beforehand, because adding a stack can lower the item's own count.
    const int count = item->CurrentStackSize();
    const int kept = character.Module<IInventory>().AddItem(item, InventorySystem::ItemContainerFlags::Everything);
    if (kept == count) return kept;
    TellPackIsFull();
    character.Module<IItemDropHandler>().DropItem(item, 0);
    return kept;
}

}  // namespace Trekmont
