/*
 * Offers stateless helpers for readable field names, random points and spreads, and cleaning
 * vectors. The vector functions change their own copy axis by axis and return it.
 */
#include "framework/Utilities/GenericExtensions.h"

#include <cmath>

#include "engine/core/Bounds.h"
#include "engine/core/Random.h"

namespace Trekmont {

using Engine::Random;
using Engine::Vec3;

std::string ToDisplayNameFormat(std::string_view name) {
    // A prefix goes only when something is left after it, so a bare "m_" stays as it is.
    if (name.size() > 2 && name.starts_with("m_")) name.remove_prefix(2);
    if (name.size() > 1 && name.starts_with("_")) name.remove_prefix(1);
    const auto isUpper = [](char c) { return c >= 'A' && c <= 'Z'; };
    const auto isDigit = [](char c) { return c >= '0' && c <= '9'; };
    std::string shown;
    for (const char c : name) {
        const char before = shown.empty() ? ' ' : shown.back();
        const bool inWord = before != ' ' && !isUpper(before);
        // A space precedes a capital or the first digit of a number, unless a capital or a space
        // comes before it: "Slot12" becomes "Slot 12", but "MaxHP2" becomes "Max HP2".
        if (inWord && (isUpper(c) || (isDigit(c) && !isDigit(before)))) shown += ' ';
        shown += c;
    }
    return shown;
}

Vec3 GetRandomPoint(const Engine::Bounds& box) {
    const float x = Random::Range(box.min.x, box.max.x);
    const float y = Random::Range(box.min.y, box.max.y);
    return {x, y, Random::Range(box.min.z, box.max.z)};
}

float Jitter(float value, float jitter) { return value + Random::Range(-jitter, jitter); }

Vec3 Jitter(Vec3 value, float jitter) {
    for (int axis = 0; axis < 3; ++axis) value[axis] = Jitter(value[axis], jitter);
    return value;
}

Vec3 Jitter(Vec3 value, float x, float y, float z) {
    const Vec3 most{x, y, z};
    for (int axis = 0; axis < 3; ++axis) {
        // The absolute amount makes negative values sink too. With a share of 0.1, 10 ends between
        // 8 and 10, and -10 between -12 and -10; 0 stays 0.
        value[axis] -= 2 * std::abs(value[axis] * Random::Range(0.0f, most[axis]));
    }
    return value;
}

float GetRandomFloat(Engine::Vec2 range) { return Random::Range(range.x, range.y); }
int GetRandomInt(glm::ivec2 range) { return Random::RangeInclusive(range.x, range.y); }

Vec3 GetNaNSafeVector(Vec3 value) {
    for (int axis = 0; axis < 3; ++axis) {
        // Only NaN is replaced; an infinite axis passes through unchanged.
        if (std::isnan(value[axis])) value[axis] = 0;
    }
    return value;
}

}  // namespace Trekmont
