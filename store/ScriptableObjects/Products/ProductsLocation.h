/*
 * Lists the places for products and pairs each with its name as text.
 */
#pragma once

#include <array>
#include <string_view>

namespace Velmora::Game {

/// Where a product is worn or placed.
enum class ProductsLocation { None, UpperBody, LowerBody, FullBody, Shoes, Head, Face, Regular, Hat };

// A name's index is its enumerator's value, so a new place goes into both lists at the same
// position: FullBody is 3 in each.
constexpr auto EnumNames(ProductsLocation) {
    return std::to_array<std::string_view>({
        "None",
        "UpperBody",
        "LowerBody",
        "FullBody",
        "Shoes",
        "Head",
        "Face",
        "Regular",
        "Hat",
    });
}

}  // namespace Velmora::Game
