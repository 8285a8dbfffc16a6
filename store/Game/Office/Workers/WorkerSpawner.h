#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"

namespace Velmora::Data {
struct WorkerData;
}

namespace Velmora::Game {

class CustomerPoint;
namespace Managers {
class WorkerSaveData;
class WorkerSaveDataHolder;
}  // namespace Managers

/// Brings the workers for the shelves and the storage room into the shop, and counts their wages.
class WorkerSpawner : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> trowProductsPoint;  // for goods that fit nowhere
    std::vector<Engine::Ref<Engine::SceneObject>> spawnPoints;
    std::vector<Engine::Ref<CustomerPoint>> idlePoints;

    void OnEnable() override;

private:
    void Spawn(const Data::WorkerData& workerData, const std::shared_ptr<Managers::WorkerSaveData>& saveData);
    void OnWorkerSaveDataLoad(Managers::WorkerSaveDataHolder& staff);
    static void OnWorkerDismissal(const Data::WorkerData& workerData);
    /// Adds their wages for the day (not the cashiers'): each morning, once the report is closed, and after a load.
    static void ResetCashierOnDailyReportUiOpen();
};

}  // namespace Velmora::Game
