#include "store/UI/KeyboardUI/ActionKeys.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Widgets.h"

namespace Velmora {

using Engine::ControlStyle;
using Engine::Vec2;

namespace {

constexpr float Gap = 12;

Vec2 ThemeSize(const std::string& name) {
    return {Engine::Theme::GetSize(name + ".0"), Engine::Theme::GetSize(name + ".1")};
}

}  // namespace

/// Or the second tap on "Take" would meet "Place it", and put back what the first one took.
const ActionKeys::Key* ActionKeys::ChooseLead() {
    if (leading && leading->IsPressed()) kept = leading;
    if (kept && !kept->Owner().ActiveSelf()) kept = nullptr;
    const Key* lead = nullptr;
    for (const auto& key : keys) {
        if (key.leads == NeverLeads || !key.button->Owner().ActiveSelf()) continue;
        if (kept == key.button) return &key;
        if (!lead || key.leads < lead->leads) lead = &key;
    }
    return lead;
}

void ActionKeys::OnLateFrame() {
    const Key* lead = ChooseLead();
    leading = lead ? lead->button : nullptr;
    const Vec2 corner = ThemeSize("size.actionLead"), small = ThemeSize("size.actionKey");
    float above = corner.y + Gap;
    for (const auto& key : keys) {
        if (!key.button->Owner().ActiveSelf()) continue;
        if (&key == lead) {
            Put(*key.button, Shape::Lead, Vec2(0));
        } else if (key.cell == Vec2(0)) {
            Put(*key.button, Shape::Wide, {0, above});
            above += 60 + Gap;
        } else {
            const Vec2 cell = key.cell - Vec2(1, 0);
            Put(*key.button, Shape::Small, Vec2(corner.x + Gap, 0) + cell * (small + Gap));
        }
    }
}

void ActionKeys::Put(Engine::Button& button, Shape shape, Vec2 fromCorner) {
    auto& object = button.Owner();
    auto& rect = *object.Get<Engine::Rect>();
    const bool leads = shape == Shape::Lead;
    const Vec2 corner = ThemeSize("size.actionLead");
    const Vec2 size = leads ? corner : shape == Shape::Wide ? Vec2(corner.x, 60) : ThemeSize("size.actionKey");
    // By its middle, from where a press shrinks it.
    rect.At({1, 0});
    rect.pivot = Vec2(0.5f);
    rect.anchoredPosition = Vec2(-fromCorner.x - size.x / 2, fromCorner.y + size.y / 2);
    constexpr float Padding = 8, TwoLines = 50;
    auto& label = *object.Find("label")->Get<Engine::Label>();
    label.fontSize = leads ? 22 : 17;
    if (leads && label.PreferredWithin(size.x - 2 * Padding).y > TwoLines) label.fontSize = 17;
    if (rect.size == size) return;

    rect.size = size;
    button.style = leads ? ControlStyle::ActionLead : ControlStyle::Action;
    auto& stack = *object.Get<Engine::Stack>();
    stack.axis = shape == Shape::Wide ? Engine::Stack::Axis::Row : Engine::Stack::Axis::Column;
    stack.left = stack.right = Padding;
    const float icon = leads ? 46 : shape == Shape::Wide ? 24 : 32;
    object.Find("icon")->Get<Engine::Rect>()->Sized(icon, icon);
    label.smallestSize = 14;  // a long word keeps its distance from the edges
    label.wraps = true;
    label.Owner().Get<Engine::Rect>()->size = shape == Shape::Wide ? Vec2(78, 44) : Vec2(0);
    auto& hint = *object.Find("key")->Get<Engine::Label>();
    hint.fontSize = leads ? 13 : 14;  // "Space" beside the icon
    hint.colour = Engine::Theme::GetColour(leads ? "textOnAccent" : "textOnDarkMuted");
    hint.Owner().Get<Engine::Rect>()->anchoredPosition = leads ? Vec2(8, -9) : Vec2(9, -3);  // within its corner
}

}  // namespace Velmora
