/*
 * Eases the velocity on foot towards a target made of input, direction, slope and the controller's
 * modifier. States that go at another speed can override GetTargetVelocity and keep the rest.
 */
#include "framework/Movement/CharacterGroundedState.h"

#include <cmath>

#include "framework/Movement/ICharacterMotionInputHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/IMotionController.h"

namespace Trekmont::MovementSystem {

using Engine::Vec3;

Vec3 CharacterGroundedState::UpdateVelocity(Vec3 velocity, float deltaTime) {
    Vec3 target = GetTargetVelocity(Input().MovementInput(), velocity);
    const float angle = Motor().GroundSurfaceAngle();
    // Moving against the ground's normal means climbing; going down isn't slowed.
    const bool uphill = angle > 5 && glm::dot(Motor().GroundNormal(), Motor().SimulatedVelocity()) < 0;
    if (uphill) target *= m_SlopeSpeedMod.Evaluate(angle / Motor().SlopeLimit());
    target *= Controller().VelocityMod();
    // At 0.02 s a standing start towards 2.5 gains a tenth of it, 0.25, in the first step.
    return Engine::Lerp(velocity, target, (target == Vec3(0) ? m_Damping : m_Acceleration) * deltaTime);
}

Vec3 CharacterGroundedState::GetTargetVelocity(Vec3 moveDirection, Vec3 /*currentVelocity*/) {
    const auto raw = Input().RawMovementInput();
    // Going back wins over sideways, and sideways over forward, also on a diagonal.
    const float sideways = std::abs(raw.x) > 0.01f ? m_SideSpeed : m_ForwardSpeed;
    return moveDirection * (raw.y < 0 ? m_BackSpeed : sideways);
}

}  // namespace Trekmont::MovementSystem
