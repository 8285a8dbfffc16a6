/*
 * Shows the motel's income and its unpaid invoices, and lets the player collect the one and pay
 * the others. The page works on `rows`, its own copy of the invoices, in which paid ones stay
 * until the page is enabled again. The unpaid rows match the saved invoices in number and order,
 * and OpenBefore relies on this to turn a row into an invoice index.
 */
#include "legacy/Game/Hotel/ReportsUI.h"

#include <algorithm>
#include <ranges>
#include <string>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/CardRow.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick::Motel {

using Trekmont::UISystem::CardRow;
using Velmora::Game::PlayerDatabase;

void ReportsUI::OnWake() {
    takeMoneyButton->OnClick.Add(this, &ReportsUI::TakeIncomePriceButtonClick);
    invoiceTemplates->fill = [this](Engine::SceneObject& object, int entry) {
        Fill(*object.Get<CardRow>(), static_cast<std::size_t>(entry));
    };
}

void ReportsUI::OnEnable() {
    // With no rows left, the next Refresh skips nothing and copies all the invoices afresh.
    rows.clear();
    MotelTab::OnEnable();
}

void ReportsUI::Refresh() {
    totalIncomeValueText->SetText(Engine::FormatDollars(Data().totalIncomePrice));
    takeMoneyButton->SetInteractable(Data().totalIncomePrice > 0);
    invoicesText->Owner().SetActive(!Data().invoices.empty());
    noInvoicesText->Owner().SetActive(Data().invoices.empty());
    // Only invoices without a row yet are added. With five rows, two of them paid, the first three
    // invoices are already shown and are skipped.
    for (const auto& invoice : Data().invoices | std::views::drop(OpenBefore(rows.size()))) rows.push_back({invoice});
    invoiceTemplates->SetCount(rows.size());
}

std::ptrdiff_t ReportsUI::OpenBefore(std::size_t entry) const {
    return std::ranges::count(rows | std::views::take(entry), false, &Row::isPaid);
}

void ReportsUI::Fill(CardRow& card, std::size_t entry) {
    const auto& [invoice, isPaid] = rows[entry];
    card.name->SetText(Engine::FormatDollars(invoice.invoicePrice));
    card.note->SetText({"Motel", "Day", {std::to_string(invoice.invoiceCreatedDay + 1)}});
    // A paid card turns invisible but still takes up its place.
    card.Owner().Require<Engine::CanvasGroup>().alpha = isPaid ? 0 : 1;
    card.button->SetInteractable(!isPaid);
    card.button->OnClick.Set(this, [this, &card, entry] { BillInvoiceButtonClick(card, entry); });
    card.Show(!isPaid && OpenBefore(entry) == 0 ? CardRow::Use::First : CardRow::Use::Later);
}

void ReportsUI::TakeIncomePriceButtonClick() {
    // The income is set to zero as it is read, so the same sum can't be collected twice.
    const int income = std::exchange(Data().totalIncomePrice, 0);
    if (income > 0) PlayerDatabase::Instance()->UpdatePocketMoneyCount(income, true);
    MotelManager::Instance->OnChanged();
}

void ReportsUI::BillInvoiceButtonClick(CardRow& card, std::size_t entry) {
    constexpr float Fade = 0.2f;
    if (!PlayerDatabase::Instance()->TryBuy(rows[entry].invoice.invoicePrice, true)) return;
    // Paid rows have no saved invoice any more. If row 0 is paid, row 2 has one open row above it,
    // so invoice 1 is erased.
    Data().invoices.erase(Data().invoices.begin() + OpenBefore(entry));
    rows[entry].isPaid = true;
    card.button->SetInteractable(false);
    auto& look = card.Owner().Require<Engine::CanvasGroup>();
    Engine::Tween::Value(
        *this, [&look] { return look.alpha; }, [&look](float alpha) { look.alpha = alpha; }, 0, Fade)
        .Unscaled()
        .OnComplete([] { MotelManager::Instance->OnChanged(); });
}

}  // namespace Hollwick::Motel
