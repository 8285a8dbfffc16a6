/*
 * Tells ground coverings from wall paints and gives each kind its name as text.
 */
#pragma once

#include <array>
#include <string_view>

namespace Velmora::Game {

enum class PaintAreaType { Ground, Wall };

// In the order of the enumerators.
constexpr auto EnumNames(PaintAreaType) { return std::to_array<std::string_view>({"Ground", "Wall"}); }

}  // namespace Velmora::Game
