#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Sequence.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {

class CustomerShop;

/// Sends customers into the open store, more from day to day, and gives each a shopping list.
class CustomerSpawnerShop : public Engine::Component {
public:
    /// Customers appear and leave at these points. The first five are for the morning.
    std::vector<Engine::Ref<Engine::SceneObject>> spawnPoints;
    std::vector<Engine::Ref<const Engine::Template>> customerPrefabs;
    /// Running billboards: each shortens the wait for the next customer.
    int AdsCount = 0;

    const std::vector<Engine::Ref<CustomerShop>>& SpawnedCustomerList() const { return spawnedCustomerList; }
    /// Adds a customer from a saved game.
    void Welcome(CustomerShop& customer);
    /// The last point on the side of that exit.
    Engine::SceneObject& EndOfStreet(const Engine::SceneObject& exit) const;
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
    using Products = std::vector<const Product*>;  // the pointers are valid for one shopping list only
    struct Offer {
        Products listOfProductsOnShelf, listOfProductsNotOnShelf;
        Products listOfProductsNotOnMannequins;  // despite its name, the products on mannequins
    };

    void SetCustomerSpawnTimer();
    void OnNextDayStarting();
    Engine::SceneObject* GetSpawnPoint();
    const Engine::Template* GetCustomerPrefab();
    int GetCustomerBuyProductCount() const;
    static Offer FindOffer();
    /// None if there is nothing to choose from.
    static const Product* SelectRandomProduct(const Offer& offer);
    Engine::Sequence DestroySpawnedCustomers();

    std::vector<Engine::Ref<CustomerShop>> spawnedCustomerList;
    std::size_t customerIndex = 0;
    std::size_t spawnPointIndex = 0;
    float spawnTime = 2;
    float time = 0;               // since the last attempt
    float customerSpawnTime = 0;  // seconds between two customers today, without adverts
};

}  // namespace Velmora::Game
