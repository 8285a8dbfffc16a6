#pragma once

namespace Trekmont::BuildingSystem {

/// Follows the view, waits for its materials, or is finished. Saved structures hold these numbers.
enum class BuildableActivationState : int { Disabled = 0, Preview = 1, Placed = 2 };

}  // namespace Trekmont::BuildingSystem
