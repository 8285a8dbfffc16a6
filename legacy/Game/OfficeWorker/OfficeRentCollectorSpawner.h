#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Hollwick {

class RentCollector;

/// Brings the hired collectors to the office; each stays until the player has talked to him that day.
class OfficeRentCollectorSpawner : public Engine::Component {
public:
    inline static Engine::Ref<OfficeRentCollectorSpawner> Instance;

    std::vector<Engine::Ref<Engine::SceneObject>> rentColectorSpawnPoint;
    Engine::Ref<Engine::SceneObject> rentCollectorExitPoint;
    std::vector<Engine::Ref<const Engine::Template>> rentCollectorPrefabs;

    /// A collector keeps his face even if others are dismissed.
    const Engine::Template& GetPrefab(int ID) const;

    void OnWake() override { Instance = this; }
    void OnEnable() override;
    void OnStart() override { StartSequence(KeepSigns()); }

private:
    void SetupCollectors();
    /// Updates their signs: a tenant may pay at his door meanwhile, or another collector may bring the money.
    Engine::Sequence KeepSigns();

    std::vector<Engine::Ref<RentCollector>> spawnedRentCollectorsList;
};

}  // namespace Hollwick
