#pragma once

namespace Hollwick {

/// Where a piece of furniture may stand. `Terrain` is for gardens.
enum class BuildType : int { Ground, OnTable, GroundAndOnTable, Terrain };

}  // namespace Hollwick
