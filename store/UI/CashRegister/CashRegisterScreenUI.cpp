/*
 * Keeps the running bill of a customer in a fixed set of lines. A scan raises the line of its
 * product or begins a free one; if none is free, the first line gives way and its sum moves to
 * scrolledAway, so the total still includes it. When the customer leaves or the daily report
 * closes, everything starts again from zero.
 */
#include "store/UI/CashRegister/CashRegisterScreenUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/UI/CashRegister/CashRegisterScreenContentTemplate.h"
#include "store/UI/Shop/PriceTag.h"
#include "store/UI/StartNextDay/DailyReportEvents.h"

namespace Velmora::UI {

// OnEnable uses the register without a check, so there must be one among the parents.
void CashRegisterScreenUI::OnWake() { cashierBase = Owner().GetInParents<Game::CashierController>(); }

void CashRegisterScreenUI::OnEnable() {
    WhileEnabled(cashierBase->OnModelScanned, this, &CashRegisterScreenUI::ItemScanned);
    WhileEnabled(cashierBase->OnCustomerExit, this, &CashRegisterScreenUI::ResetUI);
    // Customers who hadn't paid by the evening were sent home.
    WhileEnabled(DailyReportEvents::OnDailyReportClose, this, &CashRegisterScreenUI::ResetUI);
}

void CashRegisterScreenUI::ResetUI() {
    for (const auto& line : cashierUiTemplates) line->Clear();
    // Without this, amounts from lines that scrolled away would be added to the next customer's
    // total.
    scrolledAway = 0;
    ShowTotal();
}

void CashRegisterScreenUI::ItemScanned(const Data::Products::ProductData& product, double price) {
    const auto isShown = [](const auto& line) { return line->Owner().ActiveSelf(); };
    // A repeated product stays at the price of its first scan, as AddOne takes none; the price
    // given here counts only for a new line. A product whose line has scrolled away gets a new
    // one.
    const auto same = std::ranges::find_if(
        cashierUiTemplates, [&](const auto& line) { return isShown(line) && line->ProductId() == product.specialId; });
    if (same != cashierUiTemplates.end()) {
        (*same)->AddOne();
    } else {
        // Afterwards at least one line is free, so the search below finds one. This needs a list
        // with at least one line.
        if (std::ranges::all_of(cashierUiTemplates, isShown)) ScrollUp();
        (*std::ranges::find_if_not(cashierUiTemplates, isShown))->Begin(product, price);
    }
    ShowTotal();
}

/// Removes the first line to make room for one more at the end.
void CashRegisterScreenUI::ScrollUp() {
    auto& first = *cashierUiTemplates.front();
    // Must be read before Clear, which sets the sum to 0.
    scrolledAway += first.Sum();
    first.Clear();
    first.Owner().SetSiblingIndex(cashierUiTemplates.size() - 1);
    // Keeps the list in the same order as the objects on the screen: A, B, C becomes B, C, A, with
    // the freed A last in both.
    std::ranges::rotate(cashierUiTemplates, cashierUiTemplates.begin() + 1);
}

void CashRegisterScreenUI::ShowTotal() {
    // With 12 dollars scrolled away and lines of 3 and 5, the total is 20. Free lines add 0.
    double total = scrolledAway;
    for (const auto& line : cashierUiTemplates) total += line->Sum();
    const auto amount = Game::PC::PriceTag::Write(total);
    digitalScreenFrontText->SetText(amount);
    digitalScreenBackText->SetText(amount);
    const Engine::Wording localizeTotalPrice("VelmoraGeneralTable", "TotalPrice");
    totalPriceText->SetText(localizeTotalPrice + ": " + amount);
}

}  // namespace Velmora::UI
