/*
 * Draws the firearm's rounds from the inventory of the character who holds it. Counting and
 * removing are limited to the storage containers, while adding goes through GiveOrDrop. OnEnable
 * looks up the inventory anew and subscribes to its changes, which are passed on as the new total.
 */
#include "framework/Wieldables/Firearms/FirearmInventoryAmmo.h"

#include "framework/Inventory/Containers/ItemSlot.h"
#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WieldableSystem {

using InventorySystem::ItemContainerFlags;
using InventorySystem::ItemSlotChangeType;

void FirearmInventoryAmmo::OnEnable() {
    const auto* character = m_Firearm->Character();
    m_Inventory = character ? character->Inventory() : nullptr;
    if (m_Inventory) WhileEnabled(m_Inventory->onInventoryChanged, this, &FirearmInventoryAmmo::OnInventoryChanged);
    FirearmAmmoBehaviour::OnEnable();  // last: the screen asks at once how many there are
}

void FirearmInventoryAmmo::OnInventoryChanged(InventorySystem::ItemSlot& /*slot*/, ItemSlotChangeType changeType) {
    // A changed property doesn't alter how many items there are. Other changes are reported
    // whichever item they concern, so listeners can get the same total twice.
    if (changeType != ItemSlotChangeType::PropertyChanged) RaiseAmmoChangedEvent(GetAmmoCount());
}

int FirearmInventoryAmmo::GetAmmoCount() const {
    // Relies on the inventory that OnEnable has found, as RemoveAmmo does.
    return m_Inventory->GetItemCount(m_AmmoItem.m_Value, ItemContainerFlags::Storage);
}

int FirearmInventoryAmmo::RemoveAmmo(int amount) {
    return m_Inventory->RemoveItems(m_AmmoItem.m_Value, amount, ItemContainerFlags::Storage);
}

int FirearmInventoryAmmo::AddAmmo(int amount) {
    return GiveOrDrop(*m_Firearm->Character(), m_AmmoItem.m_Value, amount);
}

Engine::Wording FirearmInventoryAmmo::Rounds() const {
    // The ammo item has to be one that the database knows, because its entry is used directly.
    return ItemDatabase::GetItemById(m_AmmoItem.m_Value)->DisplayName();
}

}  // namespace Trekmont::WieldableSystem
