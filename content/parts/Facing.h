#pragma once

namespace Velmora {

/// Which way a model or a building looks, in degrees.
inline constexpr float FacingNorth = 0, FacingEast = 90, FacingSouth = 180, FacingWest = 270;

}  // namespace Velmora
