#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// Drops what was bought before the store's door.
class FurnitureStore_ItemSpawnManager : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> purchasedItemSpawnPoint;

    void SpawnFurnitureItem(int itemID);

    void OnEnable() override;
};

}  // namespace Hollwick
