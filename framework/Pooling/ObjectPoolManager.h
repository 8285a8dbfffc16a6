#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "engine/core/Ref.h"
#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Trekmont {

/// Furniture and its boxes come and go all day, so they wait here instead of being destroyed. What waits is switched
/// off and isn't saved.
class ObjectPoolManager : public Engine::Component {
public:
    inline static Engine::Ref<ObjectPoolManager> Instance;

    /// The one that has waited longest, still switched off: place it, then activate it. When fewer than `minCount` are
    /// waiting, `spawnCount` are added.
    Engine::SceneObject& GetItem(const Engine::Template& source, int minCount, int spawnCount, bool registerSaveable);
    /// Destroys what came from no pool.
    void SendPool(Engine::SceneObject& item);
    void CreatePool(const Engine::Template& source, int spawnCount);
    void SpawnObjects(const std::string& id, int spawnCount, const Engine::Template& source);

    void OnWake() override;

private:
    struct ObjectPoolData {
        std::vector<Engine::Ref<Engine::SceneObject>> poolList;  // what waits, the longest first
    };
    std::unordered_map<std::string, ObjectPoolData> pools;  // by the template's instance id
};

}  // namespace Trekmont
