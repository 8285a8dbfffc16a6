/*
 * Holds at most one carried thing and turns button presses into actions on it. Every press passes
 * AcceptInput, which checks for a pause, a short lockout and the thing's own ability. Throwing,
 * placing, selling and plain stopping all end in LetGo, which empties the hands in a fixed order.
 * The input focus is taken on pick-up and replaced by an empty hold on release.
 */
#include "store/Game/Carryable/CarryController.h"

#include "engine/core/Guard.h"
#include "engine/core/Log.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Input/Focus.h"
#include "framework/Input/KeyboardEvents.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Furniture/CardboardBoxInteract.h"
#include "store/Game/Opener/Openable.h"

namespace Velmora::Game {

using Trekmont::Focus;
using Trekmont::KeyboardEvents;

void CarryController::OnEnable() {
    WhileEnabled(KeyboardEvents::CarryThrowButtonClickEvent, this, &CarryController::ThrowCarryObject);
    WhileEnabled(KeyboardEvents::Carry_OpenClose_ButtonClickEvent, this, &CarryController::OpenClose);
    WhileEnabled(KeyboardEvents::CarryActivePlaceableModeButtonClickEvent, this, &CarryController::StartPlaceable);
    WhileEnabled(KeyboardEvents::CarrySellButtonClickEvent, this, &CarryController::SellCarryObject);
}

Inputs::PlayerActionType CarryController::CurrentCarryObjectType() const {
    return currentCarryable ? currentCarryable->playerActionType : Inputs::PlayerActionType::Normal;
}

void CarryController::CarryObject(Carryable& carryable) {
    carryable.ScaleForCarry(true);
    // Picking up counts as a press: a button hit 0.2 s later is ignored, one after 0.4 s is
    // accepted.
    buttonLastDowntime = Engine::Time::Now();
    currentCarryable = carryable;
    OnCarry(carryable);
    focus = Focus::Take(carryable.playerActionType);
}

bool CarryController::CanInput() const {
    constexpr float Pause = 0.3f;
    return Moving() && !Focus::IsPaused() && Engine::Time::Now() - buttonLastDowntime >= Pause;
}

Carryable* CarryController::AcceptInput(bool (Carryable::*ability)() const) {
    // CanInput has to come first, since it makes sure that something is carried before the
    // reference is followed. A refused press doesn't restart the lockout.
    if (!CanInput() || !((*currentCarryable).*ability)()) return nullptr;
    buttonLastDowntime = Engine::Time::Now();
    return currentCarryable.Get();
}

void CarryController::LetGo(void (Carryable::*letGo)()) {
    auto& carried = *currentCarryable;
    carried.ScaleForCarry(false);
    // Must happen before the callback, which may detach the thing or push it away from a spot
    // behind a wall.
    KeepThisSideOfWalls(carried.Owner());
    Engine::Guarded(this, "letting go", [&] { (carried.*letGo)(); });
    // Cleared only after the callback, so Moving() still answers true while it runs; listeners of
    // OnCaryEnd already find the hands empty.
    currentCarryable = nullptr;
    OnCaryEnd();
    focus = {};
}

void CarryController::KeepThisSideOfWalls(Engine::SceneObject& carried) const {
    const auto* view = Character()->ViewTransform();
    if (!view) return;
    constexpr float Elbow = 0.2f;
    const Engine::Vec3 eye = view->Position();
    const Engine::Vec3 way = carried.Position() - eye;
    const float reach = glm::length(way);
    // A thing this close to the eye stays where it is, which also keeps the division by `reach`
    // away from zero.
    if (reach < Elbow) return;
    const auto hit = Engine::Physics::SphereCast(eye, Elbow, way / reach, reach, solid);
    // With the thing 1.5 away and a wall hit at 1.0, it is moved to 0.8 from the eye. A hit nearer
    // than 0.2 puts it at the eye itself, never behind it.
    if (hit) carried.SetPosition(eye + way / reach * std::max(hit->distance - Elbow, 0.0f));
}

void CarryController::ThrowCarryObject() {
    if (!AcceptInput(&Carryable::CanBeThrow)) return;
    LetGo(&Carryable::Throw);
    throwSound.Play2D();
}

void CarryController::StartPlaceable() {
    auto* carried = AcceptInput(&Carryable::CanPlaceable);
    if (!carried) return;
    // The hands let go before placing begins. LetGo clears the member reference, so the next step
    // relies on the pointer that AcceptInput returned.
    LetGo(&Carryable::CarryStop);
    carried->placeable->StartMove(true);
}

void CarryController::OpenClose() {
    if (auto* carried = AcceptInput(&Carryable::CanOpenable)) carried->openable->OpenClose();
}

void CarryController::SellCarryObject() {
    auto* carried = AcceptInput(&Carryable::CanSell);
    if (!carried) return;
    carried->Owner().SetActive(false);
    // Releases the focus and sends the end event before the sale, which again goes through the
    // local pointer.
    StopCarry();
    carried->cardBoardInteract->SellFurniture();
}

void CarryController::StopCarry() {
    if (!currentCarryable) return Engine::Log::Debug("CurrentCarryable null");
    LetGo(&Carryable::CarryStop);
}

}  // namespace Velmora::Game
