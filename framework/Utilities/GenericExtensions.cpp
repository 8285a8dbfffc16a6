#include "framework/Utilities/GenericExtensions.h"

#include <cmath>

#include "engine/core/Bounds.h"
#include "engine/core/Random.h"

namespace Trekmont {

using Engine::Random;
using Engine::Vec3;

Vec3 GetRandomPoint(const Engine::Bounds& box) {
    const float x = Random::Range(box.min.x, box.max.x);
    const float y = Random::Range(box.min.y, box.max.y);
    return {x, y, Random::Range(box.min.z, box.max.z)};
}

float Jitter(float value, float jitter) { return value + Random::Range(-jitter, jitter); }

Vec3 Jitter(Vec3 value, float x, float y, float z) {
    const Vec3 most{x, y, z};
    for (int axis = 0; axis < 3; ++axis) {
        value[axis] -= 2 * std::abs(value[axis] * Random::Range(0.0f, most[axis]));
    }
    return value;
}

Vec3 GetNaNSafeVector(Vec3 value) {
    for (int axis = 0; axis < 3; ++axis) {
        if (std::isnan(value[axis])) value[axis] = 0;
    }
    return value;
}

}  // namespace Trekmont
