#pragma once

#include <vector>

#include "store/Game/Cargo/TruckOrderItemData.h"

namespace Velmora::Game::Cargo {

/// What is paid for and not yet delivered.
class TruckOrdersHolder : public Engine::Record {
public:
    std::vector<TruckOrderItemData> ordersList;  // as bought

    void Visit(Engine::Fields& fields) override { fields("ordersList", ordersList); }
};

}  // namespace Velmora::Game::Cargo
