#pragma once

namespace Velmora::Game {

/// The reasons why a customer found no register.
struct CustomerGetCashierPointInfo {
    bool showPointNotWalkableMessage = false;
    bool hasCashierInScene = false;
    bool hasCustomerInAllCashierPoints = false;
};

}  // namespace Velmora::Game
