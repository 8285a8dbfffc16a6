/*
 * Moves a ScrollArea's content by drag, wheel, bar or single steps, and lets it glide on after a
 * drag. These all go through MoveTo, which keeps the offset between 0 and the length by which the
 * content exceeds the view. OnDrag measures the speed into flick, OnDragEnd lowers it after a
 * pause, and OnFrame spends it through Glide before it places the bar's handle.
 */
#include "engine/ui/ScrollBehaviour.h"

#include <algorithm>
#include <cmath>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Rect.h"

namespace Engine {
namespace {

constexpr float Notch = 72;

int AxisOf(const ScrollArea& area) { return area.horizontal ? 0 : 1; }

float LengthOf(const SceneObject& object, int axis) {
    const auto* rect = object.Get<Rect>();
    return rect ? rect->LayoutSize()[axis] : 0;
}

}  // namespace

float ScrollBehaviour::Range(const ScrollArea& area) {
    if (!area.content) return 0;
    const int axis = AxisOf(area);
    return std::max(0.0f, LengthOf(*area.content, axis) - LengthOf(area.Owner(), axis));
}

void ScrollBehaviour::MoveTo(ScrollArea& area, float offset) { area.offset = std::clamp(offset, 0.0f, Range(area)); }

void ScrollBehaviour::OnWake() { area = Owner().Get<ScrollArea>(); }

void ScrollBehaviour::OnFrame() {
    if (!area) return;
    if (area->flick != 0 && !dragging) Glide();
    const float range = Range(*area);
    area->offset = std::min(area->offset, range);  // the content may have become shorter
    ShowBar(range);
}

void ScrollBehaviour::Glide() {
    constexpr float Friction = 6;
    const float left = std::exp(-Friction * Time::UnscaledDelta());
    // The exact distance covered while the speed decays, so the glide is equally long at any frame
    // rate. A flick of 600 goes 600 / 6 = 100 units at most.
    MoveTo(*area, area->offset + area->flick * (1 - left) / Friction);
    area->flick *= left;
    // A new press anywhere stops the glide.
    const bool caught = std::ranges::any_of(Input::Pointers(), &Pointer::wentDown);
    if (std::abs(area->flick) < 8 || caught) area->flick = 0;
}

void ScrollBehaviour::DragBar(const PointerEvent& event) {
    if (!area) return;
    const int axis = AxisOf(*area);
    const float view = std::max(LengthOf(area->Owner(), axis), 1.0f);
    area->flick = 0;
    // The handle stands for the view within the whole content: with a view of 250 and content of
    // 1000, one unit on the bar moves the list by four.
    MoveTo(*area, area->offset + event.delta[axis] / Canvas::Scale() * (Range(*area) + view) / view);
}

void ScrollBehaviour::OnDrag(PointerEvent& event) {
    const float range = area ? Range(*area) : 0;
    const int axis = area ? AxisOf(*area) : 1;
    // Only the start of a drag is judged by its direction; once this list has it, sideways
    // movement no longer gives it away.
    const bool across = std::abs(event.delta[axis]) < std::abs(event.delta[1 - axis]);
    if (range <= 0 || (across && !dragging)) {
        event.passedOn = true;  // a list around this one may want it
        return;
    }
    dragging = true;
    const float moved = event.delta[axis] / Canvas::Scale();
    MoveTo(*area, area->offset - moved);
    // A fast screen draws more often than fingers are read, and that is at least sixty times a second.
    constexpr float Rate = 60;
    // After a rest the time since the last movement is long and would make the speed far too low,
    // so it counts as a sixtieth of a second at most, unless the frame itself took longer. The
    // lower bound prevents a division by zero.
    const float seconds = std::max({std::min(SinceMoved(), 1 / Rate), Time::UnscaledDelta(), 0.001f});
    lastMoved = Time::UnscaledNow();
    // Some of the old speed stays, so that one uneven movement at the end doesn't decide.
    area->flick = Lerp(-moved / seconds, area->flick, std::exp2(-Rate * seconds));
}

void ScrollBehaviour::OnDragEnd(PointerEvent&) {
    constexpr float Friction = 12;
    // From here on OnFrame may glide.
    dragging = false;
    // A finger that stops before it lifts leaves no speed behind.
    if (area) area->flick *= std::exp(-Friction * std::max(SinceMoved() - Time::UnscaledDelta(), 0.0f));
}

float ScrollBehaviour::SinceMoved() const { return Time::UnscaledNow() - lastMoved; }

void ScrollBehaviour::OnScroll(PointerEvent& event) {
    if (!area || Range(*area) <= 0) {
        event.passedOn = true;
        return;
    }
    area->flick = 0;
    MoveTo(*area, area->offset - event.scroll * Notch);
}

bool ScrollBehaviour::Step(Vec2 way) {
    if (!area) return false;
    const float before = area->offset;
    area->flick = 0;
    MoveTo(*area, before + way[AxisOf(*area)] * Notch);
    // False at either end, where the clamp left nothing to move.
    return area->offset != before;
}

void ScrollBehaviour::ShowBar(float range) {
    auto* bar = Owner().Find("bar");
    auto* handle = bar ? bar->Find("handle") : nullptr;
    if (!handle) return;
    bar->SetActive(range > 0);
    if (range <= 0) return;
    const int axis = AxisOf(*area);
    const float view = LengthOf(area->Owner(), axis);
    // A view of 200 with a range of 600 gives a handle of 0.25. It starts at 0 for offset 0 and at
    // 0.75 for offset 600, so it ends exactly at the bar's end. The minimum keeps it visible in
    // very long lists.
    const float length = std::max(view / (range + view), 0.08f);
    const float begin = (1 - length) * area->offset / range;
    auto& rect = *handle->Get<Rect>();
    // Anchors count from the bottom, lists from the top.
    rect.anchorMin[axis] = axis == 0 ? begin : 1 - begin - length;
    rect.anchorMax[axis] = rect.anchorMin[axis] + length;
}

}  // namespace Engine
