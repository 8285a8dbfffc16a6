#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"

namespace Engine {

class ScrollArea;

/// Moves a ScrollArea by finger, wheel and bar. Every ScrollArea adds its own.
class ScrollBehaviour : public Component, public IPointerListener {
public:
    void OnWake() override;
    void OnFrame() override;
    void OnDrag(PointerEvent&) override;
    void OnDragEnd(PointerEvent&) override;
    void OnScroll(PointerEvent&) override;

    /// Scrolls by dragging the bar: the content moves the other way, and further.
    void DragBar(const PointerEvent& event);
    /// Scrolls by as much as a notch of the wheel, y down. False at the end.
    bool Step(Vec2 way);

    /// How far the content can move, in units.
    static float Range(const ScrollArea& area);
    static void MoveTo(ScrollArea& area, float offset);

private:
    void Glide();
    /// In seconds.
    float SinceMoved() const;
    void ShowBar(float range);
    Ref<ScrollArea> area;
    bool dragging = false;
    float lastMoved = 0;  // by the finger, in unscaled time
};

}  // namespace Engine
