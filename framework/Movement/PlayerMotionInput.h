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

    MotionButton m_RunInputValue, m_CrouchInputValue, m_JumpInputValue;

    /// The stick: x right, y forward. Holds until it is set again.
    void SetMovement(Engine::Vec2 stick) { m_MovementInputValue = stick; }
    Engine::Vec2 RawMovementInput() const override { return m_MovementInputValue; }
    Engine::Vec3 MovementInput() const override;
    bool RunInput() const override { return m_RunInputValue.IsRequested(); }
    bool CrouchInput() const override { return m_CrouchInputValue.IsRequested(); }
    bool JumpInput() const override { return m_JumpInputValue.IsRequested(); }
    void UseRunInput() override { m_RunInputValue.Use(); }
    void UseCrouchInput() override { m_CrouchInputValue.Use(); }
    void UseJumpInput() override { m_JumpInputValue.Use(); }
    void ResetAllInputs() override;

    Engine::ValueList SaveMembers() override { return {CrouchInput(), RunInput()}; }
    void LoadMembers(const Engine::ValueList& members) override;

    void OnWake() override;

private:
    Engine::Vec2 m_MovementInputValue{0};
};

}  // namespace Trekmont::MovementSystem
