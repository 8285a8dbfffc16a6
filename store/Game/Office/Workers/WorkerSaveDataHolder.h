#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "store/Game/Office/Workers/WorkerSaveData.h"

namespace Velmora::Data {
struct WorkerData;
}

namespace Velmora::Game::Managers {

/// The staff, the longest-serving first. Cashiers belong to their registers instead.
class WorkerSaveDataHolder : public Engine::Record {
public:
    const std::vector<std::shared_ptr<WorkerSaveData>>& AllWorkerSaveDataList() const { return allWorkerSaveDataList; }
    bool HasWorker(std::string_view workerDataSpecialId) const;
    /// Pays the first day at once, even if the shop gets into debt.
    void HireWorker(const Data::WorkerData& workerData, WorkerType workerType);
    void DismissalWorker(const Data::WorkerData& workerData, WorkerType workerType);

    void Visit(Engine::Fields& fields) override;
    void OnLoaded() override;

private:
    std::vector<std::shared_ptr<WorkerSaveData>> allWorkerSaveDataList;
};

}  // namespace Velmora::Game::Managers
