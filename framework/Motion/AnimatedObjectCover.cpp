#include "framework/Motion/AnimatedObjectCover.h"

#include "engine/scene/SceneObject.h"

namespace Trekmont {

using Engine::Tween;

void AnimatedObjectCover::OnWake() {
    m_ClosedPosition = m_Cover->LocalPosition();
    m_ClosedRotation = m_Cover->LocalEuler();
}

void AnimatedObjectCover::MoveTo(Engine::Vec3 position, Engine::Vec3 euler) {
    Tween::KillAll(*m_Cover);
    Tween::MoveLocal(*m_Cover, position, m_AnimationDuration).SetEase(m_AnimationStyle);
    Tween::RotateLocal(*m_Cover, Engine::FromEuler(euler), m_AnimationDuration).SetEase(m_AnimationStyle);
}

}  // namespace Trekmont
