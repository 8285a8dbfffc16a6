/*
 * Hands BillsList the manager's current invoices and passes the payment of a bill to
 * TryPayInvoice, keeping no list of its own.
 */
#pragma once

#include "store/UI/Computer/BillsList.h"

namespace Velmora::Game::Computer::UI {

/// The bills for electricity and water.
class InvoicesUI : public BillsList {
protected:
    const Manager::Payments& Bills() const override { return Manager::Instance()->CurrentInvoicePaymentList(); }
    bool TryPay(const RentInvoices::PaymentsData& bill) override { return Manager::Instance()->TryPayInvoice(bill); }
};

}  // namespace Velmora::Game::Computer::UI
