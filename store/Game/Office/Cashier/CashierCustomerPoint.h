#pragma once

#include <vector>

#include "engine/core/Ref.h"

namespace Engine {
class SceneObject;
}

namespace Velmora::Game {

/// A place in a register's queue.
struct CashierCustomerPoint {
    int index = 0;  // 0 is served next
    bool hasCustomer = false;
    bool pointWalkable = false;
    Engine::Ref<Engine::SceneObject> pointTransform;
};

struct CashierCustomerPointsHolder {
    std::vector<CashierCustomerPoint> customerPoints;
};

}  // namespace Velmora::Game
