#pragma once

#include <array>
#include <string_view>

namespace Velmora::Game {

/// The departments that the computer's screens filter by.
enum class ProductsCategoryType { None, OuterWear, UnderWear, Shoes, Hat };

constexpr auto EnumNames(ProductsCategoryType) {
    return std::to_array<std::string_view>({"None", "OuterWear", "UnderWear", "Shoes", "Hat"});
}

}  // namespace Velmora::Game
