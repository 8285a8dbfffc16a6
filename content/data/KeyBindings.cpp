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
        {Throw, StartPlaceModeAndCarryButton, CarryOpenCloseObject, ShelfAddItemButton, ShelfRemoveItemButton,
         FurnitureSellButton},
        {PlaceableModePlace, StartPlaceModeAndCarryButton, Turn},
        {Throw, OpenPaintStoreButton, PaintButton},
        {ShelfAddItemButton, Tools, Reload, Drop, Shots, Build, Pack, Book},
        {ShelfAddItemButton, Turn, Build, Pack, Book},
        {ShelfAddItemButton, Tools, PutAway, Skills, Map},
    };
    // Whatever has a second action names another key for it: a row for this one would promise what it doesn't do.
    constexpr InputKeyType Unused = ShelfRemoveItemButton;
    Inputs::InputDataHolder holder;
    // Put back and leave, take the money, save, free the mouse, use in a third way, and answer a question.
    holder.fixedKeys = {KeyCode::X, KeyCode::Space, KeyCode::B, KeyCode::M, KeyCode::T, KeyCode::Return};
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
             {WalkForward, KeyCode::W},
             {WalkBack, KeyCode::S},
             {WalkLeft, KeyCode::A},
             {WalkRight, KeyCode::D},
             {Run, KeyCode::LeftShift},
             {Jump, KeyCode::Space},
             {Crouch, KeyCode::C},
             {Turn, KeyCode::R},
             {Tools, KeyCode::Tab},
             {PutAway, KeyCode::X},
             {Reload, KeyCode::R},
             {Drop, KeyCode::G},
             {Shots, KeyCode::V},
             {Build, KeyCode::F},
             {Pack, KeyCode::I},
             {Book, KeyCode::B},
             {Skills, KeyCode::L},
             {Map, KeyCode::M},
             {ExchangeGems, KeyCode::N},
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
        // One walks and jumps whatever else one does, and gems are always at hand.
        for (int other = 0; other <= static_cast<int>(ExchangeGems); ++other) {
            const auto isAlways = [](InputKeyType each) {
                return (each >= WalkForward && each <= Crouch) || each == ExchangeGems;
            };
            const auto another = static_cast<InputKeyType>(other);
            if (another != type && (isAlways(type) || isAlways(another))) binding.cantBeSameKeyList.push_back(another);
        }
    }
    return holder;
}

}  // namespace Velmora
