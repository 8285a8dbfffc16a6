/*
 * Hands BillsList the manager's current rent payments and passes the payment of a bill to
 * TryPayRent, without any state of its own.
 */
#pragma once

#include "store/UI/Computer/BillsList.h"

namespace Velmora::Game::Computer::UI {

/// The bills for rent.
class RentsUI : public BillsList {
protected:
    const Manager::Payments& Bills() const override { return Manager::Instance()->CurrentRentPaymentList(); }
    bool TryPay(const RentInvoices::PaymentsData& bill) override { return Manager::Instance()->TryPayRent(bill); }
};

}  // namespace Velmora::Game::Computer::UI
