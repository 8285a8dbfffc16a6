#pragma once

#include <string>

#include "engine/core/Math.h"

namespace Engine {

/// The window (or, for tests, an invisible picture) with its OpenGL ES 3 context.
class Window {
public:
    /// False, with one logged line that says what is missing.
    static bool Open(const std::string& title, int width, int height, bool visible);
    static void Close();
    static bool IsOpen();
    enum class Wish { GoOn, Close, EndNow };  // the second is the player's, the third the desktop's or the shell's
    /// Passes what happened on to Input, and tells what is asked of the game. Behind others it waits until something
    /// happens.
    static Wish Poll();
    /// To the world while Input captures it, else back to the player.
    static void HandOverMouse();
    /// False while the player is at another window, unless the game has to end: for that it goes on.
    static bool IsInFront();
    static void Show();
    static Vec2 Pixels();
    static void Resize(int width, int height);
};

}  // namespace Engine
