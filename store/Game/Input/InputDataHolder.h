#pragma once

#include <vector>

#include "store/Game/Input/InputData.h"

namespace Velmora::Inputs {

struct InputDataHolder {
    std::vector<InputData> inputs;
    std::vector<Engine::KeyCode> fixedKeys;  // always do the same, whatever else the player chooses

    /// Two that were chosen before they had to differ, do so afterwards.
    void LoadKeyboinds();
    /// Who begins with a fixed key can have it back.
    bool CanHave(const InputData& input, Engine::KeyCode key) const;
    /// By another one, which may not share it.
    bool IsTaken(const InputData& input, Engine::KeyCode key) const;
    /// One that can be given to any of them; none when all are in use.
    Engine::KeyCode GetUnusedKey() const;
};

}  // namespace Velmora::Inputs
