#pragma once

#include "engine/scene/Component.h"
#include "store/Game/Office/Cashier/CashierCustomerPoint.h"

namespace Velmora::Game {

/// A register with its queue.
class CashierController : public Engine::Component {
public:
    CashierCustomerPointsHolder customersPointHolder;
    Engine::Ref<Engine::SceneObject> itemDropStartPoint;  // the goods on the counter are below it
    int ItemCountInCasiher = 0;                           // still to scan
    bool HasPlayer = false;                               // who sits here

    /// A customer is in the queue, or on the way there.
    bool HasCustomer() const { return hasCustomer; }
    void SetHasCustomer(bool value) { hasCustomer = value; }
    /// Behind the one who is served.
    bool HasCustomerInPoints() const {
        const auto waits = [](auto& point) { return point.index > 0 && point.hasCustomer; };
        return std::ranges::any_of(customersPointHolder.customerPoints, waits);
    }
    /// The customer at the head has unloaded his cart.
    void ItemsAddedCashier() { hasItemInCashier = true; }
    bool HasItemInCashier() const { return hasItemInCashier; }

    /// A hired cashier sits here.
    bool HasWorker() const { return hasWorker; }
    void SetHasWorker(bool value) { hasWorker = value; }

private:
    bool hasCustomer = false;
    bool hasItemInCashier = false;
    bool hasWorker = false;
};

}  // namespace Velmora::Game
