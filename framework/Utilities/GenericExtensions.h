#pragma once

#include "engine/core/Math.h"

namespace Engine {
struct Bounds;
}

namespace Trekmont {

Engine::Vec3 GetRandomPoint(const Engine::Bounds& box);
/// Up to `jitter` more or less.
float Jitter(float value, float jitter);
/// Each axis weakened, by its own share of itself.
Engine::Vec3 Jitter(Engine::Vec3 value, float x, float y, float z);
Engine::Vec3 GetNaNSafeVector(Engine::Vec3 value);

}  // namespace Trekmont
