#pragma once

#include <vector>

#include "engine/physics/Layers.h"
#include "engine/scene/Component.h"

namespace Engine {
class BoxCollider;
class Template;
}  // namespace Engine
namespace Velmora::Data::Furnitures {
struct FurnitureData;
}
namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Game::PC {

/// Puts the truck's load down where there is room.
class TruckItemSpawner : public Engine::Component {
public:
    inline static Engine::Ref<TruckItemSpawner> instance;

    Engine::Ref<const Engine::Template> furnitureCardboardPrefab, productCargoBoxPrefab;
    std::vector<Engine::Ref<Engine::BoxCollider>> spawnPoints;  // tried in this order
    Engine::LayerMask obstacleMask = 0;                         // what makes a place occupied

    /// One ordered unit, a pack or a piece of furniture. False when there is no room for it.
    static bool SpawnItem(const Data::Products::ProductData* product, const Data::Furnitures::FurnitureData* furniture);
    static bool HasRoom() { return instance && instance->FreePoint(); }
    bool HasItem(const Engine::BoxCollider& point) const;

    void OnWake() override;

private:
    const Engine::SceneObject* FreePoint() const;
    void PutDown(const Data::Products::ProductData& product, const Engine::SceneObject& point) const;
    /// Storage boxes aren't packed into cardboard boxes.
    void PutDown(const Data::Furnitures::FurnitureData& furniture, const Engine::SceneObject& point) const;
};

}  // namespace Velmora::Game::PC
