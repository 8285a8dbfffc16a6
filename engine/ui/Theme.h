#pragma once

#include <string>
#include <string_view>

#include "engine/core/Colour.h"
#include "engine/scene/Tween.h"

namespace Engine {

struct BoxStyle;

enum class ControlStyle { Primary, Plain, Quiet, Danger, Dark, Action, ActionLead, Tab, Tool, Card, Row, Slot, Hud };
enum class ControlState { Normal, Hover, Pressed, Disabled, Selected };

/// Colours, sizes and times of the interface: assets/ui/theme.json. An unknown name is logged once and shows as magenta
/// or 0.
class Theme {
public:
    static Colour GetColour(std::string_view name);  // "accent"
    static float GetSize(std::string_view path);     // "type.size.body", "radius.card", "space.4"
    static Ease GetEase(std::string_view name);      // "panelIn"
    static BoxStyle GetBox(ControlStyle style, ControlState state);
    /// Of dropdowns and input fields.
    static BoxStyle GetFieldBox(ControlState state);
    static Colour GetTextColour(ControlStyle style, ControlState state);
    static void AddShadow(BoxStyle& box, const std::string& name);  // "panel"
};

}  // namespace Engine
