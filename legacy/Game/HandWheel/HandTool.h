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

/// All that differs from one tool of the wheel to the next.
struct HandToolInfo {
    HandTool tool;
    Engine::Wording name;
    std::string icon;
    Engine::Ref<const Engine::Template> hand = {};  // none for what has a screen of its own and is never held
    std::optional<VisualTutorialType> lesson = {};  // when it is first taken
};

}  // namespace Hollwick
