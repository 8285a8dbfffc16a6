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
    /// Tells the player in a window of the desktop's own why the game can't open one, and waits until he closes it.
    static void ShowProblem(const std::string& title, const std::string& text);
    enum class Request { None, Close, EndNow };  // Close is the player's wish, EndNow the desktop's or the shell's
    /// Passes events on to Input, and returns what is asked of the game. In the background it waits for the next event.
    static Request Poll();
    /// Captures the mouse while Input wants it for looking around, else gives it back to the player.
    static void UpdateMouseCapture();
    /// False while another window has the focus, unless the game has to end: then it keeps running to do so.
    static bool IsInFront();
    static void Show();
    static Vec2 Pixels();
    static void Resize(int width, int height);
};

}  // namespace Engine
