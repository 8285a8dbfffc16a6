#pragma once

#include "engine/core/Math.h"

namespace Trekmont::MovementSystem {

/// What a character's legs are asked to do. The code that fulfils a wish uses it up.
class ICharacterMotionInputHandler {
public:
    virtual ~ICharacterMotionInputHandler() = default;

    /// x right, y forward.
    virtual Engine::Vec2 RawMovementInput() const = 0;
    /// In the world, at most 1 long.
    virtual Engine::Vec3 MovementInput() const = 0;
    /// Ignores a thumb that only rests on the stick.
    bool IsMoving() const { return glm::dot(RawMovementInput(), RawMovementInput()) > 0.1f; }
    virtual bool RunInput() const = 0;
    virtual bool CrouchInput() const = 0;
    virtual bool JumpInput() const = 0;
    virtual void UseRunInput() = 0;
    virtual void UseCrouchInput() = 0;
    virtual void UseJumpInput() = 0;
    virtual void ResetAllInputs() = 0;
};

}  // namespace Trekmont::MovementSystem
