/*
 * Keeps one worker of a single type in the scene in step with the saved `purchased` flag. It
 * listens to the hire and dismiss events of WorkersUI and to the loading of a game. A loaded
 * worker is made at the idle point, while a newly hired one is made at the spawn point and told to
 * go there.
 */
#include "legacy/Game/Hotel/MotelWorkerSpawner.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/SaveSystem/LevelManager.h"
#include "legacy/Game/Hotel/IWorker.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/Hotel/MotelSecurityTalk.h"
#include "legacy/Game/Hotel/WorkersUI.h"

namespace Hollwick::Motel {

void MotelWorkerSpawner::OnEnable() {
    WhileEnabled(WorkersUI::OnWorkerHire, this, &MotelWorkerSpawner::OnWorkerHire);
    WhileEnabled(WorkersUI::OnWorkerDismiss, this, &MotelWorkerSpawner::OnWorkerDismiss);
    WhileEnabled(Trekmont::LevelManager::onGameLoaded, this, &MotelWorkerSpawner::OnGameLoad);
}

void MotelWorkerSpawner::OnGameLoad() {
    // A worker from before the load has to go first, or there could be two of them, or one that
    // the loaded data doesn't have.
    DestroyWorker();
    if (MotelManager::Instance->Data().workersData.GetWorker(type).purchased) SpawnWorkerOnGameLoad();
}

void MotelWorkerSpawner::SpawnWorkerOnGameLoad() {
    spawnedWorker = workerPrefab->Make(idlePoint->Position(), idlePoint->Rotation());
    // This one never walks to his post, so talking is enabled here.
    if (auto* talk = spawnedWorker->Get<MotelSecurityTalk>()) talk->SetInteractionEnabled(true);
}

void MotelWorkerSpawner::OnWorkerHire(WorkerType hired) {
    if (hired != type) return;
    MotelManager::Instance->Data().workersData.GetWorker(type).purchased = true;
    DestroyWorker();
    spawnedWorker = workerPrefab->Make(workerSpawnPoint->Position(), workerSpawnPoint->Rotation());
    spawnedWorker->Get<IWorker>()->MoveToIdlePosition(*idlePoint);
}

void MotelWorkerSpawner::OnWorkerDismiss(WorkerType dismissed) {
    if (dismissed != type) return;
    MotelManager::Instance->Data().workersData.GetWorker(type).purchased = false;
    DestroyWorker();
}

void MotelWorkerSpawner::DestroyWorker() {
    if (spawnedWorker) spawnedWorker->Destroy();
    // Cleared so that a second call finds nothing to destroy.
    spawnedWorker = nullptr;
}

}  // namespace Hollwick::Motel
