#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/render/Model.h"

namespace Engine {

/// Turns glTF (right-handed, -x to the right) into the engine's left-handed space by mirroring x.
class GltfReader {
public:
    /// None for a broken file; `problem` then says what is wrong.
    static std::shared_ptr<Model> Read(const std::vector<std::uint8_t>& file, const std::string& name,
                                       std::string& problem);
};

}  // namespace Engine
