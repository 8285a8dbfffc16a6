#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "legacy/Game/People/CustomerSpawnerDatas.h"
#include "legacy/Utility/SingletonZumo.h"

namespace Engine {
class Template;
}

namespace Hollwick {

class PlayerHouses;

enum class HouseTransactionType { Rent, Buy, Sell, Comission };

/// Brings people to the houses that the player offers, the more the cheaper they are.
class CustomerSpawner : public SingletonZumo<CustomerSpawner> {
public:
    inline static Engine::Static<int> currentCustomerCount{0};
    /// With the number of the house.
    inline static Engine::StaticEvent<int> HouseWhenSoldToCustomer;

    Engine::Ref<Engine::SceneObject> spawnPointsParent, stopPointsParent;  // their children are the points
    std::vector<Engine::Ref<const Engine::Template>> customerPrefabs;
    std::vector<CustomerSpawnerDatas> customerSpawnDatas;
    bool stopSpawn = false;  // overnight

    /// What such a house is worth; `houseID` is its model's index. Dirt lowers the price.
    static float GetHousePrice(HouseTransactionType type, int houseID, float cleanStatus);

    void AddHouseToCustomerSpawnData(PlayerHouses& house);
    void RemoveFromCustomerSpawnData(int houseNo);
    /// One more customer is at that house, or one less.
    void AddCustomerCountToSpawnData(int houseNo, bool add);

    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
};

}  // namespace Hollwick
