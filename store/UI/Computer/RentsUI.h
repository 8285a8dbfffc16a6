#pragma once

#include "store/UI/Computer/BillsList.h"

namespace Velmora::Game::Computer::UI {

/// What the landlord wants.
class RentsUI : public BillsList {
protected:
    const Manager::Payments& Bills() const override { return Manager::Instance()->CurrentRentPaymentList(); }
    bool TryPay(const RentInvoices::PaymentsData& bill) override { return Manager::Instance()->TryPayRent(bill); }
};

}  // namespace Velmora::Game::Computer::UI
