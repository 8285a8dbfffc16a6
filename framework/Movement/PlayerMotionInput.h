#pragma once

#include "framework/Movement/ICharacterMotionInputHandler.h"
#include "framework/Movement/MotionButton.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont::MovementSystem {

/// What the player wants his legs to do.
class PlayerMotionInput : public CharacterBehaviour, public ICharacterMotionInputHandler, public ISaveableComponent {
public:
    using PlayerInputType = InputSystem::PlayerInputType;
    PlayerInputType m_RunType = PlayerInputType::Toggle, m_CrouchType = PlayerInputType::Toggle;
    float m_JumpReleaseDelay = 0.15f;  // how long he goes on wanting to jump when he can't at once

    MotionButton run, crouch, jump;

    /// The stick: x right, y forward. Holds until it is set again.
    void SetMovement(Engine::Vec2 stick) { m_MovementInputValue = stick; }
    Engine::Vec2 RawMovementInput() const override { return m_MovementInputValue; }
    Engine::Vec3 MovementInput() const override;
    bool RunInput() const override { return run.Asks(); }
    bool CrouchInput() const override { return crouch.Asks(); }
    bool JumpInput() const override { return jump.Asks(); }
    void UseRunInput() override { run.Use(); }
    void UseCrouchInput() override { crouch.Use(); }
    void UseJumpInput() override { jump.Use(); }
    void ResetAllInputs() override;

    Engine::ValueList SaveMembers() override { return {CrouchInput(), RunInput()}; }
    void LoadMembers(const Engine::ValueList& members) override;

    void OnWake() override;

private:
    Engine::Vec2 m_MovementInputValue{0};
};

}  // namespace Trekmont::MovementSystem
