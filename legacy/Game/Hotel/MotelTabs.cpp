/*
 * Fills the pages of the motel's computer from the saved record and carries out what their buttons
 * ask for. Each handler changes the record and then fires OnChanged, which leads back to Refresh
 * on an open page, so handlers do not touch the display themselves. Purchases go through TryBuy
 * first, and the record changes only if it succeeds. Most buttons are connected once in OnWake,
 * but the invoice rows are connected anew whenever they are filled.
 */
#include "legacy/Game/Hotel/MotelTabs.h"

#include <cmath>
#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/CardRow.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/DailyReport/DayLedger.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick::Motel {

using Engine::Wording;
using Trekmont::UISystem::CardRow;
using Trekmont::WorldManagement::WorldManager;
using Velmora::Game::PlayerDatabase;

namespace {

// Asked for anew at each use, because loading a game replaces the record.
MotelData& Data() { return MotelManager::Instance->Data(); }
Wording Text(const char* entry) { return {"Motel", entry}; }
std::string Price(int price) { return std::to_string(price) + "$"; }

}  // namespace

void MotelTab::OnEnable() {
    WhileEnabled(MotelManager::Instance->OnChanged, this, &MotelTab::Refresh);
    // Changes made while the page was closed went unheard, so it has to catch up here.
    Refresh();
}

void RoomsUI::Refresh() {
    auto& rooms = Data().motelRooms;
    noHaveRoomText->SetActive(rooms.empty());
    list->fill = [&rooms](Engine::SceneObject& object, int entry) {
        const auto& room = rooms[static_cast<std::size_t>(entry)];
        auto& row = *object.Get<CardRow>();
        row.name->SetText(Text("Room") + " " + std::to_string(room.motelNo));
        // Rounded up, so that a slightly dirty room never reads 0: 0.125 gives 13. There is no
        // upper limit here, and 2.5 reads 250.
        const int dirt = std::max(0, static_cast<int>(std::ceil(room.dirtyValue * 100)));
        row.note->SetText(Text(room.hasCustomer ? "RoomIsFull" : "RoomIsEmpty") + "  ·  " + Text("Dirt") + " %" +
                          std::to_string(dirt));
    };
    list->SetCount(rooms.size());
}

void ReportsUI::OnWake() { takeMoneyButton->OnClick.Add(this, &ReportsUI::TakeIncomePriceButtonClick); }

void ReportsUI::Refresh() {
    totalIncomeValueText->SetText(Price(Data().totalIncomePrice));
    takeMoneyButton->SetInteractable(Data().totalIncomePrice > 0);
    invoices->fill = [this](Engine::SceneObject& object, int entry) {
        const auto& invoice = Data().invoices[static_cast<std::size_t>(entry)];
        auto& row = *object.Get<CardRow>();
        row.name->SetText(Price(invoice.invoicePrice));
        // Days are stored from 0 and shown from 1.
        row.note->SetText({"Motel", "Day", {std::to_string(invoice.invoiceCreatedDay + 1)}});
        // A row can be filled repeatedly. Without this, one click would also run the handlers of
        // earlier entries.
        row.button->OnClick.Clear();
        row.button->OnClick.Add(this, [this, entry] { BillInvoiceButtonClick(entry); });
        row.Show(entry == 0 ? CardRow::Use::First : CardRow::Use::Later);
    };
    invoices->SetCount(Data().invoices.size());
}

void ReportsUI::TakeIncomePriceButtonClick() {
    // Emptied before it is paid out, so a second click finds 0 and pays nothing.
    const int income = std::exchange(Data().totalIncomePrice, 0);
    if (income > 0) PlayerDatabase::Instance()->UpdatePocketMoneyCount(income, true);
    MotelManager::Instance->OnChanged();
}

void ReportsUI::BillInvoiceButtonClick(int invoice) {
    auto& open = Data().invoices;
    const auto index = static_cast<std::size_t>(invoice);
    // The index is checked before any money is taken. A negative one becomes huge and is refused
    // too.
    if (index >= open.size() || !PlayerDatabase::Instance()->TryBuy(open[index].invoicePrice, true)) return;
    open.erase(open.begin() + invoice);
    // Erasing moves the later invoices down by one, so the rows must be refilled to carry the
    // right indices.
    MotelManager::Instance->OnChanged();
}

void WorkersUI::OnWake() {
    // The handlers keep references to the list's elements, so the list must not grow or be
    // replaced after this.
    for (const auto& worker : workers) worker.row->button->OnClick.Add(this, [&worker] { HireOrDismiss(worker); });
}

void WorkersUI::Refresh() {
    bool isFirst = true;
    for (const auto& worker : workers) {
        const bool isHired = Data().IsHired(worker.type);
        // Only the first employee not yet hired gets the First look. A hired one skips the
        // exchange and leaves isFirst alone; the first unhired one reads true and sets it to
        // false. Hired, unhired, unhired thus gives Later, First, Later.
        worker.row->Show(isHired || !std::exchange(isFirst, isFirst && isHired) ? CardRow::Use::Later
                                                                                : CardRow::Use::First);
        worker.row->button->SetText(Text(isHired ? "Dismiss" : "Hire"));
        worker.priceText->SetText(isHired ? Text("Hired") : Wording(Price(worker.price)));
    }
}

// One button does both. Hiring costs the price and fails without enough money, while dismissing is
// free and returns nothing.
void WorkersUI::HireOrDismiss(const Worker& worker) {
    const bool isHired = Data().IsHired(worker.type);
    const DayLedger::For purpose(MoneyPurpose::Wages);
    if (!isHired && !PlayerDatabase::Instance()->TryBuy(worker.price, true)) return;
    Data().SetHired(worker.type, !isHired);
    if (!isHired && worker.type == WorkerType::Cleaner)
        for (auto& room : Data().motelRooms) room.dirtyValue = 0;
    MotelManager::Instance->OnChanged();
}

void AdvertsUI::OnWake() {
    for (int slot = 0; slot < MotelData::AdvertSlots; ++slot) {
        // The slot is captured by value, since the loop variable is gone by the time of a click.
        templates[static_cast<std::size_t>(slot)]->button->OnClick.Add(this,
                                                                       [this, slot] { AdvertiseButtonClick(slot); });
    }
}

void AdvertsUI::Refresh() {
    for (int slot = 0; slot < MotelData::AdvertSlots; ++slot) {
        auto& row = *templates[static_cast<std::size_t>(slot)];
        const bool runs = Data().HasAds(slot);
        row.name->SetText(Text("Advert") + " #" + std::to_string(slot + 1));
        row.note->SetText(runs ? Text("Advert runs") : Text("PRICE") + " " + Price(adsPrice));
        row.Show(CardRow::Use::Later);
        row.button->SetInteractable(!runs);
    }
}

void AdvertsUI::AdvertiseButtonClick(int slot) {
    constexpr int Days = 3;
    // A running advert cannot be bought again, so its days are never extended or paid for twice.
    if (Data().HasAds(slot) || !PlayerDatabase::Instance()->TryBuy(adsPrice, true)) return;
    // The stored day is the first one without the advert: bought on day 5, it holds 8 and covers
    // days 5, 6 and 7.
    Data().ads[static_cast<std::size_t>(slot)] = WorldManager::Instance->TotalDays() + Days;
    MotelManager::Instance->OnChanged();
}

}  // namespace Hollwick::Motel
