#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Ui.h"
#include "engine/ui/Widgets.h"

namespace Engine {

void Button::Click() {
    if (IsInteractable()) OnClick();
}

void Button::SetText(const Wording& text) {
    auto* object = Owner().Find("label");
    if (!object) return;
    object->Get<Label>()->SetText(text);
    object->SetActive(!text.IsEmpty());
}

void Button::SetIcon(std::string_view icon) {
    auto* object = Owner().Find("icon");
    if (!object) return;
    const auto* row = Owner().Get<Stack>();
    const bool isTurned = row && row->reversed;
    if (isTurned) Ui::Mirror(*object);  // undone for the old icon: only arrows are mirrored there
    object->Get<Image>()->icon = icon;
    if (isTurned) Ui::Mirror(*object);
    object->SetActive(!icon.empty());
}

void Button::OnPointerDown(PointerEvent& event) {
    Control::OnPointerDown(event);
    heldFor = 0;
    if (repeats && IsPressed()) OnHeld();
}
void Button::OnPointerClick(PointerEvent& event) {
    if (event.button == 0) Click();
}

void Button::OnFrame() {
    constexpr float Interval = 0.1f;
    for (const KeyCode each : {key, otherKey})
        if (each != KeyCode::None) Follow(each);
    if (!repeats || !IsPressed()) return;
    for (heldFor += Time::UnscaledDelta(); heldFor >= Interval && IsPressed(); heldFor -= Interval) OnHeld();
}

/// The key acts as another finger, so it can't press what lies under another screen. It goes down and up within one
/// frame when it is tapped quickly, or when the frame was long.
void Button::Follow(KeyCode each) {
    if (heldKey == each && (!Input::IsDown(each) || Input::WentUp(each))) LetKeyGo();
    // A button that appears through a key press, such as "put" after "take", waits for the next one.
    if (!Input::WentDown(each) || shownIn == Time::FrameCount() || InputField::IsTyping()) return;
    // A mouse button is only a key while the mouse looks around; else it points at something itself.
    const auto& mouse = Input::Pointers()[0];
    if (each >= KeyCode::Mouse0 && (mouse.down || mouse.wentDown || mouse.wentUp)) return;
    // The second half of a double click on a button that led back into the world isn't meant for the world.
    if (each == KeyCode::Mouse0 && Pointing::IsRightAfterClick()) return;
    if (heldKey == KeyCode::None && Pointing::Press(Owner(), Finger())) {
        heldKey = each;
        if (each == KeyCode::Escape) Input::ConsumePress(each);
    }
    // A key that opens or leaves a page acts at once, without waiting until it is let go.
    if (each == KeyCode::Escape || !Input::IsDown(each) || !IsActiveAndEnabled()) LetKeyGo();
}

/// One for each button, since several may share a key.
int Button::Finger() const { return -1 - InstanceId(); }

void Button::LetKeyGo() {
    if (std::exchange(heldKey, KeyCode::None) != KeyCode::None) Pointing::Release(Finger());
}

void Button::OnEnable() {
    shownIn = Time::FrameCount();
    Control::OnEnable();
}

void Button::OnDisable() {
    LetKeyGo();
    Control::OnDisable();
}

void Button::Restyle() {
    Control::Restyle();
    const auto state = State();
    const Colour colour = Theme::GetTextColour(style, state);
    const bool keepsColours = style == ControlStyle::Card || style == ControlStyle::Row;
    if (auto* label = Owner().Find("label"); label && !keepsColours) label->Get<Label>()->colour = colour;
    if (auto* icon = Owner().Find("icon"); icon && !keepsColours) icon->Get<Image>()->colour = colour;
    if (auto* underline = Owner().Find("underline")) {
        underline->SetActive(state == ControlState::Selected || state == ControlState::Hover);
        underline->Get<Box>()->style.fill =
            Theme::GetColour(state == ControlState::Selected ? "selectedOnDark" : "lineDark");
    }
    // The content sinks with the button's face.
    const auto* box = Owner().Get<Box>();
    if (auto* stack = Owner().Get<Stack>(); stack && box && !keepsColours) {
        stack->top = std::max(0.0f, -box->style.edgeHeight);
        stack->bottom = std::max(0.0f, box->style.edgeHeight);
    }
    const bool sinks = (style == ControlStyle::Action || style == ControlStyle::ActionLead) && IsPressed();
    if (sunk == sinks) return;
    sunk = sinks;
    Tween::Scale(Owner(), Vec3(sunk ? 0.94f : 1.0f), Theme::GetSize("duration.press"))
        .SetEase(Theme::GetEase("press"))
        .Unscaled();
}

}  // namespace Engine
