#pragma once

#include <vector>

#include "store/Game/Input/InputData.h"

namespace Velmora::Inputs {

struct InputDataHolder {
    std::vector<InputData> inputs;

    void LoadKeyboinds() {
        for (auto& input : inputs) input.LoadKeybinds();
    }
};

}  // namespace Velmora::Inputs
