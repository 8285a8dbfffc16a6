#pragma once

#include <algorithm>
#include <vector>

#include "engine/core/Ref.h"

namespace Engine {
class SceneObject;
}

namespace Velmora::Game {

class CustomerShop;

/// A place in a register's queue.
struct CashierCustomerPoint {
    int index = 0;  // 0 is served next
    bool hasCustomer = false;
    bool pointWalkable = false;
    Engine::Ref<CustomerShop> customer;
    Engine::Ref<Engine::SceneObject> pointTransform;
};

struct CashierCustomerPointsHolder {
    std::vector<CashierCustomerPoint> customerPoints;

    /// The first that is free and can be walked to; none when there isn't one.
    CashierCustomerPoint* GetEmptyPoint() {
        const auto isFree = [](auto& point) { return point.pointWalkable && !point.hasCustomer; };
        const auto found = std::ranges::find_if(customerPoints, isFree);
        return found == customerPoints.end() ? nullptr : &*found;
    }
};

}  // namespace Velmora::Game
