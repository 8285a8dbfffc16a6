/*
 * Runs a car that the player owns, from getting in to getting out. While someone drives, each
 * frame passes his stick to the controller and uses the resulting speed for the engine's sound,
 * the wheels, the brake lamps and the fuel; an empty car only checks whether it must be towed. The
 * member driver says who sits in this car, the static Driven which car is taken, and GetIn and
 * GetOut change both together. What has to last, such as place, fuel and the lost plate, is
 * written to data.
 */
#include "legacy/Game/Car/PlayerCar.h"

#include <algorithm>
#include <cmath>

#include "engine/audio/AudioSource.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Interaction/InteractionHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/PlayerMotionInput.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Car/CarCam.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/CarLamps.h"
#include "legacy/Game/Car/CarLook.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Car/Plate.h"
#include "legacy/Game/Car/PlayerCarData.h"
#include "legacy/SDK/GAZumo.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Engine::Vec3;
using Velmora::EventManager;

// The data must be set before this runs, since both the look and the starting place come from it.
void PlayerCar::OnWake() {
    SetInteractionText({"CarStore", "Drive"});
    controller->OnBump.Add(this, &PlayerCar::OnBump);
    look->Show(*data);
    controller->Place(data->place, data->heading);
}

void PlayerCar::OnEnable() {
    WhileEnabled(EventManager::StuckTeleportEvent, [this] {
        // Each car listens, but only the one being driven reacts.
        if (IsDriven()) BringToDealer();
    });
}

void PlayerCar::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    GetIn(character);
    Velmora::GAZumo::SendEvent("CarDrive");
}

// --- in and out ---------------------------------------------------------------------------------------------------

void PlayerCar::GetIn(Trekmont::ICharacter& character) {
    // One car at a time, and this also stops a second GetIn on the same car. The driver is set
    // before Hold and TakeLook because both reach through him, and Driven before OnDrivenChanged
    // so that listeners find the new value.
    if (Driven) return;
    driver = character;
    Driven = this;
    if (outlinableZumo) outlinableZumo->DisableOutline();
    Hold(true);
    TakeLook();  // drops what he turned while walking up to the door
    CarCam::Instance->Follow(controller.Get());
    OnDrivenChanged();
    TellIfEmpty();
}

void PlayerCar::GetOut() {
    if (!IsDriven()) return;
    // The order matters: Hold still needs the driver, so he is cleared only after it and after the
    // teleport. Only the car's heading is passed on, so he stands upright even if the car is
    // tilted.
    const Vec3 place = PlaceBeside();
    NotePlace();
    Hold(false);
    driver->Module<Trekmont::ICharacterMotor>().Teleport(place, Engine::FromEuler({0, Owner().Euler().y, 0}));
    driver = nullptr;
    Driven = nullptr;
    if (CarCam::Instance) CarCam::Instance->Follow(nullptr);
    OnDrivenChanged();
}

/// Switches off the driver's own legs, hands and body while he drives.
void PlayerCar::Hold(bool value) {
    SetInteractionEnabled(!value);
    controller->SetEnabled(value);
    look->lamps->Owner().SetActive(value);
    seat->SetActive(value);
    // Counting starts afresh both ways: a car just left isn't towed for a wait that built up
    // earlier.
    controller->heldOthersUp = 0;
    if (value) engineSound->Play();
    else engineSound->Stop();
    auto& body = driver->Object();
    body.Get<Engine::CharacterController>()->SetEnabled(!value);
    auto& hands = *body.Get<Trekmont::InteractionHandler>();
    // The action under way is ended while the hands are still switched on.
    hands.StopInteractHandlerNew(hands.CurrentPlayerActionType());
    hands.SetEnabled(!value);
    focus = value ? Trekmont::Focus::Hide({.crosshair = true}) : Trekmont::Focus::Hold();
}

/// At the driver's door, or wherever else there is room; on the roof when there is none at all.
Vec3 PlayerCar::PlaceBeside() const {
    constexpr float Gap = 0.5f, Apart = 0.75f;
    constexpr Vec3 Body{0.3f, 0.7f, 0.3f};
    const Vec3 half = controller->size * 0.5f;
    // A place is free if there is ground within 1 m above or below it, no wall between it and the
    // car, and nothing in a box from 0.3 to 1.7 m above it. Without the test for walls he could
    // get out on the far side of one. The ground is left out of the box's layers, as it has its
    // own test.
    const auto isFree = [this, Body](Vec3 place) {
        const auto things = Engine::RaycastLayers & ~Engine::MaskOf(Engine::Layers::Ground);
        const auto ground =
            Engine::Physics::Raycast(place + Vec3(0, 1, 0), -Engine::Up, 2, Engine::MaskOf(Engine::Layers::Ground));
        const Vec3 chest = Owner().Position() + Engine::Up, way = place - Owner().Position();
        const auto wall = Engine::Physics::Raycast(chest, Engine::Normalized(way), glm::length(way),
                                                   Engine::MaskOf(Engine::Layers::Wall));
        return ground && !wall &&
               Engine::Physics::OverlapBox(place + Vec3(0, 0.3f + Body.y, 0), Body, Owner().Rotation(), things).empty();
    };
    // All six places of a ring are tried, in order of preference, before the next ring. With a car
    // 1.8 m wide the sides are 1.4, 2.15 and 2.9 m from its middle. The smallest gap of 0.5 m
    // leaves 0.2 m between the car and a body 0.3 m to each side.
    for (int ring = 0; ring < 3; ++ring) {
        const float more = Gap + static_cast<float>(ring) * Apart, side = half.x + more, end = half.z + more;
        for (const Vec3 place : {Vec3(-side, 0, 0.3f), Vec3(side, 0, 0.3f), Vec3(-side, 0, -1.4f), Vec3(side, 0, -1.4f),
                                 Vec3(0, 0, -end), Vec3(0, 0, end)}) {
            const Vec3 found = Owner().PointToWorld(place);
            if (isFree(found)) return found + Vec3(0, 0.1f, 0);
        }
    }
    return Owner().PointToWorld({0, controller->size.y + 0.4f, 0});
}

