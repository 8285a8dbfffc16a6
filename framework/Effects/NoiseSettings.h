#pragma once

#include "engine/core/Math.h"
#include "engine/scene/Time.h"

namespace Trekmont {

/// The flicker of a flame, in its light and its sound.
struct NoiseSettings {
    bool Enabled = false;
    float Intensity = 0.05f;
    float Speed = 1;

    /// What it adds to 1 at this moment.
    float Now() const { return Enabled ? Engine::PerlinNoise(Engine::Time::Now() * Speed, 0) * Intensity : 0; }
};

}  // namespace Trekmont
