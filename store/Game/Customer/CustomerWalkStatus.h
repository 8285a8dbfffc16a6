#pragma once

namespace Velmora::Game {

/// Where a customer is going; None while he is busy at a place.
enum class CustomerWalkStatus : int {
    None = 0,
    GoingToTheExit = 1,
    GoToShelf = 2,
    MovingToCashier = 3,
    MoveNextCashierPoint = 4,
    CashierPointsFullMoveRandomShelf = 5,
    GoingToFittingRoom = 6,
    GoingToMannequin = 7,
};

}  // namespace Velmora::Game
