#pragma once

#include <memory>

#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

namespace InventorySystem {
class Item;
class ItemSlot;
}  // namespace InventorySystem

/// Drops items into the world in front of the character.
class IItemDropHandler : public virtual ICharacterModule {
public:
    /// Takes it out of the character's inventory at once, even if it is to fall later.
    virtual void DropItem(const std::shared_ptr<InventorySystem::Item>& itemToDrop, float dropDelay) = 0;
    virtual void DropItem(InventorySystem::ItemSlot& itemSlot, float dropDelay) = 0;
};

}  // namespace Trekmont
