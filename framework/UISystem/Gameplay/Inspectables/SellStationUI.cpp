/*
 * Shows what lies on a sell station with its total price, and sells all of it at the press of a
 * button. Inspect binds the screen to a table and follows its slots, so that the total and the
 * button keep up with each change. Selling pays the total and clears the slots, while closing
 * hands what is left back to the player.
 */
#include "framework/UISystem/Gameplay/Inspectables/SellStationUI.h"

#include <algorithm>
#include <numeric>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/Building/Placeables/SellStation.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/UISystem/Gameplay/Inventory/InventoryPanelsManagerUI.h"
#include "framework/UISystem/Gameplay/Items/ItemContainerUI.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/_Core/IPlayerProfile.h"

namespace Trekmont::UISystem {

const std::type_info& SellStationUI::InspectableType() const { return typeid(SellStation); }

void SellStationUI::OnAttachment() {
    inventoryPanelsManagerUI = Owner().GetInParents<InventoryPanelsManagerUI>();
    m_SellButton->OnClick.Add(this, &SellStationUI::SellButtonClicked);
}

void SellStationUI::Inspect(IInteractable& station) {
    m_Table = dynamic_cast<SellStation&>(station);
    OpenSellStationUI();
    m_Table->OpenStation();
}

void SellStationUI::OpenSellStationUI() {
    m_Panel->Show(true);
    m_ItemContainerUI->AttachToContainer(m_Table->ItemContainer());
    for (const auto& slot : m_Table->ItemContainer()->Slots())  // a rifle may lose its scope even here
        slot->onChanged.Add(this, &SellStationUI::UpdateTotalPriceText);
    if (inventoryPanelsManagerUI) inventoryPanelsManagerUI->SellStationUiOnOpen();
    UpdateTotalPriceText();
}

void SellStationUI::EndInspection() {
    m_ItemContainerUI->DetachFromContainer();
    m_Panel->Show(false);
    if (inventoryPanelsManagerUI) inventoryPanelsManagerUI->SellStationUiOnClose();
    // The panel is closed in any case, but the rest needs a table.
    if (!m_Table) return;
    for (const auto& slot : m_Table->ItemContainer()->Slots())
        slot->onChanged.Remove(this, &SellStationUI::UpdateTotalPriceText);
    // The slots are no longer followed by now, so emptying them doesn't recount the price for a
    // closed screen.
    AddItemsToInventoryBack();
    m_Table->CloseStation();
    m_Table = nullptr;
}

int SellStationUI::GetAllItemPrices() const {
    const auto& slots = m_Table->ItemContainer()->Slots();
    return std::accumulate(slots.begin(), slots.end(), 0, [](int sum, const auto& slot) {
        const auto& item = slot->Item();
        // Three items at 20 in one slot and one at 50 in another make 60 + 50 = 110; an empty slot
        // passes the sum on unchanged.
        return item ? sum + item->SellPrice() * item->CurrentStackSize() : sum;
    });
}

void SellStationUI::UpdateTotalPriceText() {
    m_TotalSellPriceext->SetText(Engine::FormatDollars(GetAllItemPrices()));
    // Depends on whether something is there, not on the total, so items with a price of 0 can be
    // sold too.
    m_SellButton->SetInteractable(
        std::ranges::any_of(m_Table->ItemContainer()->Slots(), [](const auto& slot) { return slot->HasItem(); }));
}

void SellStationUI::SellButtonClicked() {
    if (!m_Table) return;
    // Has to come before the slots are cleared, since the total is counted from them and would be
    // 0 afterwards.
    IPlayerProfile::Current->Earn(GetAllItemPrices());
    for (const auto& slot : m_Table->ItemContainer()->Slots()) slot->SetItem(nullptr);
}

void SellStationUI::AddItemsToInventoryBack() const {
    for (const auto& slot : m_Table->ItemContainer()->Slots()) {
        // Kept here so that the item outlasts the clearing of its slot. It leaves the table before
        // it is handed over and so is never in both places.
        const auto item = slot->Item();
        slot->SetItem(nullptr);
        if (item) GiveOrDrop(*Player(), item);
    }
}

}  // namespace Trekmont::UISystem
