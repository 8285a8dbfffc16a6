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

/// Brings people to the houses that the player offers.
class CustomerSpawner : public SingletonZumo<CustomerSpawner> {
public:
    /// A house went to a customer.
    inline static Engine::StaticEvent<int> HouseWhenSoldToCustomer;
    /// Of all customers in the town.
    inline static Engine::Static<int> currentCustomerCount{0};

    Engine::Ref<Engine::SceneObject> spawnPointsParent;    // its children are the ways into the town
    std::shared_ptr<PlayerHouses> selectedHouse;           // that the next customer comes for
    std::vector<CustomerSpawnerDatas> customerSpawnDatas;  // one for each house on offer

    /// As the market has it.
    static float GetHousePrice(HouseTransactionType type, int houseID, float cleanStatus);

    void AddHouseToCustomerSpawnData(PlayerHouses& house);
    /// Anew for every house on offer.
    void LoadCustomerSpawnData();
    void RemoveFromCustomerSpawnData(int houseNo);
    void AddCustomerCountToSpawnData(int houseNo, bool add);
    /// Whether anybody comes for a house on offer, at its price.
    bool HasCustomersFor(const PlayerHouses& house) const;

    /// One comes for the selected house, unless it is far too dear.
    void SpawnCustomers();
    /// Where people leave the town, from the nearest on.
    std::vector<Engine::SceneObject*> WaysOut(Engine::Vec3 from) const;

    void OnWake() override;
    void OnFrame() override;

private:
    static bool IsFarTooDear(const PlayerHouses& house);
    /// Nobody meets his double before the house, nor comes for the one that he had himself. If possible it is somebody
    /// whose turn is still to come.
    void PreferNewFace();
    Engine::SceneObject& GetCustomerPrefab();
    /// Marks where he waits: before the selected house, and not where somebody else does.
    Engine::SceneObject& GetTarget() const;
    /// One of the two that are nearest to the selected house.
    const Engine::SceneObject& GetSpawnPoint() const;

    std::vector<Engine::Ref<const Engine::Template>> customerPrefabs;
    std::size_t spawnedCustomerIndex = 0;
};

}  // namespace Hollwick
