/*
 * Shows or hides the objects that stand for attachments, by the properties of the linked item.
 */
#include "framework/Inventory/ItemPickups/ItemPickupWithAttachments.h"

#include "engine/scene/SceneObject.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"

namespace Trekmont {

void ItemPickupWithAttachments::LinkWithItem(std::shared_ptr<InventorySystem::Item> item) {
    // Must come first, as Item() returns what the base stores here.
    ItemPickup::LinkWithItem(std::move(item));
    if (!Item()) return;
    for (const auto& [property, attachment, object] : m_Configurations) {
        const auto* attached = Item()->GetProperty(property);
        // Without that property the object stays as it was.
        if (attached) object->SetActive(attached->ItemId() == attachment);
    }
}

}  // namespace Trekmont
