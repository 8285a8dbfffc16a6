/*
 * Maps progress to a point on a chosen easing curve. Interpolate splits the function's number into
 * a family and a variant, and makes the out and in-out variants from the family's in curve.
 */
#include "framework/Motion/Easings.h"

#include <cmath>
#include <numbers>

#include "engine/scene/Tween.h"

namespace Trekmont {
namespace {

constexpr float Pi = std::numbers::pi_v<float>;

float BounceOut(float p) {
    if (p < 4 / 11.0f) return 121 * p * p / 16;
    if (p < 8 / 11.0f) return 363 / 40.0f * p * p - 99 / 10.0f * p + 17 / 5.0f;
    if (p < 9 / 10.0f) return 4356 / 361.0f * p * p - 35442 / 1805.0f * p + 16061 / 1805.0f;
    return 54 / 5.0f * p * p - 513 / 25.0f * p + 268 / 25.0f;
}

/// Only the first curve of each family; the other two are made from it.
float EaseIn(int family, float p) {
    using Engine::Ease;
    // In the order of the enum's families, since the family number is the index.
    constexpr Ease SameAsTweens[] = {Ease::QuadIn, Ease::CubicIn, Ease::QuartIn, Ease::QuintIn,
                                     Ease::SineIn, Ease::CircIn,  Ease::ExpoIn};
    if (family < static_cast<int>(std::size(SameAsTweens))) return Engine::Evaluate(SameAsTweens[family], p);
    // Back to the enum: family 7 gives 22, ElasticEaseIn.
    switch (static_cast<Easings::Function>(1 + family * 3)) {
        case Easings::Function::ElasticEaseIn: return std::sin(13 * Pi / 2 * p) * std::exp2(10 * (p - 1));
        case Easings::Function::BackEaseIn: return p * p * p - p * std::sin(p * Pi);
        default: return 1 - BounceOut(1 - p);
    }
}

}  // namespace

float Easings::Interpolate(float p, Function function) {
    // CubicEaseOut is 5, so the index is 4: family 1, remainder 1.
    const int index = static_cast<int>(function) - 1;
    // Linear has the index -1; numbers outside the enum run straight too.
    if (index < 0 || function > Function::BounceEaseInOut) return p;
    const int family = index / 3;
    switch (index % 3) {
        case 0: return EaseIn(family, p);
        case 1: return 1 - EaseIn(family, 1 - p);
        // A half-size in curve, then its mirror image: quadratic gives 0.125 at 0.25 and 0.875 at
        // 0.75.
        default: return p < 0.5f ? EaseIn(family, 2 * p) / 2 : 1 - EaseIn(family, 2 - 2 * p) / 2;
    }
}

}  // namespace Trekmont
