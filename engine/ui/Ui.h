#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Math.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"

namespace Engine {

class ColourPicker;
class LongList;
class Template;

/// Makes finished interface objects in the theme's look, for templates and screens. Each is a child of `parent` with a
/// Rect; lay it out with that, or put it in a Stack.
///
///     auto& row = Ui::Row(panel, "buttons");
///     auto& buy = Ui::AddButton(row, "buy", ControlStyle::Primary, {"General", "Buy"}, "cart");
///     buy.OnClick.Add(this, &CartScreen::Buy);
class Ui {
public:
    static SceneObject& AddObject(SceneObject& parent, std::string name);
    /// A canvas on the screen.
    static SceneObject& AddScreen(std::string name, int order = 0);

    static SceneObject& Row(SceneObject& parent, std::string name, float spacing = 8);
    static SceneObject& Column(SceneObject& parent, std::string name, float spacing = 8);
    static Box& AddBox(SceneObject& parent, std::string name, const BoxStyle& style);
    /// A panel of the theme: dark over the shop, light in the computer.
    static Box& AddPanel(SceneObject& parent, std::string name, bool dark = true);
    static Label& AddLabel(SceneObject& parent, std::string name, const Wording& text, float size = 18,
                           std::string_view colour = "text", bool bold = true);
    static Image& AddIcon(SceneObject& parent, std::string name, std::string_view icon, float size = 24,
                          std::string_view colour = "text");
    static Button& AddButton(SceneObject& parent, std::string name, ControlStyle style, const Wording& text,
                             std::string_view icon = "");
    static Toggle& AddToggle(SceneObject& parent, std::string name, bool on = false);
    static Slider& AddSlider(SceneObject& parent, std::string name, float lowest = 0, float highest = 1);
    static Dropdown& AddDropdown(SceneObject& parent, std::string name, std::vector<Wording> options = {});
    static InputField& AddInputField(SceneObject& parent, std::string name, Wording placeholder = "");
    /// 320 x 232, its bar 28 high at the bottom.
    static ColourPicker& AddColourPicker(SceneObject& parent, std::string name);
    /// Scrolls a column (or what you put there instead) in `content`.
    static ScrollArea& AddScrollArea(SceneObject& parent, std::string name);
    /// Cells of at least that width, as many per line as fit; 0 is one column.
    static LongList& AddLongList(SceneObject& parent, std::string name, const Template& row, Vec2 cell,
                                 float spacing = 8);
    static Box& AddProgress(SceneObject& parent, std::string name, float amount, std::string_view colour = "positive");
    static Box& AddBadge(SceneObject& parent, std::string name, const Wording& text, std::string_view fill,
                         std::string_view textColour, std::string_view icon = "");
    /// The label of a button, a badge or the like.
    static Label& LabelOf(const SceneObject& control);
    static Label& LabelOf(const Component& control) { return LabelOf(control.Owner()); }

    /// For lists that grow while they are shown: mirrored if the Stack or Grid that it joins already is.
    static SceneObject& AddCopy(SceneObject& parent, const Template& recipe);
    /// Mirrors what was built so far at and below this object, for right-to-left languages: rows, alignment, sides.
    static void Mirror(SceneObject& object);
};

}  // namespace Engine
