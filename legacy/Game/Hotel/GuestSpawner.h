#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Hollwick::Motel {

class Guest;

/// Lets guests come as long as somebody receives them. Adverts bring more, and faster.
class GuestSpawner : public Engine::Component {
public:
    inline static Engine::Ref<GuestSpawner> Instance;

    std::vector<Engine::Ref<const Engine::Template>> customersSettings;  // by the guests' ID
    std::vector<Engine::Ref<Engine::SceneObject>> spawnPoints;
    Engine::Ref<Engine::SceneObject> exitPoint;
    float spawnTime = 45;

    /// An unknown ID is the first kind.
    Guest* Make(int customerID, Engine::Vec3 place) const;

    void OnWake() override { Instance = this; }
    void OnFrame() override;

private:
    float GetRandomSpawnTime() const;
    bool CanSpawnNewCustomer() const;
    bool TrySpawnNewCustomer();
    void WaitFor(float seconds);

    float time = 0;
};

}  // namespace Hollwick::Motel
