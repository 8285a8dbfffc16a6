#include "framework/Movement/MotionButton.h"

#include "engine/scene/Time.h"

namespace Trekmont::MovementSystem {

using Engine::Time;

void MotionButton::Press(bool down) {
    constexpr float Tap = 0.25f;
    if (down == held) return;
    held = down;
    if (down) {
        askedBefore = asks;
        asks = true;
        pressedAt = Time::Now();
    } else if (forgets == 0) {
        asks = type == InputSystem::PlayerInputType::Toggle && !askedBefore && Time::Now() < pressedAt + Tap;
    }
}

bool MotionButton::Asks() const { return asks && (forgets == 0 || Time::Now() < pressedAt + forgets); }

}  // namespace Trekmont::MovementSystem
