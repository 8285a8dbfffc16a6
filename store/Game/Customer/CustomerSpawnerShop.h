#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Velmora::Game {

class CustomerShop;

/// Brings customers into the open store, more of them from day to day.
class CustomerSpawnerShop : public Engine::Component {
public:
    /// Billboards that are running: each shortens the wait for the next customer.
    int AdsCount = 0;

    const std::vector<Engine::Ref<CustomerShop>>& SpawnedCustomerList() const { return spawnedCustomerList; }

private:
    std::vector<Engine::Ref<CustomerShop>> spawnedCustomerList;
};

}  // namespace Velmora::Game
