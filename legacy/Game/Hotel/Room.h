#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Hollwick::Motel {

class Guest;
class MotelTrash;

/// A room with its walk before the door, where guests sit, and leave things behind. Its trigger knows when the player
/// is there.
class Room : public Engine::Component, public Engine::IContactListener {
public:
    inline static Engine::StaticEvent<int> OnPlayerEnterRoom;  // with its number
    inline static Engine::StaticEvent<> OnPlayerExitRoom, OnMotelDirtyValueChanged;

    int roomNo = 0;
    int maxTrashCount = 12;  // a fully dirty room
    std::vector<Engine::Ref<const Engine::Template>> trashPrefabs;
    std::vector<Engine::Ref<Engine::SceneObject>> trashSpawnList, customer_idle_Points;

    /// What a night costs. Nobody asks about the dirt before he pays.
    static int CalculateDailyOriceOfTheRoom(float dirtyValue);

    void CheckIn(int customerID, Engine::Vec3 from);
    void UpdateDirtyInMorning();
    /// The guest leaves.
    void OnShopsOpen();
    /// Brings back who was here, and what lay about.
    void OnGameLoaded();
    void RemoveTrash(MotelTrash& trash);

    void OnTriggerEnter(Engine::Collider& other) override;
    void OnTriggerExit(Engine::Collider& other) override;

private:
    void UpdateDirtyValue(float addValue);
    void GenerateTrash();

    Engine::Ref<Guest> currentCustomer;
    std::vector<Engine::Ref<MotelTrash>> spawnedTrashes;
};

}  // namespace Hollwick::Motel
