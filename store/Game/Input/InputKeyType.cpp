/*
 * Turns an action into its name by using its enum value as an index.
 */
#include "store/Game/Input/InputKeyType.h"

namespace Velmora::Inputs {

std::string_view NameOf(InputKeyType type) {
    // The order must match the enum's values. The names are also part of the save path, as in
    // "INPUT:Throw", so changing one makes LoadKeybinds miss the stored key and save the default.
    constexpr std::string_view Names[] = {
        "Throw",
        "StartPlaceModeAndCarryButton",
        "CarryOpenCloseObject",
        "PlaceableModePlace",
        "ShelfAddItemButton",
        "ShelfRemoveItemButton",
        "FurnitureSellButton",
        "OpenPaintStoreButton",
        "PaintButton",
        "WalkForward",
        "WalkBack",
        "WalkLeft",
        "WalkRight",
        "Run",
        "Jump",
        "Crouch",
        "Turn",
        "Tools",
        "PutAway",
        "Reload",
        "Drop",
        "Shots",
        "Build",
        "Pack",
        "Book",
        "Skills",
        "Map",
        "ExchangeGems",
    };
    // The value must lie between 0 and 27, the last index of the table.
    return Names[static_cast<int>(type)];
}

}  // namespace Velmora::Inputs
