#pragma once

namespace Velmora::Game {

/// Why the search for a place in a queue found none.
struct CustomerGetCashierPointInfo {
    bool showPointNotWalkableMessage = false;
    bool hasCashierInScene = false;
    bool hasCustomerInAllCashierPoints = false;
};

}  // namespace Velmora::Game
