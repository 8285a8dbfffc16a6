/*
 * Assembles a small playable shop in code. Build comes first: it adds the settings, catalogue,
 * profile, clock and shop controller, which later helpers such as Open reach through static
 * Instance pointers. AddShelf, AddRegister and Fill then furnish the hall, and Open starts the
 * day. Registers serve themselves through QuickCashier, which looks at the counter frame by frame.
 * The front wall stands at z = 0, with the street on the negative side and the hall on the
 * positive.
 */
#pragma once

#include "content/data/Catalogue.h"
#include "content/people/Customers.h"
#include "engine/core/Random.h"
#include "engine/navigation/NavObstacle.h"
#include "engine/navigation/Navigation.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/ScriptableSaver.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/Customer/CustomerSpawnerShop.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Game/Products/ProductsInteractable.h"
#include "store/Game/Products/ProductsPacket.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"

/// A bare hall with a street in front of it, and what customers need: the minimum for a day of trade.
namespace Velmora::Game::ShopFloor {

using Engine::SceneObject;
using Engine::Vec3;
using Trekmont::WorldManagement::WorldManager;

// The floor runs from x = -10 to 10 and from z = -4 to 16. Ground, front and navigation follow
// these sizes, but the customers' points in Build are fixed numbers and don't.
inline constexpr float Width = 20, Depth = 16, Street = 4;

/// Takes the money two seconds after the goods are on the counter.
class QuickCashier : public Engine::Component {
public:
    void OnWake() override { cashier = Owner().Get<CashierController>(); }
    // The flag keeps one payment pending at a time; without it every frame of the wait would
    // schedule another. The time runs from the first frame that sees goods: seen at 5, paid at 7,
    // even if more arrive at 6.
    void OnFrame() override {
        if (waiting || cashier->ItemCountInCasiher() == 0) return;
        waiting = true;
        After(2, [this] {
            waiting = false;
            cashier->TakeMoneyFromCustomer();
        });
    }

private:
    Engine::Ref<CashierController> cashier;
    bool waiting = false;
};

class Ground : public Engine::Component {
public:
    // The bake comes first, so listeners of onGameLoaded find the navigation ready. Its box takes
    // in the street as well as the hall.
    void OnStart() override {
        Engine::Navigation::Bake({{-Width / 2, -1, -Street}, {Width / 2, 3, Depth}});
        Trekmont::LevelEvents::onGameLoaded();
    }
};

inline SceneObject& AddObstacle(SceneObject& object, Vec3 size) {
    auto& obstacle = object.Add<Engine::NavObstacle>();
    obstacle.size = size;
    // Raises the box by half its height so that it stands on the object's origin: a height of 3
    // gives a centre at 1.5.
    obstacle.centre = {0, size.y / 2, 0};
    return object;
}

/// Across the whole hall; the gap in the middle is the door.
inline void AddFront(Engine::Scene& scene) {
    // Each piece is (20 - 1.6) / 2 = 9.2 wide and centred 5.4 to its side, so it reaches from 0.8
    // to 10.
    constexpr float Door = 1.6f, Piece = (Width - Door) / 2;
    for (const float side : {-1.0f, 1.0f}) {
        auto& wall = scene.Add("wall");
        wall.SetPosition({side * (Door + Piece) / 2, 0, 0});
        AddObstacle(wall, {Piece, 3, 0.2f});
    }
}
/// Shut as long as its obstacle is enabled.
inline void AddDoor(Engine::Scene& scene) {
    AddObstacle(scene.Add("door"), {1.6f, 3, 0.2f}).Get<Engine::NavObstacle>()->SetEnabled(false);
}

inline PlaceableInteractInfo& AddShelf(Vec3 place, float yaw = 0) {
    static const Engine::Template shelf("test shelf", [](SceneObject& object) {
        AddObstacle(object, {1.2f, 1.8f, 0.4f});
        object.Add<PlaceableAreaController>().placeableAreaPropertyData.placeableType = PlaceableType::Shelf;
        auto& stand = object.AddChild("stand");
        // Clear of the obstacle, which reaches only 0.2 from the shelf's centre.
        stand.SetLocalPosition({0, 0, 0.75f});
        stand.SetLocalEuler({0, 180, 0});
        auto& slot = object.AddChild("slot").Add<PlaceableInteractInfo>();
        slot.itemTakePoints = {stand};
        for (int i = 0; i < 12; ++i) slot.Owner().AddChild("place");
    });
    return *shelf.Make(place, Engine::FromEuler({0, yaw, 0})).GetInChildren<PlaceableInteractInfo>();
}

inline CashierController& AddRegister(Vec3 place, int places = 4) {
    auto& object = Engine::Scenes::Add("register");
    object.SetPosition(place);
    AddObstacle(object, {1.2f, 1, 0.6f});
    auto& cashier = object.Add<CashierController>();
    for (int i = 0; i < places; ++i) {
        auto& point = object.AddChild("queue");
        // The queue runs sideways along x: four places lie at 0, 0.8, 1.6 and 2.4, all 0.6 in
        // front of the register's edge.
        point.SetLocalPosition({static_cast<float>(i) * 0.8f, 0, 0.9f});
        cashier.customersPointHolder.customerPoints.push_back({i, true, {}, point});
    }
    cashier.itemDropStartPoint = object.AddChild("counter");
    object.Add<QuickCashier>();
    VelmoraController::Instance->AddCashier(cashier);
    return cashier;
}

inline Data::Products::ProductScriptableObjects& Product(std::size_t index) {
    return *ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList.at(index);
}

inline ProductsInfo& MakeProduct(std::size_t index) {
    static const Engine::Template recipe("test product", [](SceneObject& object) {
        object.Add<Engine::Rigidbody>();
        object.Add<Engine::BoxCollider>().SetSize({0.3f, 0.05f, 0.3f});
        object.Add<ProductsInteractable>();
        object.AddChild("packet").Add<ProductsPacket>();
    });
    // The product data goes on the finished copy, not into the shared static recipe, since it
    // differs with the index.
    auto& product = recipe.Make().Add<ProductsInfo>();
    product.productScriptableObjects = Product(index);
    return product;
}

inline void Fill(PlaceableInteractInfo& slot, std::size_t product, int count) {
    for (int i = 0; i < count; ++i) slot.Put(MakeProduct(product));
}

inline void Build(Engine::Scene& scene) {
    AddGameSettings(scene);
    AddCatalogue(scene);
    BeginProfile(*scene.Add("profile").Add<ScriptableSaver>().playerDatabase);
    scene.Add("clock").Add<WorldManager>();
    scene.Add("shop").Add<VelmoraController>();
    auto& ground = scene.Add("ground");
    ground.SetLayer(Engine::Layers::Ground);
    // Half the thickness of 1 puts the top of the ground at y = 0; the centre at z = 6 makes it
    // cover -4 to 16.
    ground.SetPosition({0, -0.5f, (Depth - Street) / 2});
    ground.Add<Engine::BoxCollider>().SetSize({Width, 1, Depth + Street});
    ground.Add<Ground>();
    AddFront(scene);
    AddDoor(scene);
    AddCustomers(scene, {{-6, 0, -3}, {-3.5f, 0, -3}, {-1, 0, -3}, {1.5f, 0, -3}, {4, 0, -3}, {6.5f, 0, -3}});
}

inline void Open() {
    // Set before the day starts, so that whatever StarDay sets off already finds the shop open.
    VelmoraController::Instance->marketOpenStatus = MarketOpenStatus::Open;
    WorldManager::Instance->StarDay();
}

inline CustomerSpawnerShop& Spawner() { return *VelmoraController::Instance->customerShopSpawner; }

}  // namespace Velmora::Game::ShopFloor
