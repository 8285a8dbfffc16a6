#pragma once

#include <map>
#include <string>

#include "engine/core/Colour.h"

namespace Trekmont {

/// How a thing shines while it is looked at.
struct MaterialChangerInfo {
    Engine::Colour emission{1, 1, 1, 0.12f};
    std::map<std::string, float> floats;  // by the material's names for them
};

}  // namespace Trekmont
