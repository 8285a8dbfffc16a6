/*
 * Keeps the chosen mode as a number in a property of the firearm's item, so the choice stays with
 * the item. SwitchMode only writes the next number; the change comes back through
 * OnPropertyChanged, which attaches the part and raises onModeChanged. Equipping joins the same
 * path through AttachToItem.
 */
#include "framework/Wieldables/Firearms/FirearmIndexBasedAttachmentsHandler.h"

#include <algorithm>

#include "engine/scene/Time.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/FirearmAttachmentBehaviour.h"

namespace Trekmont::WieldableSystem {

Engine::Wording FirearmIndexBasedAttachmentsHandler::CurrentModeName() const {
    // The index needs no check here: it starts at 0 and is limited to the list whenever it is set.
    return m_Configurations.empty() ? Engine::Wording() : m_Configurations[m_SelectedIndex].m_AttachmentName;
}

void FirearmIndexBasedAttachmentsHandler::SwitchMode() {
    if (m_Configurations.empty() || Engine::Time::Now() < m_NextTimeCanSwap) return;
    auto* item = m_Firearm->AttachedItem();
    auto* property = item ? item->GetProperty(m_AttachmentIndexProperty.m_Value) : nullptr;
    if (!property) return;
    // Set only once there is a property to write to, so a failed try costs no waiting time.
    m_NextTimeCanSwap = Engine::Time::Now() + m_SwapCooldown;
    // Three configurations go 0, 1, 2 and back to 0.
    property->SetInteger(static_cast<int>((m_SelectedIndex + 1) % m_Configurations.size()));
    OnAttachmentSwapped();
}

void FirearmIndexBasedAttachmentsHandler::AttachToItem(const InventorySystem::Item& item) {
    if (auto* property = item.GetProperty(m_AttachmentIndexProperty.m_Value)) OnPropertyChanged(*property);
}

void FirearmIndexBasedAttachmentsHandler::OnPropertyChanged(InventorySystem::ItemProperty& property) {
    if (property.PropertyId() == m_AttachmentIndexProperty.m_Value) AttachConfigurationWithIndex(property.Integer());
}

void FirearmIndexBasedAttachmentsHandler::AttachConfigurationWithIndex(int index) {
    if (m_Configurations.empty()) return;
    // With three configurations a stored 5 selects 2. A negative number becomes a huge one in the
    // cast, and so selects the last entry too.
    m_SelectedIndex = std::min(static_cast<std::size_t>(index), m_Configurations.size() - 1);
    m_Configurations[m_SelectedIndex].m_Attachment->Attach();
    onModeChanged();
}

}  // namespace Trekmont::WieldableSystem
