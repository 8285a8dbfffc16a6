#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"

namespace Engine {

void Toggle::Set(bool value) {
    if (on == value) return;
    SetQuietly(value);
    OnChanged(value);
}

void Toggle::SetQuietly(bool value) {
    on = value;
    Restyle();
}

void Toggle::OnPointerClick(PointerEvent& event) {
    if (event.button == 0 && IsInteractable()) Set(!on);
}

void Toggle::Restyle() {
    const auto state = State();
    const bool disabled = state == ControlState::Disabled;
    if (auto* track = Owner().Get<Box>()) {
        track->style.fill = Theme::GetColour(disabled                     ? "controlDisabled"
                                             : on                         ? "positive"
                                             : state == ControlState::Hover ? "textMuted"
                                                                          : "lineStrong");
    }
    if (auto* knob = Owner().Find("knob")) {
        // Under the finger the knob stretches towards where it will go.
        const float size = 38;
        knob->Get<Rect>()->At({on ? 1.0f : 0.0f, 0.5f}, {on ? -5.0f : 5.0f, 0}).Sized(IsPressed() ? 46 : size, size);
        knob->Get<Box>()->style.fill = Theme::GetColour(disabled ? "surface" : "surfaceRaised");
    }
    if (auto* focus = Owner().Find("focus")) focus->SetActive(state == ControlState::Selected);
}

}  // namespace Engine
