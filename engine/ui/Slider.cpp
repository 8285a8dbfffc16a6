/*
 * Keeps a slider's value inside its range and turns the pointer's place along "run" into that
 * value. Changes end in SetQuietly, which rounds, clamps and restyles; Set adds the OnChanged call
 * if the value really moved. A press stores the grip that later drags subtract, so the knob keeps
 * its distance from the pointer.
 */
#include <algorithm>
#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"

namespace Engine {

void Slider::SetRange(float newLowest, float newHighest, bool whole) {
    lowest = newLowest;
    // std::clamp needs ordered bounds, so a highest below the lowest is raised to it.
    highest = std::max(newLowest, newHighest);
    wholeNumbers = whole;
    // Fits the old value into the new range and may call OnChanged: 8 in a range of 0 to 5 becomes
    // 5.
    Set(value);
}

void Slider::Set(float newValue) {
    const float before = value;
    SetQuietly(newValue);
    if (value != before) OnChanged(value);
}

void Slider::SetQuietly(float newValue) {
    // Rounded, not cut: 0.29 * 100 is a hair less than 29.
    if (wholeNumbers) newValue = std::round(newValue);
    // std::clamp would let NaN through, and NaN differs even from itself, so Set would report a
    // change each time.
    value = std::isnan(newValue) ? lowest : std::clamp(newValue, lowest, highest);
    Restyle();
}

/// A knob that is taken beside its middle stays where it is until the pointer moves.
void Slider::OnPointerDown(PointerEvent& event) {
    Control::OnPointerDown(event);
    const auto* knob = Owner().Find("run/knob");
    const auto* rect = knob ? knob->Get<Rect>() : nullptr;
    const auto point = rect ? rect->FromScreen(event.position) : std::nullopt;
    if (!point) return;
    // With a knob 36 wide, a press 10 right of its middle sets grip to 10 and moves nothing. A
    // press 30 away is beyond 18, so grip is 0 and the knob jumps there.
    const float beside = point->x - rect->LayoutArea().Centre().x;
    const bool isOnKnob = std::abs(beside) < rect->LayoutSize().x / 2;
    grip = isOnKnob ? beside : 0;
    if (!isOnKnob) MoveTo(event);
}
void Slider::OnDrag(PointerEvent& event) { MoveTo(event); }

void Slider::MoveTo(const PointerEvent& event) {
    const auto* run = Owner().Find("run");
    if (!IsPressed() || !run) return;
    const auto* rect = run->Get<Rect>();
    const auto point = rect->FromScreen(event.position);
    const Area area = rect->LayoutArea();
    if (!point || area.Size().x <= 0) return;
    // On a run 200 wide with a range of 0 to 10, a pointer 60 from the left with a grip of 10
    // gives 50 / 200, so 2.5.
    Set(Lerp(lowest, highest, (point->x - grip - area.min.x) / area.Size().x));
}

void Slider::Restyle() {
    const auto state = State();
    const bool disabled = state == ControlState::Disabled;
    const float share = InverseLerp(lowest, highest, value);
    const bool dark = style == ControlStyle::Dark;
    const Colour strong = Theme::GetColour(disabled ? "textDisabled" : dark ? "selectedOnDark" : "selected");
    if (auto* track = Owner().Find("track")) {
        track->Get<Box>()->style.fill = Theme::GetColour(dark ? "surfaceDarkControl" : "line");
    }
    if (auto* fill = Owner().Find("run/fill")) {
        fill->Get<Rect>()->anchorMax.x = share;
        fill->Get<Box>()->style.fill = strong;
    }
    if (auto* knob = Owner().Find("run/knob")) {
        const float size = state == ControlState::Pressed ? 44 : 36;
        auto& rect = *knob->Get<Rect>();
        rect.anchorMin.x = rect.anchorMax.x = share;
        rect.Sized(size, size);
        auto& style = knob->Get<Box>()->style;
        style.border = strong;
        style.fill = Theme::GetColour(disabled                       ? "controlDisabled"
                                      : state == ControlState::Hover ? "controlHover"
                                                                     : "surfaceRaised");
        if (auto* focus = knob->Find("focus")) focus->SetActive(state == ControlState::Selected);
    }
}

}  // namespace Engine
