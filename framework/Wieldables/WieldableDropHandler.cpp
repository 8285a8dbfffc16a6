/*
 * Decides whether the character can let go of something now, and sends the drop to the right
 * place. A held item goes through the inventory's drop handler after a delay; without one, a
 * single carried object is dropped.
 */
#include "framework/Wieldables/WieldableDropHandler.h"

#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/IItemDropHandler.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Wieldables/IObjectCarryController.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/Wieldables/Wieldable.h"

namespace Trekmont::WieldableSystem {

void WieldableDropHandler::OnInitialized() {
    m_Controller = GetModule<IWieldablesController>();
    m_InventoryDropHandler = GetModule<IItemDropHandler>();
    m_ObjectCarryController = GetModule<IObjectCarryController>();
}

// The answer is no while a swap is running, whatever is held or carried.
bool WieldableDropHandler::CanDrop() const {
    if (m_Controller->IsEquipping()) return false;
    const auto* held = m_Controller->ActiveWieldable();
    return (held && held->AttachedItem()) ||
           (m_ObjectCarryController && m_ObjectCarryController->CarriedObjectsCount() > 0);
}

void WieldableDropHandler::DropWieldable() {
    if (!CanDrop()) return;
    const auto* held = m_Controller->ActiveWieldable();
    if (auto* item = held ? held->AttachedItem() : nullptr) {
        m_InventoryDropHandler->DropItem(item->shared_from_this(), m_WieldableDropDelay);
    } else {
        // CanDrop() has already proved that a carry controller exists and holds something, so no
        // second check is needed.
        m_ObjectCarryController->DropCarriedObjects(1);
    }
}

}  // namespace Trekmont::WieldableSystem
