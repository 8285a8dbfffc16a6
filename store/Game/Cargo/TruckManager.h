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

/// Brings what was bought. A truck drives up, puts its load down, and leaves. What finds no room waits for the next
/// one, so nothing that is paid for gets lost.
class TruckManager : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    inline static Engine::Ref<TruckManager> instance;
    /// At least a part of what was ordered stands on the pavement now.
    inline static Engine::StaticEvent<> OnDelivered;
    /// The rest comes once there is room.
    inline static Engine::StaticEvent<> OnPavementFull;
    inline static Engine::Static<float> SetTruckComeDelay{0};

    std::vector<Engine::Ref<Truck>> trucks;
    // Markers of the way; the first one is where the truck appears.
    std::vector<Engine::Ref<Engine::SceneObject>> truckMovePoints, truckExitPoints;

    TruckManager();

    /// One unit. Call the truck when the whole order is in.
    static void AddNewOrder(const std::string& specialId, bool isFurniture, bool isProduct);
    /// A truck that is on its way already takes everything.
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

    std::shared_ptr<TruckOrdersHolder> truckOrdersHolder;  // never none
    bool truckComing = false;                              // until its load is down
    Points movePoints, exitPoints;
};

}  // namespace Velmora::Game::Cargo
