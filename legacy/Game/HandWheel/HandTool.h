#pragma once

#include <optional>
#include <string>

#include "engine/core/Ref.h"
#include "engine/text/Wording.h"

namespace Engine {
class Template;
}

namespace Hollwick {

enum class VisualTutorialType : int;

enum class HandTool { None, Tablet, GarageControl, Sponge, Spray, PaintBrush, Expression, Treasure };

/// Everything that differs between the wheel's tools.
struct HandToolInfo {
    HandTool tool;
    Engine::Wording name;
    std::string icon;
    Engine::Ref<const Engine::Template> hand = {};  // none for tools that have a screen of their own and are never held
    std::optional<VisualTutorialType> lesson = {};  // when it is first taken
};

}  // namespace Hollwick
