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
    inline static Engine::Ref<OfficeRentCollectorSpawner> Instance;

    std::vector<Engine::Ref<Engine::SceneObject>> rentColectorSpawnPoint;
    Engine::Ref<Engine::SceneObject> rentCollectorExitPoint;
    std::vector<Engine::Ref<const Engine::Template>> rentCollectorPrefabs;

    /// Everybody keeps his face, whoever of his colleagues is dismissed.
    const Engine::Template& GetPrefab(int ID) const;

    void OnWake() override { Instance = this; }
    void OnEnable() override;
    void OnStart() override { StartSequence(KeepSigns()); }

private:
    void SetupCollectors();
    /// A tenant may pay at his door meanwhile, or a colleague bring the money.
    Engine::Sequence KeepSigns();

    std::vector<Engine::Ref<RentCollector>> spawnedRentCollectorsList;
};

}  // namespace Hollwick
