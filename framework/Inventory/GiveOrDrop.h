#pragma once

#include <memory>

namespace Trekmont {

class ICharacter;
namespace InventorySystem {
class Item;
}

/// For when there is no room for something.
void TellPackIsFull();
/// Puts new items into what the character carries; those that don't fit fall at its feet. Returns how many it kept.
int GiveOrDrop(const ICharacter& character, int itemId, int amount);
/// The same for an item that was taken from somewhere.
int GiveOrDrop(const ICharacter& character, const std::shared_ptr<InventorySystem::Item>& item);

}  // namespace Trekmont
