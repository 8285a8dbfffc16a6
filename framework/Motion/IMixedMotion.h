#pragma once

#include "engine/core/Math.h"

namespace Trekmont {

/// One of the movements that a MotionMixer adds up.
class IMixedMotion {
public:
    virtual ~IMixedMotion() = default;
    virtual Engine::Vec3 Position() const = 0;
    virtual Engine::Quat Rotation() const = 0;
    virtual void FixedStepTransform(float deltaTime) = 0;
    virtual void FrameStepTransform(float deltaTime) = 0;
};

}  // namespace Trekmont
