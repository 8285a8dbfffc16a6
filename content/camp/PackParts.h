#pragma once

#include <string_view>

#include "engine/ui/Widgets.h"

namespace Engine {
class SceneObject;
}
namespace Trekmont::UISystem {
class PanelUI;
}

namespace Velmora::PackParts {

/// A dark column with a title. Its texts, as all below, are entries of the table "General1".
struct Panel {
    Engine::SceneObject& column;
    Engine::SceneObject& head;  // the title's row
    Trekmont::UISystem::PanelUI& panel;
};
/// Fills `place`, and is hidden at first.
Panel AddPanel(Engine::SceneObject& place, std::string_view title);

Engine::Label& AddText(Engine::SceneObject& parent, std::string_view entry, float size,
                       std::string_view colour = "textOnDark", bool bold = true);
Engine::Button& AddButton(Engine::SceneObject& parent, Engine::ControlStyle style, std::string_view entry,
                          std::string_view icon = "");
/// Along the foot of a recipe, while it is being made.
Engine::Box& AddRecipeProgress(Engine::SceneObject& recipe);
/// Takes up the room that is left in a column.
void AddGap(Engine::SceneObject& column);

}  // namespace Velmora::PackParts
