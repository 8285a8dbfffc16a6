/*
 * Builds a ring of equal wedges, one for each choice, around a dark disc that has room for a name,
 * a note and an arrow. Wedges, pictures and notes are handed to the RadialMenu in the order of the
 * choices, so a place in its ringPieces is also a place in the caller's list. The menu is returned
 * so that the caller can keep it and set more on it.
 */
#include "content/town/RadialMenuScreen.h"

#include <cmath>
#include <numbers>

#include "content/screens/WheelParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Devices/RadialMenu.h"

namespace Velmora {

using Engine::Rect;
using Engine::Theme;
using Engine::Ui;

Hollwick::RadialMenu& AddRadialMenu(Engine::SceneObject& page, const char* table,
                                    const std::vector<RadialMenuChoice>& choices) {
    constexpr float Size = 610, Hole = 250;
    auto& scrim = Ui::AddBox(page, "shade", {.fill = Theme::GetColour("scrim")}).Owner();
    // Reaches 80 beyond the page at two opposite edges, and goes to the front of the list of
    // siblings so that it is drawn behind what the page already holds.
    scrim.Get<Rect>()->Fill(-80, 0, -80, 0);
    scrim.SetSiblingIndex(0);
    auto& ring = Ui::AddObject(page, "ring");
    ring.Get<Rect>()->Sized(Size, Size);
    auto& menu = page.Add<Hollwick::RadialMenu>();  // a finger may begin beside the ring
    menu.table = table;
    menu.hoverSound = {"tab"};
    const float share = 1 / static_cast<float>(choices.size());
    for (std::size_t i = 0; i < choices.size(); ++i) {
        const auto& [name, icon, note] = choices[i];
        const float middle = (static_cast<float>(i) + 0.5f) * share;  // from the right, anticlockwise
        auto& wedge = Ui::AddObject(ring, "wedge").Add<Engine::Wedge>();
        wedge.Owner().Get<Rect>()->Sized(Size, Size);
        // The wedges let the pointer through, because the menu on the page deals with it.
        wedge.takesPointer = false;
        // The wedge is measured in turns clockwise from the top, the middle anticlockwise from the
        // right. With four choices the first has its middle at 0.125, which is also 0.125
        // clockwise, and fills 0 to 0.25, the upper right. The last comes out at -0.625, the same
        // direction as 0.375, the lower right.
        const float clockwise = 0.25f - middle;
        wedge.style = {.from = clockwise - share / 2,
                       .to = clockwise + share / 2,
                       .width = (Size - Hole) / 2,
                       .gap = 6,
                       .radius = 6};

        const float angle = middle * 2 * std::numbers::pi_v<float>;
        // Halfway between the hole's radius of 125 and the outer radius of 305, which is 215.
        const auto place = Engine::Vec2(std::cos(angle), std::sin(angle)) * (Size + Hole) / 4.0f;
        auto& column = Ui::Column(wedge.Owner(), name, 4);
        column.Get<Rect>()->At({0.5f, 0.5f}, place).Sized(110, note.IsEmpty() ? 72.0f : 96.0f);
        column.Get<Engine::Stack>()->across = Engine::Stack::Place::Middle;
        auto& picture = Ui::AddIcon(column, "icon", icon, 64, "surfaceRaised").Owner();
        // Stays empty for a choice without a note, and is passed on like that.
        Engine::Ref<Engine::Label> label;
        if (!note.IsEmpty()) label = Ui::AddLabel(column, "note", note, 18, "textOnDark");
        menu.ringPieces.push_back({wedge, picture, label, name});
    }
    // The disc is 234 across with corners of 117, which makes it a circle and leaves 8 between it
    // and the wedges.
    auto& disc = Ui::AddBox(ring, "middle", {.fill = Theme::GetColour("surfaceDark"), .radius = Hole / 2 - 8}).Owner();
    disc.Get<Rect>()->Sized(Hole - 16, Hole - 16);
    auto& words = Ui::Column(disc, "words", 4);
    words.Get<Rect>()->Fill(30);
    words.Get<Engine::Stack>()->along = Engine::Stack::Place::Middle;
    const auto addText = [&words](float size, const char* colour) -> Engine::Label& {
        auto& label = Ui::AddLabel(words, "text", "", size, colour);
        label.align = Engine::Align::Centre;
        label.wraps = true;
        return label;
    };
    menu.nameText = addText(25, "textOnDark");
    menu.noteText = addText(32, "accent");
    menu.arrow = WheelParts::AddArrow(disc, 36);
    return menu;
}

}  // namespace Velmora
