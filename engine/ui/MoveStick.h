#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"

namespace Engine {

/// The round stick under the left thumb. It springs back when it is let go or hidden.
class MoveStick : public Component, public IPointerListener {
public:
    Ref<SceneObject> knob;
    /// x right, y up, length at most 1.
    Vec2 Value() const { return value; }
    /// From keys, on a desktop; a thumb on the stick takes precedence.
    void SetFromKeys(Vec2 keys);
    Event<Vec2> OnMoved;

    /// The theme's stick.
    static MoveStick& Add(SceneObject& parent, std::string name);

    void OnPointerDown(PointerEvent&) override;
    void OnDrag(PointerEvent&) override;
    void OnPointerUp(PointerEvent&) override;
    void OnDisable() override;

private:
    void Set(Vec2 newValue);
    Vec2 value{0};
    bool held = false;
};

}  // namespace Engine
