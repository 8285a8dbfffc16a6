#pragma once

#include "engine/core/Math.h"
#include "framework/Movement/MotionButton.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont::MovementSystem {

/// What the player wants his legs to do.
class PlayerMotionInput : public CharacterBehaviour, public ISaveableComponent {
public:
    MotionButton run;
    MotionButton crouch;
    MotionButton jump{0.15f};

    /// The stick: x right, y forward. Holds until it is set again.
    void SetMovement(Engine::Vec2 stick) { m_MovementInputValue = stick; }
    Engine::Vec2 RawMovementInput() const { return m_MovementInputValue; }
    /// In the world, at most 1 long.
    Engine::Vec3 MovementInput() const;
    bool IsMoving() const { return m_MovementInputValue != Engine::Vec2(0); }
    void ResetAllInputs();

    Engine::ValueList SaveMembers() override { return {crouch.Asks(), run.Asks()}; }
    void LoadMembers(const Engine::ValueList& members) override;

private:
    Engine::Vec2 m_MovementInputValue{0};
};

}  // namespace Trekmont::MovementSystem
