#pragma once

#include <vector>

#include "store/Game/Input/InputData.h"

namespace Velmora::Inputs {

struct InputDataHolder {
    std::vector<InputData> inputs;
    std::vector<Engine::KeyCode> fixedKeys;  // always do the same, whatever else the player chooses

    /// Also separates bindings that were saved before they had to differ.
    void LoadKeyboinds();
    /// Fixed keys are only for actions that have them by default.
    bool CanHave(const InputData& input, Engine::KeyCode key) const;
    /// By another action that can't share the key.
    bool IsTaken(const InputData& input, Engine::KeyCode key) const;
    /// A key that is free for every action; none if all are in use.
    Engine::KeyCode GetUnusedKey() const;
};

}  // namespace Velmora::Inputs
