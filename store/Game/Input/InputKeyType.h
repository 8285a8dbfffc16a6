#pragma once

#include <string_view>

namespace Velmora::Inputs {

/// The actions that the player can bind a key to.
enum class InputKeyType : int {
    Throw = 0,
    StartPlaceModeAndCarryButton = 1,
    CarryOpenCloseObject = 2,
    PlaceableModePlace = 3,
    ShelfAddItemButton = 4,
    ShelfRemoveItemButton = 5,
    FurnitureSellButton = 6,
    OpenPaintStoreButton = 7,
    PaintButton = 8,
    WalkForward,
    WalkBack,
    WalkLeft,
    WalkRight,
    Run,
    Jump,
    Crouch,
    Turn,
    Tools,
    PutAway,
    Reload,
    Drop,
    Shots,
    Build,
    Pack,
    Book,
    Skills,
    Map,
    ExchangeGems,
};

/// As written in the settings and the text tables.
std::string_view NameOf(InputKeyType type);

}  // namespace Velmora::Inputs
