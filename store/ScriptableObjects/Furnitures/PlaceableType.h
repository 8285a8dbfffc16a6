/*
 * Defines kinds of displays as single bits, so that one value can hold several, joined with | and
 * tested with HasAny.
 */
#pragma once

namespace Velmora::Game {

/// Kinds of displays, to be combined.
enum class PlaceableType {
    None = 0,
    Mannequin = 1,
    Shelf = 2,
    StorageBox = 4,
    Shoes = 8,
    Hat = 16,
    StorageShelf = 32,
    PlaceableAndCarryable = 64,
};

constexpr PlaceableType operator|(PlaceableType a, PlaceableType b) {
    return static_cast<PlaceableType>(static_cast<int>(a) | static_cast<int>(b));
}
constexpr bool HasAny(PlaceableType set, PlaceableType wanted) {
    // One shared bit is enough: Shelf | Hat is 18, and 18 & 16 is 16, so Hat is found. None on
    // either side gives false.
    return (static_cast<int>(set) & static_cast<int>(wanted)) != 0;
}

}  // namespace Velmora::Game
