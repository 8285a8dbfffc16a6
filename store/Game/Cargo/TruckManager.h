#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "engine/core/Math.h"
#include "engine/core/Static.h"
#include "engine/scene/Component.h"
#include "engine/scene/Sequence.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Velmora::Game::Cargo {

class Truck;
class TruckOrdersHolder;

/// Delivers orders. A truck drives up, puts its load down, and leaves. What finds no room waits for the next truck, so
/// that nothing paid for gets lost.
class TruckManager : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    inline static Engine::Ref<TruckManager> instance;
    /// At least part of the order is on the pavement now.
    inline static Engine::StaticEvent<> OnDelivered;
    /// The rest comes once there is room.
    inline static Engine::StaticEvent<> OnPavementFull;
    inline static Engine::Static<float> SetTruckComeDelay{0};

    std::vector<Engine::Ref<Truck>> trucks;
    // Points along the way; the truck appears at the first one.
    std::vector<Engine::Ref<Engine::SceneObject>> truckMovePoints, truckExitPoints;

    TruckManager();

    /// Adds one unit. Call the truck once the whole order has been added.
    static void AddNewOrder(const std::string& specialId, bool isFurniture, bool isProduct);
    /// If a truck is already on its way, it takes the new order too.
    static void CallTruck();

    const TruckOrdersHolder& Orders() const { return *truckOrdersHolder; }
    bool TruckComing() const { return truckComing; }

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnWake() override;

private:
    using Points = std::vector<Engine::Vec3>;
    void Initialise();
    void Dispatch();
    Truck& GetTruck() const;
    Engine::Sequence Unload(Engine::Ref<Truck> truck);
    void SpawnItems();
    void Leave(Truck& truck);
    void OnTruckExit(Truck& truck);
    Engine::Sequence ComeAgain();
    void CountPendingGoods() const;

    std::shared_ptr<TruckOrdersHolder> truckOrdersHolder;  // never null
    bool truckComing = false;                              // until its load is down
    Points movePoints, exitPoints;
};

}  // namespace Velmora::Game::Cargo