void PlayerCar::BringToDealer() {
    const auto& bay = CarStore::Instance->BayOf(*data);
    controller->Place(bay.place, bay.heading);
    controller->heldOthersUp = 0;
    // Reads the car's position, so it has to follow Place.
    NotePlace();
    if (IsDriven()) CarCam::Instance->Follow(controller.Get());
}

void PlayerCar::NotePlace() const {
    data->place = Owner().Position();
    data->heading = Owner().Euler().y;
}

// --- driving ------------------------------------------------------------------------------------------------------

void PlayerCar::OnFrame() {
    constexpr float Empty = 3;       // a car without fuel still gets to the pump
    constexpr float Rebound = 0.3f;  // bouncing off a wall that he pushes against isn't braking
    if (!IsDriven()) return GetTowed();
    CarCam::Instance->LookRound(TakeLook());
    const auto stick = driver->Object().Get<Trekmont::MovementSystem::PlayerMotionInput>()->RawMovementInput();
    controller->throttle = stick.y;
    controller->steering = stick.x;
    // Set anew each frame, so an emptied or refilled tank takes effect at once. The division turns
    // km/h into metres a second, the unit of Empty.
    controller->topSpeed =
        data->fuel > 0 ? static_cast<float>(data->Model().topSpeed) / CarController::KmPerHour : Empty;
    engineSound->pitch = CarLook::EnginePitch(controller->Speed());
    // Negative in reverse, which turns the wheels backwards. Burn gets the absolute value, or
    // reversing would fill the tank.
    const float metres = controller->Speed() * Engine::Time::Delta();
    look->Turn(metres, controller->WheelAngle());
    // The product is negative when he pushes against the direction of travel: stick -1 at speed 5
    // gives -5 and lights the lamps, while stick -1 at speed -5 is plain reversing.
    look->lamps->Brake(stick.y * controller->Speed() < 0 && std::abs(controller->Speed()) > Rebound);
    Burn(std::abs(metres));
}

/// His own eyes stay as they are: the movement turns the car's camera.
Engine::Vec2 PlayerCar::TakeLook() const {
    auto& eyes = driver->Module<Trekmont::ILookHandler>();
    const auto turned = eyes.LookAngle();
    // Resetting the angle makes the next call return only what was turned since this one.
    eyes.SetLook(0, 0);
    // Brings the turn to between -180 and 180 degrees, so that 350 is a small turn of -10.
    return {turned.x, std::remainder(turned.y, 360.0f)};
}

/// Others can't wait for ever behind a car that is left in the middle of the road.
void PlayerCar::GetTowed() {
    constexpr float Patience = 30, OutOfSight = 15;
    const auto* player = Trekmont::Player::LocalPlayer();
    // BringToDealer sets heldOthersUp back to 0, so one wait leads to one tow. As long as the
    // player is nearer than OutOfSight, the car stays.
    if (controller->heldOthersUp < Patience || !player) return;
    if (glm::distance(player->Owner().Position(), Owner().Position()) >= OutOfSight) Tow();
}

void PlayerCar::Tow() {
    BringToDealer();
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"CarStore", "Towed"}, false);
}

/// Keeps his body with the car, so that others see where he is.
void PlayerCar::OnLateFrame() {
    if (IsDriven()) driver->Object().SetPosition(Owner().Position());
}

void PlayerCar::Burn(float metres) const {
    constexpr float Tank = 6000;  // metres on a full tank
    // Also keeps the message to a single one: the frame that uses up the tank tells the player,
    // and later frames return here. GetIn tells him again. Driving 60 m takes 0.01 of the tank.
    if (data->fuel <= 0) return;
    data->fuel = std::max(data->fuel - metres / Tank, 0.0f);
    TellIfEmpty();
}

void PlayerCar::TellIfEmpty() const {
    if (data->fuel > 0) return;
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"CarStore", "Empty tank"}, false);
}

void PlayerCar::OnBump(float speed, Vec3 place) {
    constexpr float Harmless = 4, Hardest = 20, TearsPlate = 9;
    if (speed < Harmless) return;
    // At speed 10 the volume is 0.75 and the dent below 0.09; from 20 on both stay at their
    // highest, 1 and 0.18.
    crash.Play(crashSound.Get(), std::lerp(0.5f, 1.0f, std::min(speed / Hardest, 1.0f)));
    const bool isFront = glm::dot(place - Owner().Position(), Owner().Forward()) > 0;
    if (isFront && speed > TearsPlate) {
        // Does nothing when the plate is already off, so further hard bumps are harmless.
        look->plates[0]->BreakOff();
        data->lostFrontPlate = true;
    }
    look->Dent(*data, place, 0.18f * std::min(speed / Hardest, 1.0f));
}

void PlayerCar::OnDisable() {
    // Without this the driver would stay without legs and hands, and Driven would keep him out of
    // the other cars.
    if (IsDriven()) GetOut();
    Interactable::OnDisable();
}

}  // namespace Hollwick
