#pragma once

#include <cmath>

namespace Engine {

/// For what nears its goal the more slowly the closer it is: how much of the way left it goes in that time. Frames of
/// any length bring it equally far.
///
///     alpha = Lerp(alpha, wanted, ShareOfWay(pace, Time::Delta()));
inline float ShareOfWay(float pace, float seconds) { return 1 - std::exp(-pace * seconds); }

}  // namespace Engine
