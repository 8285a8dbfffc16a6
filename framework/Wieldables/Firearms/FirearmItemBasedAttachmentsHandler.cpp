/*
 * Fits parts according to the items named in the properties of the firearm's item. Each place on
 * the firearm has a property, whose item id is looked up among the parts for that place. Equipping
 * goes through all places without announcing anything; a later change concerns only the places
 * with that property, and is announced.
 */
#include "framework/Wieldables/Firearms/FirearmItemBasedAttachmentsHandler.h"

#include <algorithm>

#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Wieldables/Firearms/FirearmAttachmentBehaviour.h"

namespace Trekmont::WieldableSystem {

void FirearmItemBasedAttachmentsHandler::AttachToItem(const InventorySystem::Item& item) {
    for (const auto& place : m_Configurations) {
        const auto* property = item.GetProperty(place.m_AttachmentTypeProperty.m_Value);
        // An item that lacks the property leaves this place as it is.
        if (property) AttachConfigurationWithID(place, property->ItemId());
    }
}

void FirearmItemBasedAttachmentsHandler::OnPropertyChanged(InventorySystem::ItemProperty& property) {
    for (const auto& place : m_Configurations) {
        if (place.m_AttachmentTypeProperty.m_Value != property.PropertyId()) continue;
        AttachConfigurationWithID(place, property.ItemId());
        place.onAttachmentChanged();
        OnAttachmentSwapped();
    }
}

void FirearmItemBasedAttachmentsHandler::AttachConfigurationWithID(const AttachmentItemConfigurations& place, int id) {
    const auto found =
        std::ranges::find(place.m_Configurations, ItemReference(id), &AttachmentItemConfiguration::m_Item);
    // An id without an entry attaches nothing, so an emptied place needs an entry with the null
    // item to change. If two entries name the same item, the first one counts.
    if (found != place.m_Configurations.end()) found->m_Attachment->Attach();
}

}  // namespace Trekmont::WieldableSystem
