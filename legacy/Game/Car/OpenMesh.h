#pragma once

#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"

namespace Hollwick {

/// Builds a model from the text that SaveMesh writes. The file may come from anywhere: what makes no sense is left out
/// and logged, and a file that can't be read leaves the last model as it is.
class OpenMesh : public Engine::Component {
public:
    static constexpr const char* File = "model.vrex";

    Engine::Ref<Engine::SceneObject> model;  // the last one, below this object

    /// Does nothing without a file.
    void OnClickOpen();

    /// Mirrored. None if a mesh can't be read.
    Engine::SceneObject* StrToModel(std::string_view text, std::string_view separator);
    /// Adds one mesh; false when its numbers make no sense.
    static bool StrToGameObjectMesh(Engine::SceneObject& parent, std::string_view record, std::string_view separator);
    static std::optional<std::vector<Engine::Vec3>> StrToV3Arr(std::string_view text, std::string_view separator);
    static std::optional<std::vector<std::uint32_t>> StrToIntArr(std::string_view text);
    static Engine::Colour StrToColour(std::string_view text);
};

}  // namespace Hollwick
