#pragma once

#include <string>

#include "engine/storage/Record.h"
#include "store/Game/Office/Workers/WorkerType.h"

namespace Velmora::Game::Managers {

/// Somebody who works among the shelves or in the storage room.
class WorkerSaveData : public Engine::Record {
public:
    std::string workerDataScriptableObjectSpecialId;
    float fatigue = 1;  // 1 is fresh, 0 exhausted
    WorkerType workerType = WorkerType::StorageWorker;
    bool isTodayPaid = false;  // when he was hired; the evening doesn't pay him again

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Velmora::Game::Managers
