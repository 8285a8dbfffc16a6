#pragma once

#include "engine/ui/Widgets.h"

namespace Engine {

/// A field on which a knob is moved in two directions, or only from side to side: by finger, or with the arrow keys
/// once it was touched. Its look is up to the code that makes it; the knob is its child "knob".
class Pad : public Control {
public:
    Event<> OnMoved;
    bool onlyAcross = false;

    /// Shares of the field, from the bottom left.
    Vec2 Value() const { return value; }
    void SetQuietly(Vec2 newValue);

    void OnPointerDown(PointerEvent&) override;
    void OnDrag(PointerEvent&) override;
    void OnFrame() override;

protected:
    void Restyle() override;

private:
    void MoveTo(Vec2 newValue);
    void Follow(const PointerEvent& event);
    Vec2 value{0.5f};
};

}  // namespace Engine
