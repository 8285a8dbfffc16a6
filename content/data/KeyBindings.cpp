#include "content/data/KeyBindings.h"

#include <algorithm>
#include <utility>

namespace Velmora {

using Engine::KeyCode;
using Inputs::InputKeyType;

namespace {

bool MayNotShareKey(InputKeyType one, InputKeyType other) {
    using enum InputKeyType;
    if (one == other) return false;
    // Actions that are possible at the same time.
    static const std::vector<std::vector<InputKeyType>> together{
        {Throw, StartPlaceModeAndCarryButton, CarryOpenCloseObject, ShelfAddItemButton, ShelfRemoveItemButton,
         FurnitureSellButton},
        {ShelfAddItemButton, PlaceableModePlace, StartPlaceModeAndCarryButton, Turn, Tools, Skills, Map},
        {Throw, OpenPaintStoreButton, PaintButton},
        {ShelfAddItemButton, Tools, Reload, Drop, Shots, Build, Pack, Book},
        {ShelfAddItemButton, Turn, Tools, Build, Pack, Book},
        {ShelfAddItemButton, Tools, PutAway, Skills, Map},
    };
    // The player can walk and jump whatever else he does, and exchange gems at any time.
    const auto isAlways = [](InputKeyType type) {
        return (type >= WalkForward && type <= Crouch) || type == ExchangeGems;
    };
    return isAlways(one) || isAlways(other) || std::ranges::any_of(together, [=](const auto& group) {
               return std::ranges::count(group, one) && std::ranges::count(group, other);
           });
}

}  // namespace

Inputs::InputDataHolder KeyBindings() {
    using enum InputKeyType;
    // Everything with a second action has another key for it: a row for this one would promise what it doesn't do.
    constexpr InputKeyType Unused = ShelfRemoveItemButton;
    Inputs::InputDataHolder holder;
    // Put back and leave, take the money, save, free the mouse, use in a third way, and answer a question.
    holder.fixedKeys = {KeyCode::X, KeyCode::Space, KeyCode::B, KeyCode::M, KeyCode::T, KeyCode::Return};
    for (const auto& [type, key] : {
             std::pair{Throw, KeyCode::G},
             {StartPlaceModeAndCarryButton, KeyCode::F},
             {CarryOpenCloseObject, KeyCode::O},
             {PlaceableModePlace, KeyCode::Mouse0},
             {ShelfAddItemButton, KeyCode::E},  // uses whatever the player looks at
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
        for (int i = 0; i <= static_cast<int>(ExchangeGems); ++i) {
            const auto other = static_cast<InputKeyType>(i);
            if (MayNotShareKey(type, other)) binding.cantBeSameKeyList.push_back(other);
        }
    }
    return holder;
}

}  // namespace Velmora
