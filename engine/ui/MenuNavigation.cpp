#include "engine/ui/MenuNavigation.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <tuple>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/DropdownList.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Pointing.h"
#include "engine/ui/Rect.h"
#include "engine/ui/ScrollHandle.h"
#include "engine/ui/Widgets.h"

namespace Engine {
namespace {

constexpr KeyCode Arrows[] = {KeyCode::LeftArrow, KeyCode::RightArrow, KeyCode::UpArrow, KeyCode::DownArrow};
constexpr Vec2 Ways[] = {{-1, 0}, {1, 0}, {0, -1}, {0, 1}};  // on the screen, y down

Vec2 MiddleOf(const Component& part) { return part.Owner().Get<Rect>()->ScreenPosition(); }

bool IsInFront(const Component& part) {
    const auto there = Pointing::ObjectsAt(MiddleOf(part));
    return !there.empty() && (there.front() == &part.Owner() || there.front()->IsBelow(part.Owner()));
}

/// The cross that closes a page, which Escape presses anyway.
bool IsCross(const Control& control) {
    const auto* button = dynamic_cast<const Button*>(&control);
    return button && button->key == KeyCode::Escape && button->style == ControlStyle::Dark;
}

/// What has been scrolled out of a list counts too, since the list brings it back.
bool IsInReach(const Control& control) {
    if (!control.IsActiveAndEnabled() || !control.IsInteractable() || IsCross(control)) return false;
    const auto* list = control.Owner().GetInParents<ScrollArea>();
    return IsInFront(control) || (list && IsInFront(*list));
}

/// What lies straight ahead counts as nearer than what lies to the side. Endless for what isn't ahead.
float Distance(const Control& from, const Control& to, Vec2 way) {
    constexpr float Aside = 3;
    const Vec2 between = MiddleOf(to) - MiddleOf(from), across(way.y, way.x);
    const auto half = [](const Control& control, Vec2 direction) {
        return std::abs(glm::dot(control.Owner().Get<Rect>()->LayoutSize(), direction)) / 2 * Canvas::Scale();
    };
    const float ahead = glm::dot(between, way);
    if (ahead < std::max(half(from, way), half(to, way))) return std::numeric_limits<float>::infinity();
    const float aside = std::abs(glm::dot(between, across));
    return ahead + Aside * std::max(0.0f, aside - half(from, across) - half(to, across)) + aside / Aside;
}

/// Moves the knob of a slider, or a list's bar until its end.
bool MoveKnob(Control* control, Vec2 way) {
    constexpr float Steps = 20;
    if (auto* bar = dynamic_cast<ScrollHandle*>(control)) return bar->Step(way);
    auto* slider = dynamic_cast<Slider*>(control);
    if (!slider || way.x == 0) return false;
    const auto& rect = *slider->Owner().Get<Rect>();
    const Vec2 middle = rect.ScreenPosition();
    const auto here = rect.FromScreen(middle), beside = rect.FromScreen(middle + way);
    const bool isForward = here && beside && beside->x > here->x;  // mirrored in right-to-left languages
    const float before = slider->Value(), step = (slider->Highest() - slider->Lowest()) / Steps;
    slider->Set(before + (isForward ? step : -step));
    if (slider->Value() == before) slider->Set(before + (isForward ? 1.0f : -1.0f));  // it knows whole numbers only
    return true;
}

}  // namespace

void MenuNavigation::OnFrame() {
    if (rests || InputField::IsTyping()) return;
    for (std::size_t i = 0; i < std::size(Arrows); ++i)
        if (Input::WentDown(Arrows[i]) && Go(Ways[i])) Input::ConsumePress(Arrows[i]);
    for (const auto key : {KeyCode::Return, KeyCode::KeypadEnter})
        if (Input::WentDown(key) && Use()) Input::ConsumePress(key);
}

bool MenuNavigation::Use() {
    const auto* chosen = Control::Focused();
    if (!chosen || !chosen->Owner().IsBelow(Owner()) || !Pointing::Click(chosen->Owner())) return false;
    const auto* still = Control::Focused();
    if (still && !IsInFront(*still)) Control::ClearFocus();  // it has opened a page, which has the keys now
    return true;
}

bool MenuNavigation::Go(Vec2 way) {
    if (Owner().GetInChildren<DropdownList>()) return false;  // has keys of its own
    const bool isThere = last && IsInReach(*last);
    if (isThere && last->HasFocus() && MoveKnob(last.Get(), way)) return true;
    auto* next = isThere ? FindNext(*last, way) : FindFirst();
    if (!next) return false;
    if (!isThere && next->IsSelected()) {  // the player wouldn't see that the keys have come to it
        if (auto* beyond = FindNext(*next, way)) next = beyond;
    }
    last = next;
    next->Focus();
    if (auto* bar = dynamic_cast<ScrollHandle*>(next)) bar->Step(way);
    if (auto* list = next->Owner().GetInParents<ScrollArea>()) list->Reveal(next->Owner());
    return true;
}

/// The tab that is open, or else the menu's main button.
Control* MenuNavigation::FindFirst() const {
    auto controls = Owner().GetAllInChildren<Control>();
    std::erase_if(controls, [](const auto* control) { return !IsInReach(*control); });
    const auto first = std::ranges::min_element(controls, {}, [](const auto* control) {
        return std::tuple(!control->IsSelected(), control->style != ControlStyle::Primary);
    });
    return first == controls.end() ? nullptr : *first;
}

Control* MenuNavigation::FindNext(const Control& from, Vec2 way) const {
    Control* nearest = nullptr;
    float least = std::numeric_limits<float>::infinity();
    for (auto* control : Owner().GetAllInChildren<Control>()) {
        const float distance = Distance(from, *control, way);
        if (distance >= least || !IsInReach(*control)) continue;
        least = distance;
        nearest = control;
    }
    return nearest;
}

}  // namespace Engine
