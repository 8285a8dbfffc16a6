/*
 * Loads all key bindings, settles clashes between them and tells which keys an action may have.
 */
#include "store/Game/Input/InputDataHolder.h"

#include <algorithm>

namespace Velmora::Inputs {

using Engine::KeyCode;

void InputDataHolder::LoadKeyboinds() {
    for (auto& input : inputs) input.LoadKeybinds();
    // The player's own choices stay if possible, so the defaults give way first.
    for (const bool isChosen : {false, true}) {
        for (auto& input : inputs) {
            const auto key = input.selectedKeycode;
            // The first pass handles bindings on their default key, the second those that differ
            // from it. Say one action has R by default, another was given R, and the first must
            // differ from it: the first pass moves the first action to a spare key, and the second
            // pass finds no clash, so the chosen R stays.
            if ((key != input.keycode) != isChosen || (CanHave(input, key) && !IsTaken(input, key))) continue;
            input.ChangeKeybindAndSave(IsTaken(input, input.keycode) ? GetUnusedKey() : input.keycode);
        }
    }
}

bool InputDataHolder::CanHave(const InputData& input, KeyCode key) const {
    return key == input.keycode || std::ranges::find(fixedKeys, key) == fixedKeys.end();
}

bool InputDataHolder::IsTaken(const InputData& input, KeyCode key) const {
    // Any number of actions may have no key, and hidden bindings never clash.
    if (key == KeyCode::None || !input.showInKeybindsUI) return false;
    return std::ranges::any_of(inputs, [&](const InputData& other) {
        return other.showInKeybindsUI && other.selectedKeycode == key && input.MustDiffer(other);
    });
}

KeyCode InputDataHolder::GetUnusedKey() const {
    using enum KeyCode;
    constexpr KeyCode avaibleKeycodeList[] = {R, Y, U, F, G, H, J, O, K, P};  // spare keys
    for (const auto key : avaibleKeycodeList) {
        const auto uses = [key](const InputData& input) {
            // Stricter than IsTaken: a key counts as used even by an action that could share it.
            return input.showInKeybindsUI && input.selectedKeycode == key;
        };
        if (std::ranges::none_of(inputs, uses)) return key;
    }
    return None;
}

}  // namespace Velmora::Inputs
