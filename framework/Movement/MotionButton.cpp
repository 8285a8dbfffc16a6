/*
 * Turns presses and releases into a wish that can last, be switched off by a second tap, or
 * expire.
 */
#include "framework/Movement/MotionButton.h"

#include "engine/scene/Time.h"

namespace Trekmont::MovementSystem {

using Engine::Time;

void MotionButton::Press(bool down) {
    constexpr float Tap = 0.25f;
    if (down == held) return;
    held = down;
    if (down) {
        requestedBefore = requested;
        requested = true;
        pressedAt = Time::Now();
    } else if (expiresAfter == 0) {
        // A tap of 0.1 s on an idle Toggle button leaves the wish on; a second tap ends it, and so
        // does letting go after 1 s.
        requested = type == InputSystem::PlayerInputType::Toggle && !requestedBefore && Time::Now() < pressedAt + Tap;
    }
}

bool MotionButton::IsRequested() const {
    return requested && (expiresAfter == 0 || Time::Now() < pressedAt + expiresAfter);
}

}  // namespace Trekmont::MovementSystem
