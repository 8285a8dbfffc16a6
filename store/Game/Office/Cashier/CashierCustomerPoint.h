#pragma once

#include "engine/core/Ref.h"

namespace Engine {
class SceneObject;
}

namespace Velmora::Game {

class CustomerShop;

/// A place in a register's queue.
struct CashierCustomerPoint {
    int index = 0;  // 0 is served next
    bool pointWalkable = false;
    Engine::Ref<CustomerShop> customer;  // stands there, or is on the way
    Engine::Ref<Engine::SceneObject> pointTransform;

    bool HasCustomer() const { return static_cast<bool>(customer); }
};

}  // namespace Velmora::Game
