/*
 * Draws a random item from a randomly picked category and gives one piece of it to a character,
 * who may also be found through a collider.
 */
#include "framework/SceneHelpers/AddItemToInventory.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/ItemGenerator.h"
#include "framework/Utilities/ItemSelection.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

void AddItemToInventory::AddItemToCharacter(ICharacter& character) {
    const auto* category = ItemSelection::SelectRandom(m_Categories);
    // No category picked means no gift.
    if (!category) return;
    InventorySystem::ItemGenerator surprise;
    surprise.Method = InventorySystem::ItemGenerationMethod::RandomFromCategory;
    surprise.Category = *category;
    if (const auto* item = surprise.GetItemInfo()) GiveOrDrop(character, item->m_Id, 1);
}

void AddItemToInventory::AddItemToCollider(const Engine::Collider& collider) {
    // The character is looked up on the collider's own object; without one there, nothing is
    // given.
    if (auto* character = collider.Owner().Get<ICharacter>()) AddItemToCharacter(*character);
}

}  // namespace Trekmont
