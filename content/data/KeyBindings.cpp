#include "content/data/KeyBindings.h"

#include <algorithm>
#include <utility>

namespace Velmora {

using Engine::KeyCode;
using Inputs::InputKeyType;

Inputs::InputDataHolder KeyBindings() {
    using enum InputKeyType;
    // What can be done at the same time must not share a key.
    const std::vector<std::vector<InputKeyType>> together{
        {Throw, StartPlaceModeAndCarryButton, CarryOpenCloseObject, ShelfAddItemButton, ShelfRemoveItemButton},
        {PlaceableModePlace, FurnitureSellButton},
        {Throw, OpenPaintStoreButton, PaintButton},
    };
    // Whatever has a second action names another key for it: a row for this one would promise what it doesn't do.
    constexpr InputKeyType Unused = ShelfRemoveItemButton;
    Inputs::InputDataHolder holder;
    for (const auto& [type, key] : {
             std::pair{Throw, KeyCode::G},
             {StartPlaceModeAndCarryButton, KeyCode::F},
             {CarryOpenCloseObject, KeyCode::O},
             {PlaceableModePlace, KeyCode::Mouse0},
             {ShelfAddItemButton, KeyCode::E},
             {ShelfRemoveItemButton, KeyCode::Q},
             {FurnitureSellButton, KeyCode::K},
             {OpenPaintStoreButton, KeyCode::P},
             {PaintButton, KeyCode::Mouse0},
         }) {
        auto& binding = holder.inputs.emplace_back();
        binding.inputKeyType = type;
        binding.keycode = key;
        binding.showInKeybindsUI = type != Unused;
        for (const auto& group : together) {
            if (std::ranges::find(group, type) == group.end()) continue;
            for (const auto other : group) {
                if (other != type) binding.cantBeSameKeyList.push_back(other);
            }
        }
    }
    return holder;
}

}  // namespace Velmora
