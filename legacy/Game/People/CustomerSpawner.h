#pragma once

#include <memory>
#include <vector>

#include "legacy/Game/People/CustomerSpawnerDatas.h"
#include "legacy/Utility/SingletonZumo.h"

namespace Engine {
class Template;
}

namespace Hollwick {

class PlayerHouses;

enum class HouseTransactionType;

/// Brings customers to the houses that the player offers.
class CustomerSpawner : public SingletonZumo<CustomerSpawner> {
public:
    /// A house was sold to a customer.
    inline static Engine::StaticEvent<int> HouseWhenSoldToCustomer;
    /// Of all customers in the town.
    inline static Engine::Static<int> currentCustomerCount{0};

    Engine::Ref<Engine::SceneObject> spawnPointsParent;    // its children are the places where people enter the town
    std::shared_ptr<PlayerHouses> selectedHouse;           // the next customer's destination
    std::vector<CustomerSpawnerDatas> customerSpawnDatas;  // one for each house on offer

    /// From the market.
    static float GetHousePrice(HouseTransactionType type, int houseID, float cleanStatus);

    void AddHouseToCustomerSpawnData(PlayerHouses& house);
    /// Rebuilds the list for all houses on offer.
    void LoadCustomerSpawnData();
    void RemoveFromCustomerSpawnData(int houseNo);
    void AddCustomerCountToSpawnData(int houseNo, bool add);
    /// Whether anybody would come for that house at its price.
    static bool HasCustomersFor(const PlayerHouses& house);

    /// Sends a customer for the selected house, unless it is far too expensive.
    void SpawnCustomers();
    /// Where people leave the town, the nearest first.
    std::vector<Engine::SceneObject*> WaysOut(Engine::Vec3 from) const;

    void OnWake() override;
    void OnFrame() override;

private:
    static bool IsFarTooExpensive(const PlayerHouses& house);
    /// Avoids look-alikes at the same house and former owners of the house. While there are others, also leaves out the
    /// player's tenants, and owners who are selling their own house today. Prefers people whose turn is still to come.
    void PreferNewFace();
    Engine::SceneObject& GetCustomerPrefab();
    /// Creates a free waiting place in front of the selected house.
    Engine::SceneObject& GetTarget() const;
    /// One of the two that are nearest to the selected house.
    const Engine::SceneObject& GetSpawnPoint() const;

    std::vector<Engine::Ref<const Engine::Template>> customerPrefabs;
    std::size_t spawnedCustomerIndex = 0;
};

}  // namespace Hollwick
