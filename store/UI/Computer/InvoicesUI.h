#pragma once

#include "store/UI/Computer/BillsList.h"

namespace Velmora::Game::Computer::UI {

/// What electricity and water cost.
class InvoicesUI : public BillsList {
protected:
    const Manager::Payments& Bills() const override { return Manager::Instance()->CurrentInvoicePaymentList(); }
    bool TryPay(const RentInvoices::PaymentsData& bill) override { return Manager::Instance()->TryPayInvoice(bill); }
};

}  // namespace Velmora::Game::Computer::UI
