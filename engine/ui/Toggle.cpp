/*
 * Flips a two-state switch and slides its knob across. A click with button 0 goes through Set,
 * which starts the move and raises OnChanged, while SetQuietly jumps to the end without an event.
 * Both call Restyle, which colours the track by `on` and places the knob by `slide`.
 */
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"

namespace Engine {

void Toggle::Set(bool value) {
    if (on == value) return;
    on = value;
    Restyle();
    Tween::KillAll(*this);
    // The move starts from the present `slide`, so a click halfway turns the knob back from where
    // it is.
    const auto move = [this](float place) {
        slide = place;
        Restyle();
    };
    Tween::Value(
        *this, [this] { return slide; }, move, on ? 1.0f : 0.0f, Theme::GetSize("duration.hover"))
        .Unscaled();
    OnChanged(value);
}

void Toggle::SetQuietly(bool value) {
    on = value;
    slide = on ? 1.0f : 0.0f;
    // A move still under way would go on writing to `slide`.
    Tween::KillAll(*this);
    Restyle();
}

void Toggle::OnPointerClick(PointerEvent& event) {
    if (event.button == 0 && IsInteractable()) Set(!on);
}

void Toggle::Restyle() {
    const auto state = State();
    const bool disabled = state == ControlState::Disabled;
    if (auto* track = Owner().Get<Box>()) {
        track->style.fill = Theme::GetColour(disabled                       ? "controlDisabled"
                                             : on                           ? "positive"
                                             : state == ControlState::Hover ? "textMuted"
                                                                            : "lineStrong");
    }
    // On an 84 wide track the 38 wide knob's left edge goes from 5 (off) to 84 - 5 - 38 = 41 (on).
    if (auto* knob = Owner().Find("knob")) {
        // Under the finger the knob stretches towards where it will go.
        knob->Get<Rect>()->At({slide, 0.5f}, {Lerp(5, -5, slide), 0}).Sized(IsPressed() ? 46 : 38, 38);
        knob->Get<Box>()->style.fill = Theme::GetColour(disabled ? "surface" : "surfaceRaised");
    }
    if (auto* focus = Owner().Find("focus")) focus->SetActive(state == ControlState::Selected);
}

}  // namespace Engine
