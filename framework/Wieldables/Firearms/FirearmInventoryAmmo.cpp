#include "framework/Wieldables/Firearms/FirearmInventoryAmmo.h"

#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WieldableSystem {

using InventorySystem::ItemContainerFlags;

int FirearmInventoryAmmo::GetAmmoCount() const {
    return m_Firearm->Character()->Inventory()->GetItemCount(m_AmmoItem.m_Value, ItemContainerFlags::Storage);
}
int FirearmInventoryAmmo::RemoveAmmo(int amount) {
    return m_Firearm->Character()->Inventory()->RemoveItems(m_AmmoItem.m_Value, amount, ItemContainerFlags::Storage);
}
void FirearmInventoryAmmo::AddAmmo(int amount) { GiveOrDrop(*m_Firearm->Character(), m_AmmoItem.m_Value, amount); }

}  // namespace Trekmont::WieldableSystem
