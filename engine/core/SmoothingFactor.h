#pragma once

#include <cmath>

namespace Engine {

/// For a value that approaches its goal ever more slowly: the share of the remaining way to cover in that time. The
/// result doesn't depend on the frame rate.
///
///     alpha = Lerp(alpha, wanted, SmoothingFactor(pace, Time::Delta()));
inline float SmoothingFactor(float pace, float seconds) { return 1 - std::exp(-pace * seconds); }

}  // namespace Engine
