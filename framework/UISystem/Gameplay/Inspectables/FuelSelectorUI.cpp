/*
 * Lists the items in the database that have the fuel property and steps through those that the
 * player carries. The list is filled on attachment, and inventory changes only rewrite its counts,
 * so an index into it stays valid. Each change of selection ends in SelectFuelAtIndex, which
 * redraws the widgets and raises onSelected.
 */
#include "framework/UISystem/Gameplay/Inspectables/FuelSelectorUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "framework/Inventory/Containers/ItemSlot.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/UISystem/Gameplay/Items/ItemIcon.h"

namespace Trekmont::UISystem {

void FuelSelectorUI::OnAttachment() {
    for (const auto& info : ItemDatabase::GetAllItems()) {
        const auto fuel =
            std::ranges::find(info.m_Properties, m_FuelProperty, &InventorySystem::ItemPropertyInfo::m_Id);
        if (fuel != info.m_Properties.end()) m_FuelItems.push_back({info.m_Id, 0, fuel->GetAsInteger()});
    }
    m_NextBtn->OnClick.Add(this, [this] { SelectNextFuel(1); });
    m_PreviousBtn->OnClick.Add(this, [this] { SelectNextFuel(-1); });
}

void FuelSelectorUI::AttachToInventory(IInventory& inventory) {
    m_Inventory = inventory;
    m_Inventory->onInventoryChanged.Add(this, &FuelSelectorUI::OnInventoryChanged);
    // The event only reports later changes, so the first counts are fetched here.
    OnInventoryChanged();
}

void FuelSelectorUI::DetachFromInventory() {
    if (m_Inventory) m_Inventory->onInventoryChanged.Remove(this, &FuelSelectorUI::OnInventoryChanged);
    m_Inventory = nullptr;
}

bool FuelSelectorUI::TryGetFuelItem(int itemId, FuelItem& fuelItem) const {
    const auto found = std::ranges::find(m_FuelItems, itemId, &FuelItem::Id);
    if (found != m_FuelItems.end()) fuelItem = *found;
    return found != m_FuelItems.end();
}

const FuelSelectorUI::FuelItem* FuelSelectorUI::SelectedFuel() const {
    const auto index = static_cast<std::size_t>(m_SelectedFuelIdx);
    // An entry with a count of 0 is no selection, and in an empty list index 0 is already out of
    // range. The pointer leads into the list, so its count changes with the next refresh.
    return index < m_FuelItems.size() && m_FuelItems[index].Count > 0 ? &m_FuelItems[index] : nullptr;
}

void FuelSelectorUI::RefreshFuelList() {
    for (auto& fuel : m_FuelItems) {
        fuel.Count = m_Inventory->GetItemCount(fuel.Id, InventorySystem::ItemContainerFlags::Storage);
    }
}

void FuelSelectorUI::OnInventoryChanged() {
    RefreshFuelList();
    // Selects the same index again to renew the count shown and tell the listeners.
    if (SelectedFuel()) SelectFuelAtIndex(m_SelectedFuelIdx);
    else SelectNextFuel(1);
}

void FuelSelectorUI::SelectNextFuel(int step) {
    const int count = static_cast<int>(m_FuelItems.size());
    int index = m_SelectedFuelIdx;
    for (int tries = 0; tries < count; ++tries) {
        // Adding the count keeps the sum from going negative: with three fuels, a step of -1 from
        // 0 gives (0 - 1 + 3) % 3 = 2. If none is carried, the last try is back at the start.
        index = (index + step + count) % count;
        if (m_FuelItems[static_cast<std::size_t>(index)].Count > 0) break;
    }
    SelectFuelAtIndex(index);
}

void FuelSelectorUI::SelectFuelAtIndex(int index) {
    m_SelectedFuelIdx = index;
    const auto* fuel = SelectedFuel();
    for (auto* part : {&m_IconImg->Owner(), &m_NextBtn->Owner(), &m_PreviousBtn->Owner()})
        part->SetActive(fuel != nullptr);
    m_CountText->SetText(fuel ? "x" + std::to_string(fuel->Count) : "");
    if (fuel) ShowIcon(*m_IconImg, *ItemDatabase::GetItemById(fuel->Id));
    onSelected();
}

}  // namespace Trekmont::UISystem
