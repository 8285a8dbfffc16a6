#pragma once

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
    virtual void SetCurrentCarryable(Carryable* carryable) = 0;
    /// On its way into the hands.
    virtual bool Moving() const = 0;
    virtual void SetMoving(bool value) = 0;
    virtual void CarryObject(Carryable& carryable) = 0;
    virtual void ThrowCarryObject() = 0;
    virtual void StopCarry() = 0;
};

}  // namespace Velmora::Game
