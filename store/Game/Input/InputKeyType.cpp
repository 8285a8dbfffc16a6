#include "store/Game/Input/InputKeyType.h"

namespace Velmora::Inputs {

std::string_view NameOf(InputKeyType type) {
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
    };
    return Names[static_cast<int>(type)];
}

}  // namespace Velmora::Inputs
