#pragma once

namespace Velmora::Game {

class CashierController;

/// The figure of a hired cashier. It works as long as it is active.
class ICashierWorker {
public:
    virtual ~ICashierWorker() = default;
    virtual void EnteredCashier(CashierController& cashier) = 0;
};

}  // namespace Velmora::Game
