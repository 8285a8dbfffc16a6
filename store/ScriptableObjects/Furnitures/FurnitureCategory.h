/*
 * Sorts furniture into categories and gives each one the text name that NameOf and ValueNamed use.
 */
#pragma once

#include <array>
#include <string_view>

namespace Velmora::Game {

enum class FurnitureCategory {
    None,
    Shelf,
    Mannequin,
    Stand,
    FittingRoom,
    CashierStand,
    StorageShelf,
    DecorationFurnitures,
    Mirror,
    Storage,
};

constexpr auto EnumNames(FurnitureCategory) {
    // Matched by position: Stand is 3 and gets names[3]. Insert a new category at the same place
    // in both lists.
    return std::to_array<std::string_view>({
        "None",
        "Shelf",
        "Mannequin",
        "Stand",
        "FittingRoom",
        "CashierStand",
        "StorageShelf",
        "DecorationFurnitures",
        "Mirror",
        "Storage",
    });
}

}  // namespace Velmora::Game
