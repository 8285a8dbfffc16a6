#pragma once

namespace Velmora::Game {

/// What a worker was last sent to do; he may have arrived long ago.
enum class AisleWalkStatus : int {
    None = 0,
    GoToShelf = 2,  // or to a storage box, to put goods into it
    StorageBox = 4,
    GoGetTheProductOnTheFloor = 5,
    IdlePoint_Rest = 6,
    CargoBox = 7,
    ProductThrowPoint = 8,
    WorkerChair = 9,
};

}  // namespace Velmora::Game
