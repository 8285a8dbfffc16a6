/*
 * Adds the player's control, the right of entry and an obstacle check to the moving door. Each
 * frame decides first whether the door should change direction, and only then lets the base class
 * move it.
 */
#include "legacy/Game/Garage/GarageDoorController.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Log.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/House/HouseDoorHelper.h"

namespace Hollwick {

void GarageDoorController::OnStart() {
    // No move has happened yet, so the text for the initial state has to be set here.
    Interactable::OnStart();
    OnTurned();
}

void GarageDoorController::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    ClickedRomoteControllButton();
}

bool GarageDoorController::ClickedRomoteControllButton() {
    if (IsOpened()) CloseGarageDoor();
    else OpenGarageDoor();
    // The state flips as soon as a move begins, so this is the new direction and not a sign that
    // the door has arrived.
    return IsOpened();
}

void GarageDoorController::OnTurned() {
    SetInteractionText({"General2", IsOpened() ? "Close garage" : "Open garage"});
    DisableActiveInteractable();  // so that a player who looks at it sees the new text
}

bool GarageDoorController::IsHis() const {
    const auto isWithin = [this](const Engine::Ref<CarController>& car) {
        constexpr float HalfWide = 1.5f, Deep = 6;
        const auto place = Owner().PointToLocal(car->Owner().Position());
        // A car counts if it is on the negative z side of the door, less than 6 deep and less than
        // 1.5 to either side: (1, 0, -4) is within, (1, 0, 2) is not.
        return std::abs(place.x) < HalfWide && place.z < 0 && place.z > -Deep;
    };
    return !house || house->IsOpen() || house->MayEnter() || std::ranges::any_of(CarController::InTown, isWithin);
}

void GarageDoorController::OnFrame() {
    // An open door shuts by itself once the player has no right to it, but waits until the way is
    // free. Without that check it would start to close and be reopened in every frame while
    // something stands there.
    if (IsOpened() && !IsHis() && !WhatIsBelow()) CloseGarageDoor();
    // A door at rest is left out, so something that leans against a shut door doesn't open it.
    const bool isClosingNow = IsMoving() && !IsOpened();
    if (const auto* below = isClosingNow ? WhatIsBelow() : nullptr) {
        Engine::Log::Debug(below->Owner().name + " GARAGE TRIGGER", this);
        OpenGarageDoor();
    }
    GarageDoor::OnFrame();
}

const Engine::Collider* GarageDoorController::WhatIsBelow() const {
    const auto* parent = Owner().Parent();
    // Built on the shut position, so the space stays where it is while the door moves. With a
    // clearance 2 high, it reaches from 0.1 to 2.1 above that position.
    const auto above = closePosition + Engine::Vec3(0, clearance.y / 2 + 0.1f, 0);
    const auto middle = parent ? parent->PointToWorld(above) : above;
    const auto mask = Engine::RaycastLayers & ~Engine::MaskOf(Engine::Layers::Ground, Engine::Layers::Wall);
    for (const auto* met : Engine::Physics::OverlapBox(middle, clearance * 0.5f, Owner().Rotation(), mask))
        if (&met->Owner() != &Owner()) return met;
    return nullptr;
}

}  // namespace Hollwick
