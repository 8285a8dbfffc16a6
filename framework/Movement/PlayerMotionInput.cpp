/*
 * Turns the stick and three buttons into what the legs are asked to do, and restores crouching and
 * running from a save.
 */
#include "framework/Movement/PlayerMotionInput.h"

#include "engine/scene/SceneObject.h"
#include "framework/Utilities/GenericExtensions.h"

namespace Trekmont::MovementSystem {

void PlayerMotionInput::OnWake() {
    m_RunInputValue = MotionButton(m_RunType);
    m_CrouchInputValue = MotionButton(m_CrouchType);
    m_JumpInputValue = MotionButton(PlayerInputType::Hold, m_JumpReleaseDelay);
}

Engine::Vec3 PlayerMotionInput::MovementInput() const {
    // The stick turns with the owner. Full right and forward, (1, 1), would be 1.41 long, hence
    // the limit of 1.
    return Shortened(Owner().Rotation() * Engine::Vec3(m_MovementInputValue.x, 0, m_MovementInputValue.y), 1);
}

void PlayerMotionInput::ResetAllInputs() {
    for (auto* button : {&m_RunInputValue, &m_CrouchInputValue, &m_JumpInputValue}) button->Use();
}

void PlayerMotionInput::LoadMembers(const Engine::ValueList& members) {
    if (members.size() < 2) return;
    // The order must match SaveMembers: crouch first, then run.
    m_CrouchInputValue.Set(members[0].As<bool>());
    m_RunInputValue.Set(members[1].As<bool>());
}

}  // namespace Trekmont::MovementSystem
