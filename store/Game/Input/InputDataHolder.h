#pragma once

#include <vector>

#include "store/Game/Input/InputData.h"

namespace Velmora::Inputs {

struct InputDataHolder {
    std::vector<InputData> inputs;

    void LoadKeyboinds();
};

}  // namespace Velmora::Inputs
