/*
 * Runs deliveries as a cycle: orders collect in a list, a call sends a truck along the arrival
 * points, its load is put down after a short wait, and it drives off. An order leaves the list
 * only when its unit was put down. Once the truck is gone, a sequence waits for room and calls the
 * next one for the rest. The truckComing flag is set from dispatch until the load is down and
 * keeps a second truck from starting meanwhile.
 */
#include "store/Game/Cargo/TruckManager.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "store/Game/Cargo/Truck.h"
#include "store/Game/Cargo/TruckItemSpawner.h"
#include "store/Game/Cargo/TruckOrdersHolder.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Furnitures/BaseFurnitureScriptableObject.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"

namespace Velmora::Game::Cargo {

using Engine::Tween;

TruckManager::TruckManager() : truckOrdersHolder(std::make_shared<TruckOrdersHolder>()) {}

void TruckManager::OnWake() { Initialise(); }

void TruckManager::Initialise() {
    if (!instance) instance = this;
    // Both OnWake and LoadMembers come through here, and a second pass must not append the points
    // again. The positions are copied once, so moving a marker later changes nothing.
    if (!movePoints.empty()) return;
    for (const auto& marker : truckMovePoints) movePoints.push_back(marker->Position());
    for (const auto& marker : truckExitPoints) exitPoints.push_back(marker->Position());
}

void TruckManager::AddNewOrder(const std::string& specialId, bool isFurniture, bool isProduct) {
    if (instance) instance->truckOrdersHolder->ordersList.emplace_back(specialId, isFurniture, isProduct);
}

void TruckManager::CallTruck() {
    if (instance && !instance->truckComing) instance->Dispatch();
}

Truck& TruckManager::GetTruck() const {
    // An inactive truck counts as free. If all are out, the first one is called back in the middle
    // of its drive, so at least one truck must be set up.
    const auto free = std::ranges::find_if(trucks, [](const auto& truck) { return !truck->Owner().ActiveSelf(); });
    return free == trucks.end() ? *trucks.front() : **free;
}

void TruckManager::Dispatch() {
    constexpr float Arrival = 2.5f;
    truckComing = true;
    auto& truck = GetTruck();
    auto& object = truck.Owner();
    Tween::KillAll(object);  // it may still be driving away
    truck.MoveStart();
    // Leave switches this collider off, so a truck on its second trip needs it back.
    if (auto* body = object.Get<Engine::BoxCollider>()) body->SetEnabled(true);
    object.SetPosition(movePoints.front());
    object.SetActive(true);
    // The truck already stands at the first point during the delay. With a delay of 10, the drive
    // ends 12.5 after this call.
    Tween::Path(object, movePoints, Arrival).SetDelay(SetTruckComeDelay).OnComplete([this, &truck] {
        truck.MoveStop();
        truck.arrived.PlayAtPosition(truck.Owner().Position());
        StartSequence(Unload(truck));
    });
}

Engine::Sequence TruckManager::Unload(Engine::Ref<Truck> truck) {
    constexpr float OpeningDoors = 0.5f;
    co_await Engine::Seconds(OpeningDoors);
    SpawnItems();
    // Cleared before the truck leaves, so an order placed from now on can call another one while
    // this is still driving away.
    truckComing = false;
    Leave(*truck);
}

void TruckManager::SpawnItems() {
    const auto& catalogue = *ContainerManager::Instance;
    // The predicate does the work: it puts the unit down, and its result decides whether the order
    // is erased. It runs once for each order. With five orders and room for three, three are
    // erased and two stay in order of purchase.
    const auto delivered = std::erase_if(truckOrdersHolder->ordersList, [&](const TruckOrderItemData& order) {
        if (!order.isProduct) {
            const auto* piece = catalogue.baseFurnituresScriptableObjects->GetFurnitureDataById(order.specialId);
            return PC::TruckItemSpawner::SpawnItem(nullptr, piece);
        }
        const auto* product = catalogue.baseProductsScriptableObjects->GetProductDataBySpecialId(order.specialId);
        return PC::TruckItemSpawner::SpawnItem(product, nullptr);
    });
    if (delivered > 0) OnDelivered();
}

void TruckManager::Leave(Truck& truck) {
    constexpr float ClosingDoors = 2.1f, OffTheKerb = 2, Departure = 10, LookAhead = 0.005f;
    auto& object = truck.Owner();
    // The wheels start 2.1 s after unloading, and the collider goes off another 2 s later, at 4.1
    // s. These timers belong to the truck object, the same one Dispatch passes to KillAll before a
    // new drive.
    Tween::After(object, ClosingDoors, [this, &truck, &object] {
        Tween::After(object, OffTheKerb, [&object] {
            if (auto* body = object.Get<Engine::BoxCollider>()) body->SetEnabled(false);
        }).Unscaled();
        truck.MoveStart();
        Tween::Path(object, exitPoints, Departure, LookAhead).OnComplete([this, &truck] {
            truck.MoveStop();
            OnTruckExit(truck);
        });
    }).Unscaled();
}

void TruckManager::OnTruckExit(Truck& truck) {
    // GetTruck recognises a free truck by this.
    truck.Owner().SetActive(false);
    StartSequence(ComeAgain());
}

/// Brings what found no room.
Engine::Sequence TruckManager::ComeAgain() {
    const auto isWaited = [this] { return !truckOrdersHolder->ordersList.empty(); };
    // Sent once before the waiting starts; inside the loop it would be repeated every second.
    if (isWaited() && !PC::TruckItemSpawner::HasRoom()) OnPavementFull();
    while (isWaited() && !PC::TruckItemSpawner::HasRoom()) co_await Engine::Seconds(1);
    // Asked again because another truck may have taken the orders during the wait. If one is on
    // its way right now, CallTruck does nothing.
    if (isWaited()) CallTruck();
}

Engine::ValueList TruckManager::SaveMembers() { return {std::static_pointer_cast<Engine::Record>(truckOrdersHolder)}; }

void TruckManager::LoadMembers(const Engine::ValueList& members) {
    if (auto orders = members.at(0).AsRecord<TruckOrdersHolder>()) truckOrdersHolder = std::move(orders);
    // Loading may come before OnWake, and CallTruck below needs both the instance and the move
    // points.
    Initialise();
    if (truckOrdersHolder->ordersList.empty()) return;
    CountPendingGoods();
    CallTruck();
}

/// Ordered products count as stock once they are paid for, and the count itself isn't saved.
void TruckManager::CountPendingGoods() const {
    const auto& products = *ContainerManager::Instance->baseProductsScriptableObjects;
    for (const auto& order : truckOrdersHolder->ordersList) {
        if (!order.isProduct) continue;
        // Each order stands for one pack, so two orders of a product with packs of 6 add 12 to its
        // stock count.
        const int pack = products.GetProductDataBySpecialId(order.specialId)->GetMarketBuyCount();
        VelmoraController::Instance->productsStockCountListHolders.AddStockCount(order.specialId, pack);
    }
}

}  // namespace Velmora::Game::Cargo
