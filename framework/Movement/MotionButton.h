#pragma once

#include "framework/Input/PlayerInputType.h"

namespace Trekmont::MovementSystem {

/// A wish to move in another way. It holds while its key or button is held; unless it is of the type Hold, a short tap
/// switches it on until the next one, for thumbs that are needed elsewhere.
class MotionButton {
public:
    /// After `forgets` seconds a wish that couldn't be fulfilled has passed; 0: never.
    explicit MotionButton(InputSystem::PlayerInputType type = InputSystem::PlayerInputType::Toggle, float forgets = 0)
        : type(type), forgets(forgets) {}

    void Press(bool down);
    bool Asks() const;
    /// The wish was fulfilled, or came to nothing. A button that is still held goes on asking.
    void Use() { asks = held && forgets == 0; }
    void Set(bool value) { asks = value; }

private:
    InputSystem::PlayerInputType type;
    float forgets;
    float pressedAt = 0;
    bool held = false;
    bool asks = false;
    bool askedBefore = false;
};

}  // namespace Trekmont::MovementSystem
