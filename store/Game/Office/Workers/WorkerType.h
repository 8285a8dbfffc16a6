#pragma once

namespace Velmora::Game {

/// Saved by number.
enum class WorkerType : int {
    CashierWorker = 0,
    StorageWorker = 1,
    AisleWorker = 2,
};

}  // namespace Velmora::Game
