#pragma once

#include <vector>

#include "framework/Motion/IMixedMotion.h"
#include "framework/Motion/Spring.h"
#include "framework/Motion/SpringShake.h"

namespace Trekmont {

/// A movement made of two springs, which take pushes and shakes: one shifts, the other turns.
class SpringMotion : public IMixedMotion {
public:
    Engine::Vec3 Position() const override { return m_PositionSpring.Position(); }
    Engine::Quat Rotation() const override { return m_RotationSpring.Rotation(); }
    void FixedStepTransform(float deltaTime) override;
    void FrameStepTransform(float deltaTime) override;

protected:
    Spring m_PositionSpring{{}, 0};
    Spring m_RotationSpring{{}, 0};
    std::vector<SpringShake> m_Shakes;
};

}  // namespace Trekmont
