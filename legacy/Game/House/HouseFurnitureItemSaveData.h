#pragma once

#include <utility>

#include "engine/core/Math.h"
#include "engine/core/Ref.h"
#include "engine/storage/Record.h"

namespace Engine {
class SceneObject;
}

namespace Hollwick {

/// A piece of furniture and its place in a house.
class HouseFurnitureItemSaveData : public Engine::Record {
public:
    HouseFurnitureItemSaveData() = default;
    HouseFurnitureItemSaveData(int prefabID, Engine::Vec3 worldPosition, Engine::Vec3 eulerAngles, int SaveID,
                               Engine::Ref<Engine::SceneObject> currentGameobject, int connedtedFurnitureItemSaveID)
        : prefabID(prefabID),
          worldPosition(worldPosition),
          eulerAngles(eulerAngles),
          SaveID(SaveID),
          currentGameobject(std::move(currentGameobject)),
          connedtedFurnitureItemSaveID(connedtedFurnitureItemSaveID) {}

    int prefabID = 0;  // id in the catalogue of furniture
    Engine::Vec3 worldPosition{0};
    Engine::Vec3 eulerAngles{0};
    int SaveID = 0;  // within its house, from 1 on
    Engine::Ref<Engine::SceneObject> currentGameobject;
    int connedtedFurnitureItemsCount = 0;  // how many pieces stand on it
    int connedtedFurnitureItemSaveID = 0;  // SaveID of the piece it stands on; 0 is the floor

    void Visit(Engine::Fields& fields) override {
        fields("prefabID", prefabID)("worldPosition", worldPosition)("eulerAngles", eulerAngles)("SaveID", SaveID);
        fields("connedtedFurnitureItemsCount", connedtedFurnitureItemsCount);
        fields("connedtedFurnitureItemSaveID", connedtedFurnitureItemSaveID);
    }
};

}  // namespace Hollwick
