/*
 * Holds the look and the small building blocks that the parts of the hud share. HudBox reads fill,
 * radius and shadow from the theme, AddBubble puts that style on a row that fits its contents, and
 * AddDayLine is such a bubble with one line of text.
 */
#include "content/screens/HudParts.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/ReservedScreenArea.h"
#include "store/UI/KeyboardUI/KeyCap.h"

namespace Velmora {

using Engine::Theme;
using Engine::Ui;

Engine::BoxStyle HudBox(std::string_view colour) {
    Engine::BoxStyle box{.fill = Theme::GetColour(colour), .radius = Theme::GetSize("radius.control")};
    Theme::AddShadow(box, "hud");
    return box;
}

Engine::SceneObject& AddBubble(Engine::SceneObject& parent, std::string name, std::string_view colour) {
    auto& bubble = Ui::Row(parent, std::move(name), 10);
    bubble.Add<Engine::Box>().style = HudBox(colour);
    // A bubble is there to be read, so presses go through it to whatever lies below.
    bubble.Get<Engine::Box>()->takesPointer = false;
    auto& row = *bubble.Get<Engine::Stack>();
    row.left = 14;
    row.right = 18;
    row.fits = true;
    return bubble;
}

Engine::Label& AddDayLine(Engine::SceneObject& parent, std::string name) {
    auto& bubble = AddBubble(parent, std::move(name), "hud");
    // The line starts 76 below the top edge and ends at 124.
    bubble.Get<Engine::Rect>()->At({0.5f, 1}, {0, -TopBarFoot - 4}).Sized(0, 48);
    bubble.Add<Trekmont::UISystem::ReservedScreenArea>();
    auto& text = Ui::AddLabel(bubble, "text", "", 20, "textOnDark");
    text.italic = true;  // as all messages are
    // Callers get the label to fill in, and reach the bubble as its parent.
    return text;
}

void AddEscapeCap(Engine::Button& button) {
    auto& cap = KeyCap::Add(button.Owner());
    cap.buttons = {button};
    cap.widens = cap.onlyEscape = true;
}

}  // namespace Velmora
