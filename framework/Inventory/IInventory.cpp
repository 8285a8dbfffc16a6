/*
 * Lets callers name an item instead of giving its id: each overload resolves the name through
 * ItemReference and forwards the id, with amount and flags unchanged, to the virtual method of the
 * same name.
 */
#include "framework/Inventory/IInventory.h"

#include "framework/Inventory/ItemReferences.h"

namespace Trekmont {

int IInventory::AddItems(const std::string& itemName, int amountToAdd, ItemContainerFlags flags) {
    return AddItems(ItemReference(itemName).m_Value, amountToAdd, flags);
}
int IInventory::RemoveItems(const std::string& itemName, int amountToRemove, ItemContainerFlags flags) {
    return RemoveItems(ItemReference(itemName).m_Value, amountToRemove, flags);
}
int IInventory::GetItemCount(const std::string& itemName, ItemContainerFlags flags) {
    return GetItemCount(ItemReference(itemName).m_Value, flags);
}

}  // namespace Trekmont
