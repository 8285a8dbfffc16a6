/*
 * Moves a character through the air: UpdateVelocity steers, bounces off ceilings and brakes on
 * landing, while UpdateLogic looks for the next state. Apart from another jump, nothing follows
 * until the motor reports ground.
 */
#include "framework/Movement/CharacterAirborneState.h"

#include <algorithm>
#include <cmath>

#include "engine/physics/CharacterController.h"
#include "framework/Movement/ICharacterMotionInputHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Utilities/GenericExtensions.h"

namespace Trekmont::MovementSystem {

using Engine::Vec3;

bool CharacterAirborneState::IsStateValid() const { return !Motor().IsGrounded(); }

Vec3 CharacterAirborneState::UpdateVelocity(Vec3 velocity, float deltaTime) {
    velocity = Steer(velocity, deltaTime);
    const bool hitsHead = Motor().CollisionFlags() == Engine::CharacterController::Above;
    // A rise of 3 becomes a fall of 3, so he doesn't hang under the ceiling.
    if (hitsHead && velocity.y > 0.1f) velocity.y = -velocity.y;
    if (Motor().IsGrounded()) {
        const Vec3 way = Shortened(velocity, 1);
        // With 0.6 along x and 0 along z in way, 0.48 of the horizontal speed is kept.
        const float kept = m_LandVelocityMod * (std::abs(way.x) + std::abs(way.z));
        velocity.x *= kept;
        velocity.z *= kept;
    }
    return velocity;
}

Vec3 CharacterAirborneState::Steer(Vec3 velocity, float deltaTime) const {
    const auto along = [](Vec3 way) { return std::hypot(way.x, way.z); };
    const float fastest = std::max(along(velocity), m_ControlledSpeed);
    velocity += Input().MovementInput() * m_AirborneControl * deltaTime;
    // At a speed of 4, a push forward to 4.1 is scaled back to 4, while from 1 he can gain up to
    // 2.5. The 0.001 avoids a division by zero.
    const float share = std::min(fastest / std::max(along(velocity), 0.001f), 1.0f);
    return {velocity.x * share, velocity.y, velocity.z * share};
}

void CharacterAirborneState::UpdateLogic() {
    using enum MotionStateType;
    if (Input().JumpInput() && Try(Jump)) return;
    if (!Motor().IsGrounded()) return;
    if (Input().RunInput() && Try(Run)) return;
    if (Input().CrouchInput() && (Try(Slide) || Try(Crouch))) return;
    if (!Try(Walk) && !Try(Idle)) Try(Crouch);  // where he can't stand up
}

}  // namespace Trekmont::MovementSystem
