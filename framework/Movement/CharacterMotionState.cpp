/*
 * Gives the states their shared way to the controller, the input and the motor, along with small
 * helpers built on them. OnStateInitialized must run before the helpers, and a state that
 * overrides it has to call it, as the jump does.
 */
#include "framework/Movement/CharacterMotionState.h"

#include "framework/Movement/ICharacterMotionInputHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/IMotionController.h"

namespace Trekmont::MovementSystem {

void CharacterMotionState::OnStateInitialized(IMotionController& controller, ICharacterMotionInputHandler& input,
                                              ICharacterMotor& motor) {
    m_MotionController = controller;
    m_Input = input;
    m_Motor = motor;
}

IMotionController& CharacterMotionState::Controller() const { return *m_MotionController; }
ICharacterMotionInputHandler& CharacterMotionState::Input() const { return *m_Input; }
ICharacterMotor& CharacterMotionState::Motor() const { return *m_Motor; }

bool CharacterMotionState::Try(MotionStateType type) const { return Controller().TrySetState(type); }
bool CharacterMotionState::CanStandUp() const { return Motor().CanSetHeight(Motor().DefaultHeight()); }
// Doesn't check for room, so ask CanStandUp first.
void CharacterMotionState::StandUp() const { Motor().SetHeight(Motor().DefaultHeight()); }
// The speed that the motor reports, not the wanted one, vertical part included.
float CharacterMotionState::Speed() const { return glm::length(Motor().Velocity()); }

}  // namespace Trekmont::MovementSystem
