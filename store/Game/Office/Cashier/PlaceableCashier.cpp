/*
 * Keeps a register's entry in the shop and the usable length of its queue in step with where it
 * stands. It joins the shop when it starts or is placed, and leaves when it is picked up,
 * cancelled or disabled. The queue is measured anew after each placing or cancelling in the shop:
 * all markers are shown and made touchable, rays run from marker to marker, and the places from
 * the first obstacle on are closed.
 */
#include "store/Game/Office/Cashier/PlaceableCashier.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Buildable/BuildEvents.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Opener/Openable.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora::Game {

void PlaceableCashier::Setup() {
    Placeable::Setup();
    cashierBase = Owner().Get<CashierController>();
    openable = Owner().Get<Openable>();
    UpdateWalkablePointThenOtherObjectsPlace();
}

void PlaceableCashier::OnEnable() {
    // Other furniture can block or clear this queue too, so the register listens to the shared
    // events and not just to its own placing.
    WhileEnabled(BuildEvents::OnPlaced, this, &PlaceableCashier::UpdateWalkablePointThenOtherObjectsPlace);
    WhileEnabled(BuildEvents::OnPlaceableCancel, this, &PlaceableCashier::UpdateWalkablePointThenOtherObjectsPlace);
}

void PlaceableCashier::OnStart() {
    UpdateWalkablePointThenOtherObjectsPlace();  // the rest of the shop is in place now
    // A register that is still being carried joins later, in PlaceOperation.
    if (!BuildingMoveActive()) Join();
}

void PlaceableCashier::OnDisable() { LeaveShop(); }

void PlaceableCashier::Join() {
    if (VelmoraController::Instance) VelmoraController::Instance->AddCashier(*cashierBase);
    UpdateCashierID();
}

void PlaceableCashier::LeaveShop() {
    // cashierBase is unset until Setup has run, and OnDisable also comes through here.
    if (VelmoraController::Instance && cashierBase) VelmoraController::Instance->RemoveCashier(*cashierBase);
}

void PlaceableCashier::UpdateCashierID() {
    auto* profile = PlayerDatabase::Instance();
    // -1 means that it has no ID yet. A register that was moved joins again and keeps the one it
    // has.
    if (profile && cashierBase->CashierID() == -1) cashierBase->SetCashierID(profile->GenerateNextID());
}

void PlaceableCashier::StartMove(bool resetLastPosition) {
    Placeable::StartMove(resetLastPosition);
    // While it is carried, the queue is shown at full length; what is really free is measured when
    // it is placed.
    ShowMarkers();
    if (openable) openable->SetIsOpened(true);
    LeaveShop();
}

void PlaceableCashier::PlaceableCancel() {
    Placeable::PlaceableCancel();
    LeaveShop();
}

void PlaceableCashier::PlaceOperation() {
    Placeable::PlaceOperation();
    UpdateWalkablePointThenOtherObjectsPlace();
    Join();
}

void PlaceableCashier::OnGameLoad() {
    Placeable::OnGameLoad();
    ShowMarkers();
}

void PlaceableCashier::Resume(Trekmont::LoadStep step) {
    Placeable::Resume(step);
    if (step == Trekmont::LoadStep::Goods) UpdateWalkablePointThenOtherObjectsPlace();  // all furniture is in place now
}

// --- the queue ----------------------------------------------------------------------------------------------------

Engine::SceneObject& PlaceableCashier::Marker(std::size_t point) const {
    return cashierBase->customersPointHolder.customerPoints[point].pointTransform->Child(0);
}

void PlaceableCashier::UpdateWalkablePointThenOtherObjectsPlace() {
    ResetColliders();
    UpdateWalkablePoints();
}

void PlaceableCashier::ShowMarkers() {
    auto& points = cashierBase->customersPointHolder.customerPoints;
    for (std::size_t i = 0; i < points.size(); ++i) {
        points[i].pointWalkable = true;
        Marker(i).SetActive(true);
    }
}

void PlaceableCashier::ResetColliders() {
    // Markers hidden by an earlier measurement have to be back before the rays are cast, or a
    // place once closed could never open again.
    ShowMarkers();
    SetMarkersTouchable(true);
}

void PlaceableCashier::SetMarkersTouchable(bool value) {
    const auto points = cashierBase->customersPointHolder.customerPoints.size();
    for (std::size_t i = 0; i < points; ++i) Marker(i).Get<Engine::CapsuleCollider>()->SetEnabled(value);
}

void PlaceableCashier::UpdateWalkablePoints() {
    constexpr float Knee = 0.5f, Longest = 10;
    auto& points = cashierBase->customersPointHolder.customerPoints;
    // Looks from the previous marker towards this one at knee height. The first thing hit must be
    // the marker itself; anything else interrupts the queue, while hitting nothing within 10
    // doesn't.
    const auto isCutOff = [&](std::size_t i) {
        const auto& next = Marker(i);
        const Engine::Vec3 from = Marker(i - 1).Position();
        const auto way = Engine::Normalized(next.Position() - from);
        const auto hit = Engine::Physics::Raycast(from + Engine::Up * Knee, way, Longest, checkLayerMask);
        return hit && hit->object != &next;
    };
    // The first place is never tested and stays walkable. With 5 places and a shelf between 2 and
    // 3, end stops at 3, so 3 and 4 are closed, even if the way between those two is clear.
    std::size_t end = 1;
    while (end < points.size() && !isCutOff(end)) ++end;
    for (; end < points.size(); ++end) {
        points[end].pointWalkable = false;
        Marker(end).SetActive(false);
    }
    // The markers are touchable only while the rays are cast.
    SetMarkersTouchable(false);
}

}  // namespace Velmora::Game
