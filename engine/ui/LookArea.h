#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"

namespace Engine {

/// The part of the screen that turns the view when a finger is dragged over it. It shows nothing itself.
class LookArea : public Component, public IPointerListener {
public:
    /// Degrees for a drag over the whole height of the screen.
    float sensitivity = 140;
    /// How far to turn in this frame, in degrees: x right, y down.
    Event<Vec2> OnLooked;
    void LookBy(Vec2 degrees) { OnLooked(degrees); }
    void OnDrag(PointerEvent&) override;
};

}  // namespace Engine
