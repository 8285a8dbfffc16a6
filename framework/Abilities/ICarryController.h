#pragma once

#include "framework/Input/PlayerActionType.h"
#include "framework/_Core/ICharacterModule.h"

namespace Engine {
class SceneObject;
}

namespace Velmora::Game {

class Carryable;

/// Carries one thing in front of the player.
class ICarryController : public virtual Trekmont::ICharacterModule {
public:
    virtual Engine::SceneObject* CarryPoint() const = 0;
    virtual Carryable* CurrentCarryable() const = 0;
    /// Normal while nothing is carried.
    virtual Inputs::PlayerActionType CurrentCarryObjectType() const = 0;
    /// Something is carried.
    virtual bool Moving() const = 0;
    /// The hands' half of Carryable::Carry, its only caller.
    virtual void CarryObject(Carryable& carryable) = 0;
    virtual void ThrowCarryObject() = 0;
    /// Pulls the thing back out of a wall that the arms reach through: let go there, it would be lost.
    virtual void KeepThisSideOfWalls(Engine::SceneObject& carried) const = 0;
    /// Lets go, and frees the player.
    virtual void StopCarry() = 0;
};

}  // namespace Velmora::Game
