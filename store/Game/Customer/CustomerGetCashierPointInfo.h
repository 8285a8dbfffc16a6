#pragma once

namespace Velmora::Game {

/// Why a customer found no register.
struct CustomerGetCashierPointInfo {
    bool showPointNotWalkableMessage = false;
    bool hasCashierInScene = false;
    bool hasCustomerInAllCashierPoints = false;
};

}  // namespace Velmora::Game
