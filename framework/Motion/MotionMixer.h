#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Trekmont {

class IMixedMotion;

/// Moves an object by several movements at once, about one pivot.
class MotionMixer : public Engine::Component {
public:
    enum class UpdateType : int { FrameAndFixedStep, LateFrameAndFixedStep, OnlyFixedStep };

    Engine::Ref<Engine::SceneObject> m_TargetTransform;
    UpdateType m_UpdateType = UpdateType::LateFrameAndFixedStep;  // when the target is moved
    Engine::Vec3 m_PivotPosition{0};                              // in the target's parent

    /// Each later one moves in the space of those before it. Adding one twice is harmless.
    void AddMixedMotion(IMixedMotion& motion);
    void RemoveMixedMotion(IMixedMotion& motion);

    Engine::SceneObject* TargetTransform() const { return m_TargetTransform.Get(); }
    /// Where the target is now, and how it is turned.
    Engine::Vec3 PivotPosition() const;
    Engine::Quat PivotRotation() const;

    void OnFixedStep() override;
    void OnFrame() override;
    void OnLateFrame() override;

private:
    void Mix(float deltaTime);

    std::vector<Engine::Ref<IMixedMotion>> m_MixedMotions;
};

}  // namespace Trekmont
