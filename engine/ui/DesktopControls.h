#pragma once

#include "engine/core/Math.h"
#include "engine/input/KeyCode.h"
#include "engine/scene/Component.h"

namespace Engine {

class MoveStick;
class LookArea;

/// Lets keys and mouse operate the on-screen controls: keys push the stick, the captured mouse turns the view, and a
/// button's own key presses it. So what is hidden on the screen can't be done with a key either. The mouse is captured
/// by a click into the world, and freed by Escape, Alt, or any screen that isn't the world's; such a screen gives it
/// back when it closes. While the player uses mouse or keys, the stick is hidden.
class DesktopControls : public Component {
public:
    Ref<MoveStick> stick;
    Ref<LookArea> look;
    float mouseSensitivity = 0.11f;  // degrees a pixel
    /// The arrows do the same.
    KeyCode forward = KeyCode::W, back = KeyCode::S, left = KeyCode::A, right = KeyCode::D;
    void OnFrame() override;
    void OnLateFrame() override;
    void OnDisable() override;

private:
    Vec2 WalkingKeys() const;
    void ReleaseMouse();
    void RecaptureMouse();
    void ShowStick();

    bool releasedToScreen = true;  // the mouse, until the world is in reach
};

}  // namespace Engine
