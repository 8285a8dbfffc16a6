#pragma once

namespace Velmora::Inputs {

/// What the player is busy with. It decides which objects can be used and which controls are shown.
enum class PlayerActionType : int {
    Normal = 0,
    Buildable = 1,
    ManageCashRegister = 2,
    ProductCarrying = 3,
    Carryable = 4,
    Pause = 5,
    CarryPaintRoller = 6,
    PlaceableAndCarryable = 7,
};

}  // namespace Velmora::Inputs
