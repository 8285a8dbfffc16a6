/*
 * Holds the tuning of one shake: SpringShake reads Decay at the share of Duration gone by.
 */
#pragma once

#include "engine/animation/Curve.h"
#include "engine/core/Math.h"

namespace Trekmont {

struct ShakeSettings {
    Engine::Vec3 PositionAmplitude{0};
    Engine::Vec3 RotationAmplitude{0};
    Engine::Curve Decay{{{0, 1}, {1, 0}}};  // over its duration
    float Duration = 2;
    float Speed = 1;
};

}  // namespace Trekmont
