/*
 * Ties a firearm to the item it is held as. When equipping starts it has the derived class fit the
 * parts that the item asks for, and then listens for changes to the item's properties. The derived
 * class decides which properties count and which part a value stands for.
 */
#include "framework/Wieldables/Firearms/FirearmAttachmentsHandler.h"

#include "engine/scene/SceneObject.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Wieldables/Firearms/Firearm.h"

namespace Trekmont::WieldableSystem {

void FirearmAttachmentsHandler::OnWake() {
    m_Firearm = Owner().Get<Firearm>();
    m_Firearm->onEquippingStarted.Add(this, &FirearmAttachmentsHandler::OnEquipped);
}

void FirearmAttachmentsHandler::OnEquipped() {
    auto* item = m_Firearm->AttachedItem();
    // Without an item the firearm keeps the parts it has.
    if (!item) return;
    AttachToItem(*item);
    WhileEnabled(item->onPropertyChanged, this, &FirearmAttachmentsHandler::OnPropertyChanged);
}

void FirearmAttachmentsHandler::OnAttachmentSwapped() const {
    m_Firearm->Announce(m_SwitchAttachmentEvent, m_AttachmentSwapSound);
}

}  // namespace Trekmont::WieldableSystem
