#pragma once

#include <optional>

#include "engine/physics/Layers.h"
#include "engine/scene/Component.h"

namespace Hollwick {

struct HouseFurniture;

/// Drops purchases beside the store that sold them.
class FurnitureStore_ItemSpawnManager : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> purchasedItemSpawnPoint;
    Engine::Vec2 around{1.5f};  // how far from its place they may fall, along x and z

    void SpawnFurnitureItem(int itemID);

    void OnEnable() override;

protected:
    virtual bool IsSoldHere(const HouseFurniture& furniture) const;

private:
    Engine::Vec3 FreePlace(const Engine::SceneObject& piece) const;
    std::optional<Engine::Vec3> FindPlace(const Engine::SceneObject& piece, Engine::LayerMask solid) const;
};

}  // namespace Hollwick
