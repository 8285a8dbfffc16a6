#pragma once

#include "store/Game/RentInvoices/RentInvoicesManager.h"
#include "store/UI/Computer/ComputerWindowTab.h"

namespace Velmora::Game::Computer::UI {

/// Rents and invoices, a tab for each.
class BillskUI : public ComputerWindowTab {
public:
    /// True while there is something to pay.
    bool HasNews() const override {
        const auto* bills = RentInvoices::RentInvoicesManager::Instance();
        return bills && bills->HasInvoiceOrRent();
    }
};

}  // namespace Velmora::Game::Computer::UI
