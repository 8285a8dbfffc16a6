/*
 * Places an object made from a template in front of the drop transform and pushes it forward.
 * DropObject first probes the way with raycasts. If it is free, the object appears at the
 * configured offset and its body goes to Throw; if not, it appears behind the character and gets
 * no push. DropObject doesn't ask for DropHeightMod itself, so a caller that wants the crouching
 * height has to pass it in.
 */
#include "framework/_Core/ObjectDropHandler.h"

#include <cmath>

#include "engine/core/Random.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Audio/IAudioPlayer.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/IMotionController.h"
#include "framework/_Core/ObjectDropSettings.h"

namespace Trekmont {

using Engine::SceneObject;
using Engine::Vec3;

float ObjectDropHandler::DropHeightMod() const {
    const auto* motion = GetModule<IMotionController>();
    return motion && motion->ActiveStateType() == MotionStateType::Crouch ? 0.5f : 1;
}

SceneObject* ObjectDropHandler::DropObject(const ObjectDropSettings& settings, const Engine::Template* dropped,
                                           float dropHeightMod) const {
    if (!dropped) return nullptr;
    const auto& from = *m_DropTransform;
    const auto straight = Engine::LookRotation(from.Forward()) * Engine::FromEuler(settings.RotationOffset);
    // A randomness of 0 keeps the straight rotation, 1 takes the random one entirely.
    const auto rotation = Engine::Lerp(straight, Engine::Random::Rotation(), settings.RotationRandomness);

    const float height = settings.PositionOffset.y * dropHeightMod;
    const Vec3 ahead = from.Rotation() * Vec3(settings.PositionOffset.x, height, settings.PositionOffset.z);
    constexpr float Room = 0.25f;  // for the thing itself
    const auto isInTheWay = [&](Vec3 way) {
        // The ray goes on past the offset: one that is 0.6 long is probed up to 0.85.
        return Engine::Physics::Raycast(from.Position(), Engine::Normalized(way), glm::length(way) + Room,
                                        m_DropObstacleMask)
            .has_value();
    };
    // In front of a wall it falls behind the character instead, so that it can't end up inside the wall. A wall lower
    // than his eyes counts, too.
    const bool blocked = isInTheWay(from.Forward() * settings.PositionOffset.z) || isInTheWay(ahead);
    const Vec3 offset = blocked ? Character()->Object().Rotation() * Vec3(0, height, -0.2f) : ahead;
    auto& object = dropped->Make(from.Position() + offset, rotation);
    // A blocked object keeps the body state its template gave it, since only Throw makes the body
    // non-kinematic.
    if (auto* body = object.Get<Engine::Rigidbody>(); body && !blocked) Throw(*body, settings);
    if (auto* audio = Character()->AudioPlayer(); audio && settings.DropAudio) audio->PlaySound(settings.DropAudio);
    return &object;
}

void ObjectDropHandler::Throw(Engine::Rigidbody& body, const ObjectDropSettings& settings) const {
    const auto* motor = GetModule<ICharacterMotor>();
    Vec3 carried = motor ? motor->Velocity() * settings.CharacterVelocityFactor : Vec3(0);
    // A fall is carried over as a rise: -10 times a factor of 0.3 gives -3, which becomes 3.
    carried.y = std::abs(carried.y);
    // Has to come before the force and the torque, because a kinematic body doesn't respond to
    // them.
    body.SetKinematic(false);
    body.AddForce(carried + m_DropTransform->Forward() * settings.DropSpeed, m_DropForceMode);
    body.AddTorque(body.Owner().Euler() * settings.DropAngularFactor);
}

}  // namespace Trekmont
