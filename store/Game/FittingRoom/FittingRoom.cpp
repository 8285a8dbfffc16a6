#include "store/Game/FittingRoom/FittingRoom.h"

#include <algorithm>
#include <utility>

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

void FittingRoom::OnWake() {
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
    if (!placeable->BuildingMoveActive()) AddFittingRoomsToList();
}

void FittingRoom::OnDisable() { RemoveFittingRoomFromList(); }

void FittingRoom::AddFittingRoomsToList() {
    if (auto* shop = VelmoraController::Instance.Get()) shop->AddFittingRoom(*this);
    UpdateHangerPointsColliders(0.5f);
}

void FittingRoom::RemoveFittingRoomFromList() {
    if (auto* shop = VelmoraController::Instance.Get()) shop->RemoveFittingRoom(*this);
}

void FittingRoom::UpdateHangerPointsColliders(float delay) {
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
    if (std::exchange(isOpen, open) != open) moveSound.PlayAtPosition(Owner().Position());
    if (openType == OpenType::Door) open ? OpenDoor() : CloseDoor();
    else open ? OpenCurtain() : CloseCurtain();
}

void FittingRoom::MoveCurtain(float width) {
    Tween::Scale(*curtainSkinned, {width, 1, 1}, 0.2f).SetEase(Engine::Ease::Linear);
}

void FittingRoom::MoveDoor(float angle) {
    Tween::RotateLocal(*door, Engine::FromEuler({0, angle, 0}), 0.5f).SetEase(Engine::Ease::SineInOut);
}

void FittingRoom::AddDressFittingRoom(const Engine::Template& garment) {
    auto& object = garment.Make(Owner().Position());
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
