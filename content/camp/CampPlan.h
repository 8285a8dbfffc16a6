#pragma once

#include "engine/core/Math.h"

/// Where things are in the camp. The way to the town is in the north, and the sun stands in the south-west.
namespace Velmora::CampPlan {

inline constexpr Engine::Vec2 Middle{0, 7};
inline constexpr float Edge = 18;  // nobody gets farther from the middle
inline constexpr Engine::Vec3 Start{0, 0.05f, 0};
inline constexpr Engine::Vec2 Fire{-0.45f, 5.4f}, Shed{-7.5f, 12.2f}, Cabin{4.7f, 11.6f};
inline constexpr Engine::Vec2 Mushrooms{1.8f, -6.2f};  // well away from anything he looks for: they make him ill

}  // namespace Velmora::CampPlan
