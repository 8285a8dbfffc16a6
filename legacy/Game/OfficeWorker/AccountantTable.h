#pragma once

#include "framework/Interaction/Interactable.h"

namespace Hollwick {

struct OfficeWorker;

/// The desk at which an accountant is hired, and then sits.
class AccountantTable : public Trekmont::Interactable {
public:
    Engine::Ref<Engine::SceneObject> accountantSpawnPoint, accountantExitPoint;

    void OnInteract(Trekmont::ICharacter& character) override;

    void OnWake() override;
    void OnEnable() override;

private:
    /// Brings in who is hired, and sends away who isn't.
    void FollowBooks();
    void SpawnWorker(const OfficeWorker& hired);
    void WorkerGoToExit();

    Engine::Ref<Engine::SceneObject> spawnedWorker;
    int spawnedID = 0;
};

}  // namespace Hollwick
