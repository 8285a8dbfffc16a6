#pragma once

#include <memory>

namespace Trekmont {

class ICharacter;
namespace InventorySystem {
class Item;
}

/// For whoever finds no room for something.
void TellPackIsFull();
/// Puts new items into what the character carries; those that find no room fall before its feet. Tells how many
/// it kept.
int GiveOrDrop(const ICharacter& character, int itemId, int amount);
/// The same with one that was taken from somewhere.
void GiveOrDrop(const ICharacter& character, const std::shared_ptr<InventorySystem::Item>& item);

}  // namespace Trekmont
