#include "legacy/Game/Hotel/MotelWorkerSpawner.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Movement/Walker.h"
#include "framework/SaveSystem/LevelManager.h"
#include "legacy/Game/Hotel/MotelManager.h"

namespace Hollwick::Motel {

void MotelWorkerSpawner::OnEnable() {
    WhileEnabled(MotelManager::Instance->OnChanged, this, &MotelWorkerSpawner::Refresh);
    WhileEnabled(Trekmont::LevelManager::onGameLoaded, this, &MotelWorkerSpawner::Refresh);
}

void MotelWorkerSpawner::Refresh() {
    const bool isHired = MotelManager::Instance->Data().IsHired(type);
    if (isHired == static_cast<bool>(spawnedWorker)) return;
    if (!isHired) {
        spawnedWorker->Destroy();
        spawnedWorker = nullptr;
        return;
    }
    const auto* levels = Trekmont::LevelManager::Instance();
    const bool wasHere = levels && levels->IsLoading();
    const auto& from = wasHere ? *idlePoint : *workerSpawnPoint;
    spawnedWorker = workerPrefab->Make(from.Position(), from.Rotation());
    auto& legs = *spawnedWorker->Get<Trekmont::Walker>();
    legs.goesOnByItself = true;
    legs.GoTo(idlePoint.Get());
}

}  // namespace Hollwick::Motel
