/*
 * Remembers the cover's pose at wake-up as the closed one and glides it to a target pose, one step
 * per frame.
 */
#include "framework/Motion/AnimatedObjectCover.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Motion/Easer.h"

namespace Trekmont {

void AnimatedObjectCover::OnWake() {
    m_ClosedPosition = m_Cover->LocalPosition();
    m_ClosedRotation = m_Cover->LocalEuler();
}

void AnimatedObjectCover::MoveTo(Engine::Vec3 position, Engine::Vec3 euler) {
    // A movement still running would go on setting the pose against the new one.
    StopAllSequences();
    StartSequence(Move(position, Engine::FromEuler(euler)));
}

Engine::Sequence AnimatedObjectCover::Move(Engine::Vec3 position, Engine::Quat rotation) {
    // Fixed for the whole movement: each step blends from here, not from the last pose, so the
    // curve keeps its shape.
    const auto from = m_Cover->LocalPosition();
    const auto turned = m_Cover->LocalRotation();
    Easer easer(m_AnimationStyle, m_AnimationDuration);
    while (easer.InterpolatedValue() < 1) {
        const float way = easer.Step(Engine::Time::Delta());
        m_Cover->SetLocalPosition(Engine::Lerp(from, position, way));
        m_Cover->SetLocalRotation(Engine::Lerp(turned, rotation, way));
        co_await Engine::NextFrame();
    }
}

}  // namespace Trekmont
