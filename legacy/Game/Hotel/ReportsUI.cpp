#include "legacy/Game/Hotel/ReportsUI.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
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
        const auto& invoice = Data().invoices[static_cast<std::size_t>(entry)];
        auto& row = *object.Get<CardRow>();
        row.name->SetText(Engine::FormatDollars(invoice.invoicePrice));
        row.note->SetText({"Motel", "Day", {std::to_string(invoice.invoiceCreatedDay + 1)}});
        row.button->OnClick.Set(this, [this, entry] { BillInvoiceButtonClick(entry); });
        row.Show(entry == 0 ? CardRow::Use::First : CardRow::Use::Later);
    };
}

void ReportsUI::Refresh() {
    totalIncomeValueText->SetText(Engine::FormatDollars(Data().totalIncomePrice));
    takeMoneyButton->SetInteractable(Data().totalIncomePrice > 0);
    invoiceTemplates->SetCount(Data().invoices.size());
}

void ReportsUI::TakeIncomePriceButtonClick() {
    const int income = std::exchange(Data().totalIncomePrice, 0);
    if (income > 0) PlayerDatabase::Instance()->UpdatePocketMoneyCount(income, true);
    MotelManager::Instance->OnChanged();
}

void ReportsUI::BillInvoiceButtonClick(int invoice) {
    auto& open = Data().invoices;
    const auto index = static_cast<std::size_t>(invoice);
    if (index >= open.size() || !PlayerDatabase::Instance()->TryBuy(open[index].invoicePrice, true)) return;
    open.erase(open.begin() + invoice);
    MotelManager::Instance->OnChanged();
}

}  // namespace Hollwick::Motel
