#pragma once

namespace Velmora::Game {

/// Part of the saved game.
enum class WorkerType : int {
    CashierWorker = 0,
    StorageWorker = 1,
    AisleWorker = 2,
};

}  // namespace Velmora::Game
