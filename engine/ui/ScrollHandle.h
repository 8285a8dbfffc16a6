#pragma once

#include "engine/ui/Widgets.h"

namespace Engine {

/// The part of a scroll bar that shows the current position, and can be dragged.
class ScrollHandle : public Control {
public:
    void OnDrag(PointerEvent&) override;
    /// By a key, y down. False at the end.
    bool Step(Vec2 way);

protected:
    void Restyle() override;
};

}  // namespace Engine
