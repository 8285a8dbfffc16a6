#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Hollwick {

class RentCollector;

/// Brings the hired collectors to the office, each until he was heard that day.
class OfficeRentCollectorSpawner : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::SceneObject>> rentColectorSpawnPoint;
    Engine::Ref<Engine::SceneObject> rentCollectorExitPoint;
    std::vector<Engine::Ref<const Engine::Template>> rentCollectorPrefabs;

    void OnEnable() override;

private:
    void SetupCollectors();

    std::vector<Engine::Ref<RentCollector>> spawnedRentCollectorsList;
};

}  // namespace Hollwick
