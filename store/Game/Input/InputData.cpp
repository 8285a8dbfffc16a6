/*
 * Keeps the key of one action in the device's preferences and falls back to the default if nothing
 * usable is stored.
 */
#include "store/Game/Input/InputData.h"

#include <algorithm>

#include "engine/storage/Preferences.h"

namespace Velmora::Inputs {

using Engine::KeyCode;
using Engine::Preferences;

bool InputData::MustDiffer(const InputData& other) const {
    // Looks only in this binding's own list; for a check from both sides, each must list the
    // other.
    return std::ranges::find(cantBeSameKeyList, other.inputKeyType) != cantBeSameKeyList.end();
}

std::string InputData::GetSavePath() const { return "INPUT:" + std::string(NameOf(inputKeyType)); }

void InputData::LoadKeybinds() {
    if (!Preferences::Has(GetSavePath())) return ResetAndSave();
    const auto stored = Preferences::GetString(GetSavePath());
    selectedKeycode = Engine::KeyNamed(stored);
    // None is a valid choice, so it counts as unreadable only if the stored name is a different
    // one. The default then applies, but isn't saved.
    const bool unreadable = selectedKeycode == KeyCode::None && stored != NameOf(KeyCode::None);
    if (unreadable) selectedKeycode = keycode;
}

void InputData::SaveKeybind() const { Preferences::SetString(GetSavePath(), NameOf(selectedKeycode)); }

void InputData::ResetAndSave() { ChangeKeybindAndSave(keycode); }

void InputData::ChangeKeybindAndSave(KeyCode key) {
    selectedKeycode = key;
    SaveKeybind();
}

}  // namespace Velmora::Inputs
