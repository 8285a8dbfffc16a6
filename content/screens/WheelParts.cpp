/*
 * Builds a wheel of choices: a canvas with a dimming shade, a circle of wedges, a disc in the
 * middle and an arrow. AddPage makes the canvas and returns the circle; the caller's wheel
 * component then goes on the circle's parent, "root", and Finish connects it. Slots, middle and
 * arrow are added to the circle afterwards. Size and Hole are diameters that the drawing and the
 * wheel's ring share.
 */
#include "content/screens/WheelParts.h"

#include <string>

#include "content/screens/ScreenParts.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/PanelUI.h"
#include "store/UI/KeyboardUI/BoundKey.h"
#include "store/UI/KeyboardUI/KeyCap.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"
#include "store/UI/KeyboardUI/PartsForDevice.h"

namespace Velmora {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;
using Engine::Vec2;
using Trekmont::UISystem::WheelUI;

namespace {

// The angles of the style are parts of a full turn, given around zero; middle moves both to where
// the wedge belongs.
Engine::Wedge& AddWedge(SceneObject& circle, float middle, float size, const Engine::WedgeStyle& style) {
    auto& wedge = Ui::AddObject(circle, "wedge").Add<Engine::Wedge>();
    wedge.Owner().Get<Rect>()->Sized(size, size);
    wedge.takesPointer = false;
    wedge.style = style;
    wedge.style.from += middle;
    wedge.style.to += middle;
    return wedge;
}

/// Only for fingers: mouse and keys show by themselves what they point at.
void AddFingersHint(SceneObject& shade) {
    // The height that a circle of 600 leaves below itself in a view of 720: 60.
    constexpr float Below = (720 - WheelParts::Size) / 2;
    auto& hint = Ui::AddLabel(shade, "hint", {"KeyboardManagement", "Tap a choice"}, 18, "textOnDark");
    hint.align = Engine::Align::Centre;
    hint.Owner().Get<Rect>()->Across(0, Below);
    // AddClosingKey fetches this same component from the shade, so the hint must be added before
    // it.
    shade.Add<PartsForDevice>().forThumbs = {hint.Owner()};
}

/// A tap leaves the wheel open: a player who did that looks for the way out.
void AddClosingKey(SceneObject& shade, WheelUI& wheel) {
    auto& row = Ui::Row(shade, "close", 10);
    row.Get<Rect>()->At({0.5f, 0}, {0, 12}).Sized(0, 36);
    row.Get<Engine::Stack>()->fits = true;
    row.Get<Engine::Stack>()->across = Engine::Stack::Place::Middle;
    // Takes the button from the wheel, so m_Page must be set before this runs.
    KeyCap::Add(row).buttons = {wheel.m_Page};
    wheel.m_KeyDoes = Ui::AddLabel(row, "text", "", 18, "textOnDark");
    shade.Get<PartsForDevice>()->forKeys = {row};
}

}  // namespace

SceneObject& WheelParts::AddPage(SceneObject& screen) {
    auto& canvas = screen.AddChild("wheel");  // not mirrored: a circle has no reading side
    canvas.Add<Engine::Canvas>().order = 20;
    auto& root = Ui::AddObject(canvas, "root");
    root.Get<Rect>()->Fill();
    // Starts invisible, though the object is active.
    root.Add<Engine::CanvasGroup>().alpha = 0;
    auto& shade = Ui::AddBox(root, "shade", {.fill = Theme::GetColour("scrim")}).Owner();
    shade.Get<Rect>()->Fill();
    AddFingersHint(shade);
    auto& circle = Ui::AddObject(root, "circle");
    circle.Get<Rect>()->Sized(Size, Size);
    // Neither the wedges nor what callers put into the slots can catch the pointer.
    circle.Add<Engine::CanvasGroup>().blocksPointer = false;
    return circle;
}

// Expects the wheel on the "root" from AddPage, because it looks for "shade" right below its
// owner. The button comes first, as the closing key shows it.
void WheelParts::Finish(WheelUI& wheel, SceneObject& hud) {
    auto& root = wheel.Owner();
    auto& button = root.Add<Engine::Button>();
    BoundKey::Bind(button, Inputs::InputKeyType::Tools);
    wheel.m_Page = button;
    AddClosingKey(*root.Find("shade"), wheel);
    wheel.m_Panel = root.Add<Trekmont::UISystem::PanelUI>();
    wheel.m_Sensitivity = 20;
    // Radii from the diameters: the ring that counts as pointing at a choice runs from 120 to 300.
    wheel.m_RingFrom = Hole / 2;
    wheel.m_RingTo = Size / 2;
    ScreenParts::HideWhileShown(hud, *wheel.m_Panel);
}

void WheelParts::OpenWith(Trekmont::UISystem::KeyboardUI_Template& key, WheelUI& wheel) {
    key.OnDown.Add(&wheel, &WheelUI::StartInspection);
    key.OnUp.Add(&wheel, &WheelUI::LetGo);
}

// Slot 0 is at the top and the others follow at equal shares of the turn. The count must be above
// zero, and the index runs from 0 to count - 1.
WheelParts::Slot WheelParts::AddSlot(SceneObject& circle, int index, int count) {
    // With 8 slots, index 2 gives a share of 0.125 and a middle of -0.25, so its ground spans
    // -0.3125 to -0.1875.
    const float share = 1 / static_cast<float>(count), middle = -share * static_cast<float>(index);
    auto& ground =
        AddWedge(circle, middle, Size, {.from = -share / 2, .to = share / 2, .width = 176, .gap = 8, .radius = 6});
    // A thin arc over the inner part of the ground: its diameter of 272 is a little more than the
    // disc's 240. It covers 0.66 of the share, so the marks of neighbours never meet.
    auto& held =
        AddWedge(circle, middle, Hole + 32, {.from = -share * 0.33f, .to = share * 0.33f, .width = 6, .radius = 3});
    held.colour = Theme::GetColour("selectedOnDark");

    auto& object = Ui::AddObject(circle, "slot " + std::to_string(index + 1));
    // Up, turned by the same angle as the wedge: a middle of -0.25 gives 90 degrees. If the sign
    // changes in one place only, contents and grounds part.
    const Vec2 way = Engine::FromEuler({0, 0, -360 * middle}) * Engine::Vec3(0, 1, 0);
    // Halfway between the radii 120 and 300: 840 / 4 = 210 from the middle.
    object.Get<Rect>()->At(Vec2(0.5f), way * (Size + Hole) / 4.0f).Sized(110, 110);
    return {ground, held, object};
}

SceneObject& WheelParts::AddMiddle(SceneObject& circle) {
    const auto colour = Theme::GetColour("surfaceDark").WithAlpha(0.96f);
    // A radius of half the side makes the box a circle.
    auto& disc = Ui::AddBox(circle, "middle", {.fill = colour, .radius = Hole / 2}).Owner();
    disc.Get<Rect>()->Sized(Hole, Hole);
    return disc;
}

SceneObject& WheelParts::AddArrow(SceneObject& middle, float size) {
    // As large as the disc, so that it turns about the middle of that.
    auto& arrow = Ui::AddObject(middle, "arrow");
    arrow.Get<Rect>()->Fill();
    auto& tip = Ui::AddIcon(arrow, "tip", "play", size, "accent").Owner();
    // The pivot is the tip's own middle, so that the turn below does not move it. For a size of 50
    // that middle lies 20 inside the edge of the disc.
    tip.Get<Rect>()->At({0.5f, 1}, {0, -0.4f * size}).pivot = Vec2(0.5f);
    tip.SetLocalEuler({0, 0, 90});
    return arrow;
}

}  // namespace Velmora
