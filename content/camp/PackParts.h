#pragma once

#include <string_view>

#include "engine/ui/Widgets.h"

namespace Engine {
class SceneObject;
}
namespace Trekmont::UISystem {
class PanelUI;
class RequirementUI;
}  // namespace Trekmont::UISystem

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
/// What something is made of: fills a row with a material's icon and how much of it is needed.
Trekmont::UISystem::RequirementUI& AddMaterial(Engine::SceneObject& row, float iconSize, float textSize);
/// Takes up the room that is left in a column or a row.
void AddGap(Engine::SceneObject& place);

}  // namespace Velmora::PackParts
