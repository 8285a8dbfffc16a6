/*
 * Draws a random category, then an item from it, and gives one piece to a character, followed by a
 * message with the item's name. The collider variant only finds the character and passes it on.
 * Without a category or an item, nothing happens.
 */
#include "framework/_Demo/AddItemToInventory.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemGenerator.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Utilities/ItemSelection.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::Demo {

void AddItemToInventory::AddItemToCharacter(ICharacter& character) {
    const auto* category = ItemSelection::SelectRandom(m_Categories);
    if (!category) return;
    InventorySystem::ItemGenerator surprise;
    surprise.Method = InventorySystem::ItemGenerationMethod::RandomFromCategory;
    surprise.Category = *category;
    // Drawn once and kept, so that the message names the very item that was given.
    const auto* item = surprise.GetItemInfo();
    if (!item) return;
    // Zero means that nothing was handed over, so there is nothing to report.
    if (GiveOrDrop(character, std::make_shared<InventorySystem::Item>(*item, 1)) == 0) return;
    UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General1", "Picked up", {item->DisplayName()}}, false);
}

void AddItemToInventory::AddItemToCollider(const Engine::Collider& collider) {
    if (auto* character = collider.Owner().Get<ICharacter>()) AddItemToCharacter(*character);
}

}  // namespace Trekmont::Demo
