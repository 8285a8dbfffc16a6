#pragma once

#include "legacy/Game/Hotel/MotelTab.h"

namespace Engine {
class Button;
class Label;
class LongList;
}  // namespace Engine

namespace Hollwick::Motel {

/// What the rooms have earned, and what is to be paid.
class ReportsUI : public MotelTab {
public:
    Engine::Ref<Engine::Label> totalIncomeValueText;
    Engine::Ref<Engine::Button> takeMoneyButton;
    Engine::Ref<Engine::LongList> invoiceTemplates;

    void OnWake() override;

protected:
    void Refresh() override;

private:
    void TakeIncomePriceButtonClick();
    void BillInvoiceButtonClick(int invoice);
};

}  // namespace Hollwick::Motel
