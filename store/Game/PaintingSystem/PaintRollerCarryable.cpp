/*
 * Ties the carrying of the roller to the player's interaction ray and to two static events. While
 * it is carried, the ray reaches farther and meets only walls and ground, and listeners hear when
 * carrying starts and stops. A throw goes through CarryStop as well, so both ways of letting go
 * reset the ray.
 */
#include "store/Game/PaintingSystem/PaintRollerCarryable.h"

#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/_Core/Player.h"

namespace Velmora::Game {

PaintRollerCarryable::PaintRollerCarryable() {
    playerActionType = Inputs::PlayerActionType::CarryPaintRoller;
    canBeThrow = true;
}

void PaintRollerCarryable::Carry(Trekmont::ICharacter& character) {
    Carryable::Carry(character);
    // If the base class did not set the roller moving, neither the ray nor the listeners may
    // change.
    if (!IsCurrentlyMoving()) return;
    constexpr float AcrossTheRoom = 6;  // reaches past all furniture
    character.Module<Trekmont::IInteractionHandler>().SetRayDistance(
        AcrossTheRoom, Engine::MaskOf(Engine::Layers::Wall, Engine::Layers::Ground));
    OnPaintRollerCarryStarted();
}

void PaintRollerCarryable::CarryStop() {
    Carryable::CarryStop();
    const auto* player = Trekmont::Player::LocalPlayer();
    if (player && player->interactionHandler) player->interactionHandler->ResetRayDistance();
    OnPaintRollerCarryStop();
}

void PaintRollerCarryable::Throw() {
    constexpr float Far = 200, High = 100;
    const auto* player = Trekmont::Player::LocalPlayer();
    const Engine::Vec3 way = player ? player->Owner().Forward() : Engine::Forward;
    CarryStop();
    // Half as much push upwards as forwards, on top of a body that CarryStop has already let go.
    if (auto* body = Owner().Get<Engine::Rigidbody>()) body->AddForce(way * Far + Engine::Up * High);
    throwSound.Play2D();
}

}  // namespace Velmora::Game
