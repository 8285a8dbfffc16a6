/*
 * Turns a thumb's drag, or keys, into a direction of length 0 to 1 and moves the knob to match.
 * Pointer, keys and hiding all end in Set, which limits the value, places the knob and tells the
 * listeners. While a thumb holds the stick, keys are ignored; letting go or hiding ends the hold
 * and brings the value back to zero.
 */
#include "engine/ui/MoveStick.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"

namespace Engine {
namespace {

/// How far the knob can go from the middle.
float Reach(const SceneObject& stick, const SceneObject* knob) {
    const float own = stick.Get<Rect>()->LayoutSize().x;
    // A stick 200 wide with a knob 80 wide gives 60, so the knob's rim stops at the plate's rim.
    return (own - (knob ? knob->Get<Rect>()->size.x : 0)) * 0.5f;
}

}  // namespace

MoveStick& MoveStick::Add(SceneObject& parent, std::string name) {
    const float size = Theme::GetSize("size.stick"), knobSize = Theme::GetSize("size.stickKnob");
    BoxStyle plate;
    plate.fill = Theme::GetColour("surfaceDark").WithAlpha(0.4f);
    plate.radius = size;
    plate.border = Colour{1, 1, 1, 0.7f};
    plate.borderWidth = 3;
    auto& base = Ui::AddBox(parent, std::move(name), plate);
    base.Owner().Get<Rect>()->At(Vec2(0), {36, 32}).Sized(size, size);

    BoxStyle cap;
    cap.fill = Theme::GetColour("surfaceRaised");
    cap.radius = knobSize;
    cap.edge = Theme::GetColour("controlEdge");
    cap.edgeHeight = 6;
    cap.shadow = Theme::GetColour("surfaceDarkEdge").WithAlpha(0.4f);
    cap.shadowY = 4;
    cap.shadowSoftness = 14;
    auto& knob = Ui::AddBox(base.Owner(), "knob", cap);
    knob.takesPointer = false;
    knob.Owner().Get<Rect>()->Sized(knobSize, knobSize);

    base.Owner().Add<CanvasGroup>();  // used to hide it
    auto& stick = base.Owner().Add<MoveStick>();
    stick.knob = knob.Owner();
    return stick;
}

void MoveStick::Set(Vec2 newValue) {
    const float length = glm::length(newValue);
    if (length > 1) newValue /= length;
    // Listeners hear of changes only, so the same keys may be passed in every frame.
    if (newValue == value) return;
    value = newValue;
    if (auto* shown = knob.Get()) shown->Get<Rect>()->anchoredPosition = value * Reach(Owner(), shown);
    OnMoved(value);
}

void MoveStick::SetFromKeys(Vec2 keys) {
    if (!held) Set(keys);
}

void MoveStick::OnPointerDown(PointerEvent& event) {
    // OnDrag ignores events unless the stick is held, so this comes first; the knob then jumps to
    // the thumb at once.
    held = true;
    OnDrag(event);
}

void MoveStick::OnDrag(PointerEvent& event) {
    const auto* rect = Owner().Get<Rect>();
    const auto point = held && rect ? rect->FromScreen(event.position) : std::nullopt;
    const float reach = rect ? Reach(Owner(), knob.Get()) : 0;
    if (!point || reach <= 0) return;
    const Vec2 away = (*point - rect->LayoutArea().Centre()) / reach;
    // The rect measures y downwards, the value upwards.
    Set({away.x, -away.y});
}

void MoveStick::OnPointerUp(PointerEvent&) {
    held = false;
    Set(Vec2(0));
}

void MoveStick::OnDisable() {
    held = false;
    Set(Vec2(0));
}

}  // namespace Engine
