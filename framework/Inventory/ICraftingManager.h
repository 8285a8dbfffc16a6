#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

namespace InventorySystem {
struct ItemInfo;
}

class ICraftingManager : public virtual ICharacterModule {
public:
    /// None while nothing is being made.
    virtual const InventorySystem::ItemInfo* CurrentItemToCraft() const = 0;
    bool IsCrafting() const { return CurrentItemToCraft() != nullptr; }
    Engine::Event<const InventorySystem::ItemInfo&> onCraftingStart;
    Engine::Event<> onCraftingEnd;

    /// Does nothing without the materials, or while something else is being made.
    virtual void Craft(const InventorySystem::ItemInfo& itemInfo) = 0;
    virtual void CancelCrafting() = 0;
};

}  // namespace Trekmont
