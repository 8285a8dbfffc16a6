#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Sequence.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {

class CustomerShop;

/// Brings customers into the open store, more of them from day to day, and tells each what to look for.
class CustomerSpawnerShop : public Engine::Component {
public:
    /// Customers appear at these points, and leave there. The first five serve the morning.
    std::vector<Engine::Ref<Engine::SceneObject>> spawnPoints;
    std::vector<Engine::Ref<const Engine::Template>> customerPrefabs;
    /// Billboards that are running: each shortens the wait for the next customer.
    int AdsCount = 0;

    const std::vector<Engine::Ref<CustomerShop>>& SpawnedCustomerList() const { return spawnedCustomerList; }
    /// Back from a saved game.
    void Welcome(CustomerShop& customer);
    /// He has left.
    void Forget(const CustomerShop& customer);

    bool TrySpawnNewCustomer();
    void SetCustomerBuyModelList(CustomerShop& customer);

    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    void OnFrame() override;

private:
    using Product = Data::Products::ProductData;
    using Products = std::vector<const Product*>;  // of the shelves and the catalogue: for one shopping list only
    struct Offer {
        Products listOfProductsOnShelf, listOfProductsNotOnShelf;
        Products listOfProductsNotOnMannequins;  // in spite of its name, what mannequins wear
    };

    void SetCustomerSpawnTimer();
    void OnNextDayStarting();
    Engine::SceneObject* GetSpawnPoint();
    const Engine::Template* GetCustomerPrefab();
    int GetCustomerBuyProductCount() const;
    static Offer FindOffer();
    /// None when there is nothing to wish for.
    static const Product* SelectRandomProduct(const Offer& offer);
    Engine::Sequence DestroySpawnedCustomers();

    std::vector<Engine::Ref<CustomerShop>> spawnedCustomerList;
    std::size_t customerIndex = 0;
    std::size_t spawnPointIndex = 0;
    float spawnTime = 2;
    float time = 0;               // since the last attempt
    float customerSpawnTime = 0;  // seconds between two customers today, without advertising
};

}  // namespace Velmora::Game
