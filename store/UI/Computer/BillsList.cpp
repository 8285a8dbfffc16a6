/*
 * Fills a list with a row for each open bill and pays a bill from the button in its row. The bills
 * and the payment itself come from the derived class, through Bills and TryPay. After a successful
 * payment, UpdateUI counts the bills afresh.
 */
#include "store/UI/Computer/BillsList.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "store/UI/Computer/RentInvoiceContentTemplate.h"

namespace Velmora::Game::Computer::UI {

void BillsList::OnWake() {
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, entry); };
}

void BillsList::OpenUI() {
    ComputerWindowTab::OpenUI();
    UpdateUI();
}

void BillsList::UpdateUI() {
    list->SetCount(Bills().size());
    noBillsText->SetActive(Bills().empty());
}

void BillsList::Fill(Engine::SceneObject& row, int entry) {
    const auto bill = Bills()[static_cast<std::size_t>(entry)];
    auto& content = *row.Get<RentInvoiceContentTemplate>();
    content.Show(entry + 1, *bill);
    content.payButton->style = entry == 0 ? Engine::ControlStyle::Primary : Engine::ControlStyle::Plain;
    // Holds on to the bill, not its position, as positions can shift once a bill has been paid.
    content.payButton->OnClick.Set(this, [this, bill] { OnPayButtonClick(*bill); });
}

void BillsList::OnPayButtonClick(const RentInvoices::PaymentsData& bill) {
    if (TryPay(bill)) UpdateUI();
}

}  // namespace Velmora::Game::Computer::UI
