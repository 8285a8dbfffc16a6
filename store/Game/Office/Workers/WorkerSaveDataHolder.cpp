/*
 * Keeps the staff list, and announces hiring and dismissal through WorkersEvents once the list has
 * changed. The records are shared, so the worker in the shop and the saved game use the same one.
 */
#include "store/Game/Office/Workers/WorkerSaveDataHolder.h"

#include <algorithm>

#include "store/Game/Office/Workers/WorkersEvents.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Workers/WorkerData.h"

namespace Velmora::Game::Managers {

bool WorkerSaveDataHolder::HasWorker(std::string_view workerDataSpecialId) const {
    return std::ranges::any_of(allWorkerSaveDataList, [&](const auto& worker) {
        return worker->workerDataScriptableObjectSpecialId == workerDataSpecialId;
    });
}

void WorkerSaveDataHolder::HireWorker(const Data::WorkerData& workerData, WorkerType workerType) {
    // The type doesn't matter here: somebody who works in the storage room can't also be hired for
    // the shelves.
    if (HasWorker(workerData.specialId)) return;
    const auto hired = std::make_shared<WorkerSaveData>();
    hired->workerDataScriptableObjectSpecialId = workerData.specialId;
    hired->workerType = workerType;
    // The wage is taken below, so the count of today's wages has to skip him.
    hired->isTodayPaid = true;
    allWorkerSaveDataList.push_back(hired);
    if (auto* profile = PlayerDatabase::Instance()) profile->Change(-workerData.dailySalary, MoneyPurpose::Wages);
    WorkersEvents::OnWorkerHire(workerData, workerType, hired);
}

void WorkerSaveDataHolder::DismissalWorker(const Data::WorkerData& workerData, WorkerType workerType) {
    const auto found = std::ranges::find_if(allWorkerSaveDataList, [&](const auto& worker) {
        return worker->workerDataScriptableObjectSpecialId == workerData.specialId && worker->workerType == workerType;
    });
    if (found == allWorkerSaveDataList.end()) return;
    allWorkerSaveDataList.erase(found);
    WorkersEvents::OnWorkerDismissal(workerData, workerType);
}

void WorkerSaveDataHolder::Visit(Engine::Fields& fields) { fields("allWorkerSaveDataList", allWorkerSaveDataList); }

// The other methods dereference entries unchecked, so those that came out null have to go first.
void WorkerSaveDataHolder::OnLoaded() { std::erase(allWorkerSaveDataList, nullptr); }

}  // namespace Velmora::Game::Managers
