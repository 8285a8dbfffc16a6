/*
 * Gives a station its item container: one from a saved game, or a new one filled with the initial
 * items. OnStart makes one only if none has been loaded before. Both ways end in ApplySettings, so
 * the station's own flags win over saved ones.
 */
#include "framework/Building/Placeables/StorageStation.h"

#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/Items/Item.h"

namespace Trekmont {

using InventorySystem::ItemContainerFlags;

void StorageStation::OnStart() {
    Interactable::OnStart();
    if (!m_ItemContainer) GenerateContainer();
}

void StorageStation::GenerateContainer() {
    constexpr int MaxWeight = 100;
    m_ItemContainer = std::make_shared<InventorySystem::ItemContainer>("Storage", MaxWeight, m_StorageSpots,
                                                                       ItemContainerFlags::External);
    for (const auto& generator : m_InitialItems) m_ItemContainer->AddItem(generator.GenerateItem());
    // Comes after the items, so that the container isn't yet marked as closed to adding while it
    // is filled.
    ApplySettings();
}

void StorageStation::ApplySettings() {
    m_ItemContainer->CanAddItems = m_CanAddItems;
    m_ItemContainer->CanRemoveItems = m_CanRemoveItems;
}

void StorageStation::OpenStation() {
    m_OnOpenCallback();
    m_OpenSound.Play2D();
}
void StorageStation::CloseStation() {
    m_OnCloseCallback();
    m_CloseSound.Play2D();
}

// The record is the live container itself, not a copy.
Engine::ValueList StorageStation::SaveMembers() { return {std::static_pointer_cast<Engine::Record>(m_ItemContainer)}; }
void StorageStation::LoadMembers(const Engine::ValueList& members) {
    const auto saved = members.at(0).AsRecord<InventorySystem::ItemContainer>();
    if (!saved) return;
    m_ItemContainer = saved;
    ApplySettings();
}

}  // namespace Trekmont
