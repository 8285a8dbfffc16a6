#pragma once

#include <algorithm>
#include <string_view>
#include <vector>

#include "store/Game/Cargo/TruckOrderItemData.h"

namespace Velmora::Game::Cargo {

/// Everything that is paid for but not yet delivered.
class TruckOrdersHolder : public Engine::Record {
public:
    std::vector<TruckOrderItemData> ordersList;  // in order of purchase

    /// The number of ordered packs of that product.
    int PacksOf(std::string_view specialId) const {
        const auto isIt = [specialId](const auto& order) { return order.isProduct && order.specialId == specialId; };
        return static_cast<int>(std::ranges::count_if(ordersList, isIt));
    }

    void Visit(Engine::Fields& fields) override { fields("ordersList", ordersList); }
};

}  // namespace Velmora::Game::Cargo
