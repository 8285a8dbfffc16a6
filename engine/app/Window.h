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
    /// Passes what happened on to Input; false once the player closed the window. Behind others it waits until
    /// something happens.
    static bool Poll();
    /// False while the player is at another window.
    static bool IsInFront();
    static void Show();
    static Vec2 Pixels();
    static void Resize(int width, int height);
};

}  // namespace Engine
