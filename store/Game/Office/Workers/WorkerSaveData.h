#pragma once

#include <string>

#include "engine/storage/Record.h"
#include "store/Game/Office/Workers/WorkerType.h"

namespace Velmora::Game::Managers {

/// A worker for the shelves or the storage room.
class WorkerSaveData : public Engine::Record {
public:
    std::string workerDataScriptableObjectSpecialId;
    float fatigue = 1;  // 1 is fresh, 0 exhausted
    WorkerType workerType = WorkerType::StorageWorker;
    bool isTodayPaid = false;  // set when he is hired, so that he isn't paid again in the evening
    bool isSentToRest = false;

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Velmora::Game::Managers
