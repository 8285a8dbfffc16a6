/*
 * Turns presses, drags and arrow keys into a knob position, kept as shares from 0 to 1. Pointer
 * and keys go through MoveTo, which announces changes; SetQuietly limits the value and redraws
 * without an event.
 */
#include "engine/ui/Pad.h"

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Rect.h"

namespace Engine {
namespace {

/// A tap is one small step; held, the knob crosses the field in two seconds.
float Steps(KeyCode forward, KeyCode back) {
    const auto step = [](KeyCode key) {
        return Input::WentDown(key) ? 0.01f : Input::IsDown(key) ? Time::UnscaledDelta() * 0.5f : 0.0f;
    };
    return step(forward) - step(back);
}

}  // namespace

void Pad::SetQuietly(Vec2 newValue) {
    // With onlyAcross the height stays in the middle, whatever is passed in.
    value = {Clamp01(newValue.x), onlyAcross ? 0.5f : Clamp01(newValue.y)};
    Restyle();
}

void Pad::MoveTo(Vec2 newValue) {
    const Vec2 before = value;
    SetQuietly(newValue);
    // Compared after limiting, so pushing on against an edge causes no event.
    if (value != before) OnMoved();
}

void Pad::OnPointerDown(PointerEvent& event) {
    Control::OnPointerDown(event);
    if (!IsPressed()) return;
    Focus();
    Follow(event);
}
void Pad::OnDrag(PointerEvent& event) {
    if (IsPressed()) Follow(event);
}

void Pad::Follow(const PointerEvent& event) {
    const auto* rect = Owner().Get<Rect>();
    const auto point = rect->FromScreen(event.position);
    const Area area = rect->LayoutArea();
    // An empty area would make the division below fail.
    if (!point || area.Size().x <= 0 || area.Size().y <= 0) return;
    const Vec2 share = (*point - area.min) / area.Size();
    // The rect's y runs down, the value's up: a quarter from the top gives 0.75.
    MoveTo({share.x, 1 - share.y});
}

void Pad::OnFrame() {
    if (!HasFocus()) return;
    const float across = Steps(KeyCode::RightArrow, KeyCode::LeftArrow);
    // On a mirrored field the value grows to the left, so the step is turned to keep the knob
    // moving with the arrow.
    const bool isTurned = Owner().LocalScale().x < 0;
    const Vec2 step{isTurned ? -across : across, Steps(KeyCode::UpArrow, KeyCode::DownArrow)};
    if (step != Vec2(0)) MoveTo(value + step);
}

void Pad::Restyle() {
    const bool disabled = State() == ControlState::Disabled;
    if (auto* group = Owner().Get<CanvasGroup>()) group->alpha = disabled ? 0.5f : 1;
    if (auto* knob = Owner().Find("knob")) {
        auto& rect = *knob->Get<Rect>();
        // Anchors are shares of the parent too, so the knob keeps its place when the field changes
        // size.
        rect.anchorMin = rect.anchorMax = value;
    }
}

}  // namespace Engine
