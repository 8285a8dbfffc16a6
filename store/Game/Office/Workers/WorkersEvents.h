#pragma once

#include <memory>

#include "engine/core/Event.h"
#include "store/Game/Office/Workers/WorkerType.h"

namespace Velmora::Data {
struct WorkerData;
}

namespace Velmora::Game::Managers {

class WorkerSaveData;
class WorkerSaveDataHolder;

/// WorkersManager inherits these events, so that listeners need only this header.
struct WorkersEvents {
    inline static Engine::StaticEvent<const Data::WorkerData&, WorkerType, const std::shared_ptr<WorkerSaveData>&>
        OnWorkerHire;
    inline static Engine::StaticEvent<const Data::WorkerData&, WorkerType> OnWorkerDismissal;
    inline static Engine::StaticEvent<WorkerSaveDataHolder&> OnWorkerSaveDataLoad;
};

}  // namespace Velmora::Game::Managers
