#pragma once

#include <array>
#include <string_view>

namespace Velmora::Game {

/// The people a product is made for.
enum class PersonType { None, Man, Woman };

constexpr auto EnumNames(PersonType) { return std::to_array<std::string_view>({"None", "Man", "Woman"}); }

}  // namespace Velmora::Game
