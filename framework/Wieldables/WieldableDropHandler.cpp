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

void WieldableDropHandler::DropWieldable() {
    if (m_Controller->IsEquipping()) return;
    const auto* held = m_Controller->ActiveWieldable();
    if (auto* item = held ? held->AttachedItem() : nullptr) {
        m_InventoryDropHandler->DropItem(item->shared_from_this(), m_WieldableDropDelay);
    } else if (m_ObjectCarryController && m_ObjectCarryController->CarriedObjectsCount() > 0) {
        m_ObjectCarryController->DropCarriedObjects(1);
    }
}

}  // namespace Trekmont::WieldableSystem
