#pragma once

#include <memory>

#include "framework/Inventory/ICraftingManager.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

class ISound;

/// Turns materials from the character's storage into one item, which takes a while.
class CraftingManager : public CharacterBehaviour, public ICraftingManager {
public:
    std::shared_ptr<ISound> m_CraftSound;

    const InventorySystem::ItemInfo* CurrentItemToCraft() const override { return m_CurrentItemToCraft; }
    void Craft(const InventorySystem::ItemInfo& itemInfo) override;
    void CancelCrafting() override;

private:
    void Complete();
    void End();

    const InventorySystem::ItemInfo* m_CurrentItemToCraft = nullptr;  // in the database
};

}  // namespace Trekmont
