#pragma once

#include "framework/Interaction/Interactable.h"

namespace Hollwick {

struct OfficeWorker;

/// The desk where an accountant is hired, and where he then works.
class AccountantTable : public Trekmont::Interactable {
public:
    Engine::Ref<Engine::SceneObject> accountantSpawnPoint, accountantExitPoint;

    void OnInteract(Trekmont::ICharacter& character) override;

    void OnWake() override;
    void OnEnable() override;

private:
    /// Brings in a newly hired accountant, and sends away a dismissed one.
    void FollowBooks();
    void SpawnWorker(const OfficeWorker& hired);
    void WorkerGoToExit();

    Engine::Ref<Engine::SceneObject> spawnedWorker;
    int spawnedID = 0;
};

}  // namespace Hollwick
