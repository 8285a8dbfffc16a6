#pragma once

#include "framework/Input/PlayerInputType.h"

namespace Trekmont::MovementSystem {

/// A wish to move in another way. It holds while its key or button is held; unless it is of the type Hold, a short tap
/// switches it on until the next one, for thumbs that are needed elsewhere.
class MotionButton {
public:
    /// After `expiresAfter` seconds a wish that couldn't be fulfilled has passed; 0: never.
    explicit MotionButton(InputSystem::PlayerInputType type = InputSystem::PlayerInputType::Toggle,
                          float expiresAfter = 0)
        : type(type), expiresAfter(expiresAfter) {}

    void Press(bool down);
    bool IsRequested() const;
    /// The wish was fulfilled, or came to nothing. A button that is still held goes on asking.
    void Use() { requested = held && expiresAfter == 0; }
    void Set(bool value) { requested = value; }

private:
    InputSystem::PlayerInputType type;
    float expiresAfter;
    float pressedAt = 0;
    bool held = false;
    bool requested = false;
    bool requestedBefore = false;
};

}  // namespace Trekmont::MovementSystem
