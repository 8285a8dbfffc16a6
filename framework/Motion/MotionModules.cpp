/*
 * Samples smooth noise over time to get small offsets for three axes.
 */
#include "framework/Motion/MotionModules.h"

#include "engine/core/Random.h"
#include "engine/scene/Time.h"

namespace Trekmont {

Engine::Vec3 NoiseMotionModule::Now() const {
    const float jitter = Engine::Random::Range(0.0f, MaxJitter), time = Engine::Time::Now() * NoiseSpeed;
    // Each axis reads its own line, so they don't move in step; taking off 0.5 centres the noise
    // on zero.
    const auto at = [&](float line) { return Engine::PerlinNoise(jitter + line, time) - 0.5f; };
    return {at(0), at(1), at(2)};
}

}  // namespace Trekmont
