#pragma once

#include <algorithm>
#include <vector>

#include "store/Game/Input/InputData.h"

namespace Velmora::Inputs {

struct InputDataHolder {
    std::vector<InputData> inputs;
    std::vector<Engine::KeyCode> fixedKeys;  // always do the same, whatever else the player chooses

    void LoadKeyboinds() {
        for (auto& input : inputs) input.LoadKeybinds();
    }
    /// Who begins with a fixed key can have it back.
    bool CanHave(const InputData& input, Engine::KeyCode key) const {
        return key == input.keycode || std::ranges::find(fixedKeys, key) == fixedKeys.end();
    }
};

}  // namespace Velmora::Inputs
