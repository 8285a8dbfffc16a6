#pragma once

namespace Velmora::Game {

/// The height at which people reach.
enum class TakeItemType : int { Down = 0, Mid = 1, Up = 2, High = 3 };

/// The trigger in people's Animators.
constexpr const char* GestureOf(TakeItemType height) {
    constexpr const char* Gestures[] = {"TakeDown", "TakeMid", "TakeUp", "TakeHigh"};
    return Gestures[static_cast<int>(height)];
}

}  // namespace Velmora::Game
