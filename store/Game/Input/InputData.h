#pragma once

#include <string>
#include <vector>

#include "engine/input/KeyCode.h"
#include "store/Game/Input/InputKeyType.h"

namespace Velmora::Inputs {

/// One key binding, kept on the device.
struct InputData {
    bool showInKeybindsUI = true;
    InputKeyType inputKeyType = InputKeyType::Throw;
    Engine::KeyCode keycode = Engine::KeyCode::None;  // until the player chooses another
    Engine::KeyCode selectedKeycode = Engine::KeyCode::None;
    std::vector<InputKeyType> cantBeSameKeyList;

    /// Whether the two can't share a key, as both can be used at the same time.
    bool MustDiffer(const InputData& other) const;
    std::string GetSavePath() const;
    void LoadKeybinds();
    void SaveKeybind() const;
    void ResetAndSave();
    void ChangeKeybindAndSave(Engine::KeyCode key);
};

}  // namespace Velmora::Inputs
