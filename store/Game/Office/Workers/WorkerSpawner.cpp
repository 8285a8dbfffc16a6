/*
 * Turns staff records into workers in the shop. A hire or a loaded staff list leads to Spawn,
 * which fills in a new worker and sets him up; a dismissal finds him again by his id. The wages of
 * those present are added up after a load and whenever the daily report closes.
 */
#include "store/Game/Office/Workers/WorkerSpawner.h"

#include <span>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/Workers/WorkerBase.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"
#include "store/UI/StartNextDay/DailyReportEvents.h"

namespace Velmora::Game {

using Managers::WorkersEvents;

void WorkerSpawner::OnEnable() {
    WhileEnabled(WorkersEvents::OnWorkerHire,
                 [this](const auto& worker, WorkerType, const auto& saveData) { Spawn(worker, saveData); });
    WhileEnabled(WorkersEvents::OnWorkerDismissal, [](const auto& worker, WorkerType) { OnWorkerDismissal(worker); });
    WhileEnabled(WorkersEvents::OnWorkerSaveDataLoad, this, &WorkerSpawner::OnWorkerSaveDataLoad);
    WhileEnabled(UI::DailyReportEvents::OnDailyReportClose, &WorkerSpawner::ResetCashierOnDailyReportUiOpen);
}

void WorkerSpawner::Spawn(const Data::WorkerData& workerData,
                          const std::shared_ptr<Managers::WorkerSaveData>& saveData) {
    // Needs at least one spawn point.
    const auto& place = *Engine::Random::Pick(std::span(spawnPoints));
    auto& worker = *workerData.workerPrefab->Make(place.Position(), place.Rotation()).Get<WorkerBase>();
    // Only the address is kept, so the data has to outlive the worker.
    worker.workerData = &workerData;
    // Shared with the staff list, so what changes in it is saved.
    worker.saveData = saveData;
    worker.IdlePoints = idlePoints;
    worker.ThrowProductsPoint = trowProductsPoint;
    worker.Setup();
}

void WorkerSpawner::OnWorkerDismissal(const Data::WorkerData& workerData) {
    // Returns right after Destroy, so the loop doesn't go on over a list that may have lost an
    // entry.
    for (const auto& worker : VelmoraController::Instance->spawnedWorkerList)
        if (worker->workerData && worker->workerData->specialId == workerData.specialId) return worker->Destroy();
}

void WorkerSpawner::OnWorkerSaveDataLoad(Managers::WorkerSaveDataHolder& staff) {
    const auto& catalogue = *ContainerManager::Instance;
    for (const auto& saved : staff.AllWorkerSaveDataList()) {
        // Whatever isn't a storage worker is looked up among the aisle workers.
        const bool isStorage = saved->workerType == WorkerType::StorageWorker;
        const auto& applicants = isStorage ? catalogue.baseStorageWorkerData : catalogue.baseAisleWorkerData;
        const auto* entry =
            applicants->GetWorkerScriptableObjectBySpecialId(saved->workerDataScriptableObjectSpecialId);
        // Without an entry he doesn't appear in the shop, but stays on the staff list.
        if (entry) Spawn(entry->workerData, saved);
    }
    ResetCashierOnDailyReportUiOpen();
}

void WorkerSpawner::ResetCashierOnDailyReportUiOpen() {
    // Adds to the sum so far. With one unpaid worker at 50 and one already paid at 70, it grows by
    // 50.
    int& owed = Managers::WorkersManager::Instance()->TodayTotalSalaryPrice_allworkers;
    for (const auto& worker : VelmoraController::Instance->spawnedWorkerList)
        if (worker->saveData && !worker->saveData->isTodayPaid) owed += worker->workerData->dailySalary;
}

}  // namespace Velmora::Game
