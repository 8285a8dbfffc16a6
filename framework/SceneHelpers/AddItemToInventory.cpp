#include "framework/SceneHelpers/AddItemToInventory.h"

#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/ItemGenerator.h"
#include "framework/Utilities/ItemSelection.h"

namespace Trekmont {

void AddItemToInventory::AddItemToCharacter(ICharacter& character) {
    const auto* category = ItemSelection::SelectRandom(m_Categories);
    if (!category) return;
    InventorySystem::ItemGenerator surprise;
    surprise.Method = InventorySystem::ItemGenerationMethod::RandomFromCategory;
    surprise.Category = *category;
    if (const auto* item = surprise.GetItemInfo()) GiveOrDrop(character, item->m_Id, 1);
}

}  // namespace Trekmont
