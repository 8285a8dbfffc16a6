#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Template;
}
namespace Trekmont {
class Door;
}

namespace Hollwick::Motel {

class Customer;
class MotelTrash;
class MotelTrashSpawnPoint;

/// A room where guests stay until the next morning, and leave things behind.
class Room : public Engine::Component {
public:
    inline static Engine::StaticEvent<int> OnPlayerEnterRoom;  // with its number
    inline static Engine::StaticEvent<> OnPlayerExitRoom, OnMotelDirtyValueChanged;

    int roomNo = 0;
    int maxTrashCount = 12;  // a fully dirty room
    std::vector<Engine::Ref<const Engine::Template>> trashPrefabs;
    std::vector<Engine::Ref<MotelTrashSpawnPoint>> trashSpawnList;
    // Where a guest stands about; where he walks to sit or lie down, and where he then does so.
    std::vector<Engine::Ref<Engine::SceneObject>> customer_idle_Points;
    Engine::Ref<Engine::SceneObject> customerMoveSitPoint, customerSitDownPoint;
    Engine::Ref<Engine::SceneObject> customerMoveBedPoint, customerSleepPoint;
    Engine::Ref<Trekmont::Door> door;
    Engine::Ref<Engine::SceneObject> guestsLight;  // his window, when it is dark

    /// What a night costs. Nobody asks about the dirt before he pays.
    static int CalculateDailyOriceOfTheRoom(float dirtyValue);

    /// None while the room is free.
    Customer* CurrentCustomer() const { return currentCustomer.Get(); }
    void CheckIn(int customerID, Engine::Vec3 from);
    void UpdateDirtyInMorning();
    void UpdateDirtyValue(float addValue);
    void GenerateTrash();
    void RemoveTrash(MotelTrash& trash, MotelTrashSpawnPoint& point);
    /// The guest leaves.
    void OnShopsOpen();
    /// Brings back who was here, and what lay about.
    void OnGameLoaded();

private:
    /// Of rubbish, that so much dirt is.
    float Pieces(float dirt) const;
    /// The first one, when something lies on each.
    MotelTrashSpawnPoint& GetTrashSpawnPoint() const;

    Engine::Ref<Customer> currentCustomer;
    std::vector<Engine::Ref<MotelTrash>> spawnedTrashes;
};

}  // namespace Hollwick::Motel
