/*
 * Starts a slide with a push taken from the speed on entry, lets it fade over time and hands over
 * to another state when it gets slow. OnStateEnter fixes the direction, start time and strength
 * that UpdateVelocity reads afterwards, so it has to run first. UpdateLogic picks the way out.
 */
#include "framework/Movement/CharacterSlideState.h"

#include <algorithm>
#include <cmath>

#include "engine/physics/CharacterController.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Movement/ICharacterMotionInputHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/IMotionController.h"
#include "framework/Utilities/GenericExtensions.h"

namespace Trekmont::MovementSystem {

using Engine::Time;
using Engine::Vec3;

bool CharacterSlideState::IsStateValid() const {
    return Speed() > m_MinSlideSpeed && Motor().IsGrounded() && Motor().CanSetHeight(m_SlideHeight);
}

void CharacterSlideState::OnStateEnter() {
    constexpr float AfterFall = 0.33f;
    m_SlideDirection = Shortened(Motor().SimulatedVelocity(), 1);
    m_SlideStartTime = Time::Now();
    // At a speed of 8 the curve gives 0.9, so the strength is 0.9 * 10 = 9; after a fall it is 9 *
    // 0.33 = 2.97.
    m_InitialSlideImpulseMod = m_SlideEnterSpeed.Evaluate(Speed()) * m_SlideImpulse;
    if (Controller().PrevStateType() == MotionStateType::Airborne) m_InitialSlideImpulseMod *= AfterFall;
    Motor().SetHeight(m_SlideHeight);
    Input().UseRunInput();
}

/// Pushing the stick sideways steers a little.
Vec3 CharacterSlideState::SidewaysPush() const {
    const float aside = Input().RawMovementInput().x;
    return std::abs(aside) > 0.01f ? Owner().VectorToWorld(Shortened(Vec3(aside, 0, 0), 1)) : Vec3(0);
}

Vec3 CharacterSlideState::UpdateVelocity(Vec3 velocity, float deltaTime) {
    const float speed = m_SlideSpeed.Evaluate(Time::Now() - m_SlideStartTime) * m_InitialSlideImpulseMod;
    const Vec3 push = m_SlideDirection * speed + SidewaysPush();
    // The length of the push is the limit, so the stick can bend the slide but not speed it up.
    Vec3 wanted = Shortened(push + Input().MovementInput() * m_InputFactor, glm::length(push));

    const float angle = Motor().GroundSurfaceAngle();
    if (angle > 3) {
        const Vec3 normal = Motor().GroundNormal();
        const bool downhill = glm::dot(normal, Motor().SimulatedVelocity()) > 0;
        const float pull = downhill ? m_SlopeDescendSpeedMod * 10 : m_SlopeAscendSpeedMod * 20;
        const float steepness = std::min(angle, Motor().SlopeLimit()) / Motor().SlopeLimit();
        // At 30 degrees with a limit of 60, steepness is 0.5; downhill over 0.02 s that makes 0.5
        // * 0.02 * 20 = 0.2 times the level part of the normal.
        velocity += Vec3(normal.x, 0, normal.z) * (steepness * deltaTime * pull);
    }
    if (Motor().CollisionFlags() & Engine::CharacterController::Around) wanted *= 0.1f;
    // In a frame of 0.02 s the blend is 10 * 0.02 = 0.2, a fifth of the way to the wanted
    // velocity.
    return Engine::Lerp(velocity, wanted * Controller().VelocityMod(), m_SlideFriction * deltaTime);
}

void CharacterSlideState::UpdateLogic() {
    using enum MotionStateType;
    if (!Motor().IsGrounded() && Try(Airborne)) return;
    if (Speed() < m_SlideStopSpeed) {
        if (Input().RunInput() && Try(Run)) return;
        // Between 1.4 and 2, with the stick at rest, the slide runs on.
        if ((Speed() < 1.4f || Input().IsMoving()) && Try(Crouch)) return;
    }
    if (Input().JumpInput()) Try(Jump);
}

}  // namespace Trekmont::MovementSystem
