#pragma once

#include "engine/scene/Component.h"
#include "legacy/Game/Hotel/MotelData.h"

namespace Engine {
class Template;
}

namespace Hollwick::Motel {

/// Brings new employees to their posts, and removes dismissed ones.
class MotelWorkerSpawner : public Engine::Component {
public:
    WorkerType type{};
    Engine::Ref<const Engine::Template> workerPrefab;  // with an IWorker
    Engine::Ref<Engine::SceneObject> workerSpawnPoint, idlePoint;

    void OnEnable() override;

private:
    void OnGameLoad();
    /// Puts them at their posts at once.
    void SpawnWorkerOnGameLoad();
    void OnWorkerHire(WorkerType hired);
    void OnWorkerDismiss(WorkerType dismissed);
    void DestroyWorker();

    Engine::Ref<Engine::SceneObject> spawnedWorker;
};

}  // namespace Hollwick::Motel
