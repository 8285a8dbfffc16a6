#pragma once

#include <vector>

#include "engine/navigation/Navigation.h"
#include "engine/scene/Component.h"

namespace Hollwick::Motel {

/// Sends guests while there is somebody to receive them. Adverts bring more, and faster.
class CustomerSpawner : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::SceneObject>> spawnPoints;
    Engine::Ref<Engine::SceneObject> exitPoint;
    float spawnTime = 45;

    void OnFrame() override;

private:
    float GetRandomSpawnTime() const;
    bool CanSpawnNewCustomer() const;
    bool TrySpawnNewCustomer();
    /// Out of sight, with a way to the target. None if there is no such place.
    const Engine::SceneObject* GetSpawnPoint(const Engine::SceneObject& moveTarget);
    void WaitFor(float seconds);

    float time = 0;
    Engine::NavPath path;
};

}  // namespace Hollwick::Motel
