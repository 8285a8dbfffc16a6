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

/// How a thing looks while it is looked at, by the material's names for what changes.
struct MaterialChangerInfo {
    std::vector<ShaderProperty<Engine::Colour>> m_ColorProperties{{"_EmissionColor", {1, 1, 1, 0.12f}}};
    std::vector<ShaderProperty<float>> m_FloatProperties;
    std::vector<ShaderProperty<int>> m_IntProperties;
};

}  // namespace Trekmont
