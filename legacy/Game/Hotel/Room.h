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
    int maxTrashCount = 12;  // what a fully dirty room holds
    std::vector<Engine::Ref<const Engine::Template>> trashPrefabs;
    std::vector<Engine::Ref<MotelTrashSpawnPoint>> trashSpawnList;
    // Where a guest stands about, where he walks to sit or lie down, and where he then sits or lies. A room may have no
    // bed or no seat; without idle points he stands about in front of the seat.
    std::vector<Engine::Ref<Engine::SceneObject>> customer_idle_Points;
    Engine::Ref<Engine::SceneObject> customerMoveSitPoint, customerSitDownPoint;
    Engine::Ref<Engine::SceneObject> customerMoveBedPoint, customerSleepPoint;
    Engine::Ref<Trekmont::Door> door;
    Engine::Ref<Engine::SceneObject> guestsLight;  // lights his window after dark; may be none

    /// The price of a night. It rises with the dirt, which guests see only after paying.
    static int CalculateDailyOriceOfTheRoom(float dirtyValue);

    /// None while the room is free.
    Customer* CurrentCustomer() const { return currentCustomer.Get(); }
    void CheckIn(int customerID, Engine::Vec3 from);
    void UpdateDirtyInMorning();
    void UpdateDirtyValue(float addValue);
    void GenerateTrash();
    void RemoveTrash(MotelTrash& trash, MotelTrashSpawnPoint& point);
    void Clean();
    /// Sends the guest away.
    void OnShopsOpen();
    /// Restores the guest and the rubbish.
    void OnGameLoaded();

    void OnWake() override;

private:
    /// How many pieces of rubbish that much dirt is.
    float Pieces(float dirt) const;
    /// A free one, or the first one if none is free.
    MotelTrashSpawnPoint& GetTrashSpawnPoint() const;

    Engine::Ref<Customer> currentCustomer;
    std::vector<Engine::Ref<MotelTrash>> spawnedTrashes;
};

}  // namespace Hollwick::Motel
