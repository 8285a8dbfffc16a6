/*
 * Keeps the hands in step with the selected slot of the holster container. At the start it makes
 * the wieldables for the listed items and then selects a slot; later, inventory changes and
 * outside calls lead to SelectAtIndex() or EmptyHands(). Both end in Equip(), which asks the
 * controller for the swap. If the controller refuses, isLate stays set and OnFrame() asks again
 * once the hands are free.
 */
#include "framework/Wieldables/WieldableInventorySelectionHandler.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Wieldables/IWieldable.h"
#include "framework/Wieldables/IWieldablesController.h"

namespace Trekmont::WieldableSystem {

using InventorySystem::ItemSlotChangeType;

void WieldableInventorySelectionHandler::OnInitialized() {
    m_WieldableController = GetModule<IWieldablesController>();
    m_Inventory = GetModule<IInventory>();
    if (Owner().IsActive()) StartSequence(SelectFirst());
}

/// A saved game may bring its own choice in the meantime.
Engine::Sequence WieldableInventorySelectionHandler::SelectFirst() {
    co_await Engine::Frames(2);
    MakeWieldables();
    // Holster() returns none until this is set, so it must come before Refresh().
    ready = true;
    m_Inventory->onInventoryChanged.Add(this, &WieldableInventorySelectionHandler::OnInventoryChanged);
    if (m_WieldableController->IsEquipping() || m_WieldableController->ActiveWieldable()) co_return;
    // Negative means that no choice was loaded. A starting slot of 1 becomes index 0.
    if (m_SelectedIndex < 0) m_SelectedIndex = m_StartingSlot - 1;
    Refresh();
}

void WieldableInventorySelectionHandler::MakeWieldables() {
    for (const auto& reference : m_InventoryBasedWieldables) {
        if (!reference.Wieldable) continue;
        if (m_Wieldables.contains(reference.m_ItemReference)) {
            Engine::Log::Error("You're trying to spawn a wieldable with an id that has already been spawned.", this);
            continue;
        }
        m_Wieldables[reference.m_ItemReference] = m_WieldableController->SpawnWieldable(*reference.Wieldable);
    }
}

// Before the first selection, SelectFirst() will use the loaded values itself. After it, isLate
// makes OnFrame() apply them.
void WieldableInventorySelectionHandler::LoadMembers(const Engine::ValueList& members) {
    m_SelectedIndex = members.at(0).As<int>();
    isEmptied = members.size() > 1 && members[1].As<bool>();  // older games don't have it
    isLate = ready;
}

std::shared_ptr<InventorySystem::ItemContainer> WieldableInventorySelectionHandler::Holster() const {
    return ready ? m_Inventory->GetContainerWithName(m_HolsterContainer) : nullptr;
}

void WieldableInventorySelectionHandler::OnInventoryChanged(InventorySystem::ItemSlot& slot,
                                                            ItemSlotChangeType change) {
    const auto holster = Holster();
    const int index = holster ? holster->GetSlotIndex(slot) : -1;
    if (index < 0 || change == ItemSlotChangeType::PropertyChanged) return;
    // The selected slot is equipped again even when it has just been emptied, so that its old item
    // leaves the hands. Another slot takes over the selection only when it now has an item.
    if (index == m_SelectedIndex) SelectAtIndex(index, 1.5f);
    else if (slot.HasItem()) SelectAtIndex(index, 1);
}

void WieldableInventorySelectionHandler::SelectAtIndex(int index, float holsterPrevWieldableSpeed) {
    const auto holster = Holster();
    if (!holster || holster->Count() == 0) return;
    // With 5 slots, an index of 7 selects slot 4 and -1 selects slot 0.
    m_SelectedIndex = std::clamp(index, 0, holster->Count() - 1);
    isEmptied = false;
    Equip((*holster)[m_SelectedIndex].Item().get(), holsterPrevWieldableSpeed);
    // Selecting the same slot again still equips it, but listeners hear only of a new index.
    if (m_SelectedIndex == m_AnnouncedIndex) return;
    m_PrevIndex = std::exchange(m_AnnouncedIndex, m_SelectedIndex);
    onSelectedChanged(m_SelectedIndex);
}

void WieldableInventorySelectionHandler::Refresh() {
    if (isEmptied) EmptyHands(1);
    else SelectAtIndex(m_SelectedIndex, 1);
}

void WieldableInventorySelectionHandler::EmptyHands(float holsterSpeed) {
    isEmptied = true;
    Equip(nullptr, holsterSpeed);
}

bool WieldableInventorySelectionHandler::HasEmptyHands() const {
    // During a swap the active wieldable is still the old one, so the answer comes from what was
    // last asked for.
    if (isEmptied || m_WieldableController->IsEquipping()) return isEmptied;
    const auto* held = m_WieldableController->ActiveWieldable();
    return !held || !held->AttachedItem();
}

// An item without a wieldable of its own is passed on as null, just like an empty slot. The item
// is attached only after the controller has accepted, so a refused request doesn't change what the
// wieldable holds.
void WieldableInventorySelectionHandler::Equip(InventorySystem::Item* item, float holsterSpeed) {
    const auto found = item ? m_Wieldables.find(item->Id()) : m_Wieldables.end();
    auto* wieldable = found == m_Wieldables.end() ? nullptr : found->second.Get();
    isLate = !m_WieldableController->TryEquipWieldable(wieldable, holsterSpeed);
    if (!isLate && wieldable) wieldable->AttachItem(item);
}

/// A player who runs through the slots gets the last one, not the first.
void WieldableInventorySelectionHandler::OnFrame() {
    if (isLate && !m_WieldableController->IsEquipping()) Refresh();
}

}  // namespace Trekmont::WieldableSystem
