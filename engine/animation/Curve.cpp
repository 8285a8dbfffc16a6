/*
 * Finds the two keys around a time and blends them with a cubic Hermite curve; the search relies
 * on keys sorted by time.
 */
#include "engine/animation/Curve.h"

#include <algorithm>
#include <cmath>

namespace Engine {

float Curve::Evaluate(float time) const {
    if (keys.empty()) return 0;
    const auto next = std::upper_bound(keys.begin(), keys.end(), time, [](float t, auto& key) { return t < key.time; });
    if (next == keys.begin()) return keys.front().value;
    if (next == keys.end()) return keys.back().value;

    const auto& from = *std::prev(next);
    const auto& to = *next;
    if (!std::isfinite(from.outSlope) || !std::isfinite(to.inSlope)) return from.value;  // a step
    const float span = to.time - from.time;
    const float t = (time - from.time) / span;
    const float t2 = t * t;
    const float t3 = t2 * t;
    // Slopes are per unit of time, so `span` scales them to t, which runs from 0 to 1 between the
    // keys.
    return (2 * t3 - 3 * t2 + 1) * from.value + (t3 - 2 * t2 + t) * span * from.outSlope +
           (3 * t2 - 2 * t3) * to.value + (t3 - t2) * span * to.inSlope;
}

}  // namespace Engine
