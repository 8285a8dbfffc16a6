/*
 * Puts generated items into the containers of an inventory, which are looked up by name, one list
 * of generators for each container.
 */
#include "framework/Inventory/InventoryStartupItemsInfo.h"

#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/Items/Item.h"

namespace Trekmont::InventorySystem {

void InventoryStartupItemsInfo::AddItemsToInventory(IInventory& inventory) const {
    for (const auto& [name, generators] : m_ItemContainersStartupItems) {
        const auto container = inventory.GetContainerWithName(name);
        if (!container) continue;
        for (const auto& generator : generators) {
            // A generator may yield nothing. AddItem's count isn't used, so a partial fit goes
            // unreported.
            if (const auto item = generator.GenerateItem()) container->AddItem(item);
        }
    }
}

}  // namespace Trekmont::InventorySystem
