/*
 * Keeps a fitting room on the shop's list while it stands in its place, opens and closes it, and
 * hangs garments on its hangers. Placing the room adds it to the list; starting to move it or
 * disabling it takes it off and forgets its customer. Opening and closing both go through Move,
 * which sets the interaction, the sound and the animation. A door's solid body follows separately,
 * since it may have to wait for the player.
 */
#include "store/Game/FittingRoom/FittingRoom.h"

#include <algorithm>
#include <utility>

#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "framework/Interaction/Interactable.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/FittingRoom/FittingRoomAsk.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/UI/StartNextDay/DailyReportEvents.h"

namespace Velmora::Game {

using Engine::Tween;

constexpr float DoorSwings = 0.5f;  // seconds

void FittingRoom::OnWake() {
    // Has to be found before OnEnable, which subscribes to its events.
    placeable = Owner().Get<Placeable>();
    interactable = Owner().Get<Trekmont::Interactable>();
    if (!door) door = Owner().Find("door");
}

void FittingRoom::OnEnable() {
    WhileEnabled(placeable->OnPlaced, this, &FittingRoom::AddFittingRoomsToList);
    WhileEnabled(placeable->OnPlaceMoveStart, this, &FittingRoom::RemoveFittingRoomFromList);
    WhileEnabled(UI::DailyReportEvents::OnDailyReportClose, this, &FittingRoom::OnDailyReportClose);
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &FittingRoom::UpdateHangerPointsCollidersOnLoad);
}

void FittingRoom::OnStart() {
    // A room that is still being positioned is added later, by OnPlaced.
    if (!placeable->BuildingMoveActive()) AddFittingRoomsToList();
}

void FittingRoom::OnDisable() { RemoveFittingRoomFromList(); }

void FittingRoom::AddFittingRoomsToList() {
    if (auto* shop = VelmoraController::Instance.Get()) shop->AddFittingRoom(*this);
    UpdateHangerPointsColliders(0.5f);
}

void FittingRoom::RemoveFittingRoomFromList() {
    HasCustomer = false;
    if (auto* shop = VelmoraController::Instance.Get()) shop->RemoveFittingRoom(*this);
}

void FittingRoom::UpdateHangerPointsColliders(float delay) {
    // The hangers are looked at when the delay is over, so garments added in the meantime count
    // too.
    After(delay, [this] {
        for (const auto& hanger : hangarProductsPoints) hanger->UpdateReach();
    });
}

void FittingRoom::OnDailyReportClose() {
    HasCustomer = false;
    Open();
}

void FittingRoom::Move(bool open) {
    if (interactable) interactable->SetInteractionEnabled(open);
    // The sound needs a real change: opening an open room, as may happen when the daily report
    // closes, is silent. isOpen must also be set before the door moves, because MoveDoor and
    // ShutDoor read it.
    if (std::exchange(isOpen, open) != open) moveSound.PlayAtPosition(Owner().Position());
    if (openType == OpenType::Door) open ? OpenDoor() : CloseDoor();
    else open ? OpenCurtain() : CloseCurtain();
}

void FittingRoom::MoveCurtain(float width) {
    Tween::Scale(*curtainSkinned, {width, 1, 1}, 0.2f).SetEase(Engine::Ease::Linear);
}

void FittingRoom::MoveDoor(float angle) {
    Tween::RotateLocal(*door, Engine::FromEuler({0, angle, 0}), DoorSwings).SetEase(Engine::Ease::SineInOut);
    if (!doorBody) return;
    // An opening door stops being solid at once; a closing one becomes solid only at the end of
    // ShutDoor.
    if (isOpen) doorBody->SetActive(false);
    else StartSequence(ShutDoor());
}

Engine::Sequence FittingRoom::ShutDoor() {
    co_await Engine::Seconds(DoorSwings);
    // Reopening ends the wait as well. That is why the next line reads isOpen again instead of
    // just switching the body on.
    co_await Engine::Until([this] { return isOpen || !IsPlayerWithin(); });
    doorBody->SetActive(!isOpen);
}

bool FittingRoom::IsPlayerWithin() const {
    // Half sizes: the box is 1.2 wide, 1.8 high and 1.24 deep, reaches from 0.1 to 1.9 above the
    // room's origin, and turns with the room.
    constexpr Engine::Vec3 Middle{0, 1, 0}, Half{0.6f, 0.9f, 0.62f};
    return !Engine::Physics::OverlapBox(Owner().PointToWorld(Middle), Half, Owner().Rotation(),
                                        Engine::MaskOf(Engine::Layers::Player))
                .empty();
}

void FittingRoom::AddDressFittingRoom(const Engine::Template& garment) {
    auto& object = garment.Make(Owner().Position());
    // A garment that finds no hanger, or an object without ProductsInfo, is removed again instead
    // of being left in the room.
    if (!TryAddProductToHangar(object.Get<ProductsInfo>())) object.Destroy();
}

bool FittingRoom::TryAddProductToHangar(ProductsInfo* product) {
    const auto free = std::ranges::find_if(hangarProductsPoints, [](const auto& h) { return !h->HangarIsFull(); });
    if (!product || free == hangarProductsPoints.end()) return false;
    using enum ProductsLocation;
    if (!product->IsWornOn(UpperBody) && !product->IsWornOn(LowerBody) && !product->IsWornOn(FullBody)) return false;
    (*free)->OnAddedProduct(*product);
    return true;
}

}  // namespace Velmora::Game
