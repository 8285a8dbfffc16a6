/*
 * Reduces pointer events, selection, focus and the canvas groups above a control to one state,
 * from which Restyle takes the look of its box. Whatever changes an input of State has to call
 * Restyle afterwards, since nothing here polls for it. One reference shared by all controls holds
 * the focus, so at most one has it.
 */
#include "engine/core/Static.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Widgets.h"

namespace Engine {
namespace {

Static<Ref<Control>> focused;

// Starts at the object itself. A single enabled group that isn't interactable blocks it, whatever
// the other groups say.
bool GroupsAllow(const SceneObject& object) {
    for (const auto* parent = &object; parent; parent = parent->Parent()) {
        const auto* group = parent->Get<CanvasGroup>();
        if (group && group->Enabled() && !group->interactable) return false;
    }
    return true;
}

}  // namespace

bool Control::IsInteractable() const { return interactable && GroupsAllow(Owner()); }

void Control::SetInteractable(bool value) {
    if (interactable == value) return;
    interactable = value;
    // Else it would look pressed again once it is made interactable.
    if (!value) pressed = false;
    Restyle();
}

void Control::SetSelected(bool value) {
    if (selected == value) return;
    selected = value;
    Restyle();
}

void Control::Press(bool value) {
    if (pressed == value) return;
    pressed = value;
    Restyle();
}

ControlState Control::State() const {
    // Uses the answer stored by OnEnable or Show, while IsInteractable walks the parents anew. So
    // a changed group shows only after the next Show.
    if (!interactable || !groupsInteractable) return ControlState::Disabled;
    if (pressed) return ControlState::Pressed;
    const bool isMerelyReached = HasFocus() && style == ControlStyle::Tab;  // another page is still open
    if (selected || (HasFocus() && !isMerelyReached)) return ControlState::Selected;
    return hovered || isMerelyReached ? ControlState::Hover : ControlState::Normal;
}

void Control::Show(bool allowed) {
    // The style is compared too, so one that was assigned directly also takes effect here.
    if (groupsInteractable == allowed && shownStyle == style) return;
    groupsInteractable = allowed;
    shownStyle = style;
    Restyle();
}

float Control::ContentAlpha() const {
    const bool pales = style == ControlStyle::Card || style == ControlStyle::Row;
    return pales && State() == ControlState::Disabled ? 0.5f : 1;
}

bool Control::HasFocus() const { return static_cast<const Ref<Control>&>(focused).Get() == this; }
Control* Control::Focused() { return focused->Get(); }

void Control::Focus() {
    if (HasFocus() || !IsInteractable()) return;
    ClearFocus();
    focused = Ref<Control>(this);
    OnFocusChanged();
}

void Control::ClearFocus() {
    auto* left = focused->Get();
    // Emptied before the call, so that HasFocus is already false when the old control reacts.
    focused = Ref<Control>();
    if (left) left->OnFocusChanged();
}

void Control::OnPointerEnter(PointerEvent&) {
    hovered = true;
    Restyle();
    // Entering is reported only while the control can be used, but leaving always is, so OnExited
    // may come without an OnEntered.
    if (IsInteractable()) OnEntered();
}

void Control::OnPointerExit(PointerEvent&) {
    hovered = false;
    Restyle();
    OnExited();
}

void Control::OnPointerDown(PointerEvent& event) {
    if (event.button == 0 && IsInteractable()) Press(true);
}
void Control::OnPointerUp(PointerEvent&) { Press(false); }

void Control::OnEnable() {
    // Must come before Restyle, which reads it through State.
    groupsInteractable = GroupsAllow(Owner());
    Restyle();
}

void Control::OnDisable() {
    pressed = hovered = false;
    if (HasFocus()) ClearFocus();
}

void Control::Restyle() {
    auto* box = Owner().Get<Box>();
    if (!box) return;
    box->easing = Theme::GetSize("duration.press");
    box->style = Theme::GetBox(style, State());
    // Last, because the theme's box replaces the whole style, radius included.
    if (cornerRadius > 0) box->style.radius = cornerRadius;
}

}  // namespace Engine
