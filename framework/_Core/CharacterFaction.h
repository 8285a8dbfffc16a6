#pragma once

namespace Trekmont {

/// Flags.
enum class CharacterFaction : int { Generic = 1, Player = 2, Boar = 4 };

}  // namespace Trekmont
