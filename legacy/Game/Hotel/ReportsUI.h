#pragma once

#include <vector>

#include "legacy/Game/Hotel/MotelData.h"
#include "legacy/Game/Hotel/MotelTab.h"

namespace Engine {
class Button;
class Label;
class LongList;
}  // namespace Engine
namespace Trekmont::UISystem {
class CardRow;
}

namespace Hollwick::Motel {

/// What the rooms have earned, and the bills to pay.
class ReportsUI : public MotelTab {
public:
    Engine::Ref<Engine::Label> totalIncomeValueText, invoicesText, noInvoicesText;
    Engine::Ref<Engine::Button> takeMoneyButton;
    Engine::Ref<Engine::LongList> invoiceTemplates;

    void OnWake() override;
    void OnEnable() override;

protected:
    void Refresh() override;

private:
    /// Keeps its place until the page is opened again, so that a second tap doesn't pay the next one.
    struct Row {
        Invoice invoice;
        bool isPaid = false;
    };

    /// Unpaid invoices above that row.
    std::ptrdiff_t OpenBefore(std::size_t entry) const;
    void Fill(Trekmont::UISystem::CardRow& card, std::size_t entry);
    void TakeIncomePriceButtonClick();
    void BillInvoiceButtonClick(Trekmont::UISystem::CardRow& card, std::size_t entry);

    std::vector<Row> rows;
};

}  // namespace Hollwick::Motel
