#include "content/data/KeyBindings.h"

#include <algorithm>
#include <utility>

namespace Velmora {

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
    using enum Engine::KeyCode;
    // Everything with a second action has another key for it: a row for this one would promise what it doesn't do.
    constexpr InputKeyType Unused = ShelfRemoveItemButton;
    Inputs::InputDataHolder holder;
    holder.fixedKeys = {
        X,       Space,     T,         Return,      // put back or leave, take the money, use in a third way, answer
        B,       F11,                               // save, fill the screen
        M,       LeftAlt,   RightAlt,               // free the mouse
        UpArrow, DownArrow, LeftArrow, RightArrow,  // walk
        Q,       Delete,                            // in the camp: go to the previous piece, give one up
        Alpha1,  Alpha2,    Alpha3,    Alpha4,     Alpha5, Alpha6};  // in the camp: use the belt
    for (const auto& [type, key] : {
             std::pair{Throw, G},
             {StartPlaceModeAndCarryButton, F},
             {CarryOpenCloseObject, O},
             {PlaceableModePlace, Mouse0},
             {ShelfAddItemButton, E},  // uses whatever the player looks at
             {ShelfRemoveItemButton, Q},
             {FurnitureSellButton, K},
             {OpenPaintStoreButton, P},
             {PaintButton, Mouse0},
             {WalkForward, W},
             {WalkBack, S},
             {WalkLeft, A},
             {WalkRight, D},
             {Run, LeftShift},
             {Jump, Space},
             {Crouch, C},
             {Turn, R},
             {Tools, Tab},
             {PutAway, X},
             {Reload, R},
             {Drop, G},
             {Shots, V},
             {Build, F},
             {Pack, I},
             {Book, B},
             {Skills, L},
             {Map, M},
             {ExchangeGems, N},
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
