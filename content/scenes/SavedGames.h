#pragma once

namespace Velmora {

/// Slots of the saved games beside the shop's.
constexpr int TownGame = 1, CampGame = 2;

}  // namespace Velmora
