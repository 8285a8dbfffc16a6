#pragma once

#include "engine/scene/Component.h"
#include "store/Game/Office/Cashier/CashierCustomerPoint.h"

namespace Velmora::Game {

/// A register with its queue.
class CashierController : public Engine::Component {
public:
    CashierCustomerPointsHolder customersPointHolder;

    /// A hired cashier sits here.
    bool HasWorker() const { return hasWorker; }
    void SetHasWorker(bool value) { hasWorker = value; }

private:
    bool hasWorker = false;
};

}  // namespace Velmora::Game
