#pragma once

namespace Hollwick {

/// Where a piece of furniture may stand. What belongs on the terrain is for gardens.
enum class BuildType : int { Ground, OnTable, GroundAndOnTable, Terrain };

}  // namespace Hollwick
