#pragma once

#include "framework/Inventory/ItemReferences.h"
#include "framework/Wieldables/Firearms/FirearmAmmoBehaviour.h"

namespace Trekmont {

class IInventory;

namespace InventorySystem {
class ItemSlot;
enum class ItemSlotChangeType : int;
}  // namespace InventorySystem

namespace WieldableSystem {

/// The items of one kind in the pack of the character who holds the firearm.
class FirearmInventoryAmmo : public FirearmAmmoBehaviour {
public:
    ItemReference m_AmmoItem;

    int GetAmmoCount() const override;
    int RemoveAmmo(int amount) override;
    /// What doesn't fit falls to the ground.
    int AddAmmo(int amount) override;
    Engine::Wording Rounds() const override;

    void OnEnable() override;

private:
    void OnInventoryChanged(InventorySystem::ItemSlot& slot, InventorySystem::ItemSlotChangeType changeType);

    Engine::Ref<IInventory> m_Inventory;
};

}  // namespace WieldableSystem
}  // namespace Trekmont
