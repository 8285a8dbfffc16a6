#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"

namespace Engine {

class ScrollArea;

/// Moves a ScrollArea by finger, wheel and bar. Every ScrollArea brings its own.
class ScrollBehaviour : public Component, public IPointerListener {
public:
    void OnWake() override;
    void OnFrame() override;
    void OnDrag(PointerEvent&) override;
    void OnDragEnd(PointerEvent&) override;
    void OnScroll(PointerEvent&) override;

    /// How far the content can move, in units.
    static float Range(const ScrollArea& area);
    static void MoveTo(ScrollArea& area, float offset);

private:
    void Glide();
    void ShowBar();
    bool IsOnBar(const PointerEvent& event) const;
    Ref<ScrollArea> area;
    bool dragging = false;
};

}  // namespace Engine
