/*
 * Opens and closes a cover by moving it between its closed pose and that pose plus two offsets.
 */
#pragma once

#include "engine/scene/Component.h"
#include "framework/Motion/Easings.h"

namespace Trekmont {

/// A lid or a flap that opens and closes smoothly, from wherever it is.
class AnimatedObjectCover : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> m_Cover;
    float m_AnimationDuration = 1;
    Easings::Function m_AnimationStyle = Easings::Function::QuadraticEaseInOut;
    // Added to the closed angles: 10 when closed and an offset of 90 open to 100.
    Engine::Vec3 m_OpenRotationOffset{0};
    Engine::Vec3 m_OpenPositionOffset{0};

    void DoOpenAnimation() { MoveTo(m_ClosedPosition + m_OpenPositionOffset, m_ClosedRotation + m_OpenRotationOffset); }
    void DoCloseAnimation() { MoveTo(m_ClosedPosition, m_ClosedRotation); }

    void OnWake() override;

private:
    void MoveTo(Engine::Vec3 position, Engine::Vec3 euler);
    Engine::Sequence Move(Engine::Vec3 position, Engine::Quat rotation);

    // Filled in OnWake, which must run before either animation; until then the targets would be
    // reckoned from zero.
    Engine::Vec3 m_ClosedPosition{0};
    Engine::Vec3 m_ClosedRotation{0};
};

}  // namespace Trekmont
