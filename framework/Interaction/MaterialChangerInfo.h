#pragma once

#include <string>
#include <vector>

#include "engine/core/Colour.h"

namespace Trekmont {

template <class T>
struct ShaderProperty {
    std::string PropertyName;
    T PropertyValue;
};

/// How a thing looks while the player looks at it: the material properties that change.
struct MaterialChangerInfo {
    std::vector<ShaderProperty<Engine::Colour>> m_ColorProperties{{"_EmissionColor", {1, 1, 1, 0.12f}}};
    std::vector<ShaderProperty<float>> m_FloatProperties;
    std::vector<ShaderProperty<int>> m_IntProperties;
};

}  // namespace Trekmont
