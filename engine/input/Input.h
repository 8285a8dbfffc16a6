#pragma once

#include <string>
#include <vector>

#include "engine/core/Math.h"
#include "engine/input/KeyCode.h"

namespace Engine {

/// A finger, or the mouse (id 0).
struct Pointer {
    int id = 0;
    Vec2 position{0};  // pixels from the top left
    Vec2 delta{0};
    bool down = false;
    bool wentDown = false;
    bool wentUp = false;
    int button = 0;
};

/// What the player does with the devices in this frame.
class Input {
public:
    static bool IsDown(KeyCode key);
    static bool WentDown(KeyCode key);
    static bool WentUp(KeyCode key);
    /// Whether `key` went up in this frame, and after `other` if both did: in a long frame the last one counts.
    static bool WentUpAfter(KeyCode key, KeyCode other);
    /// Whether it went down in this frame. Nobody else sees that press afterwards, so it closes one screen, not two.
    static bool ConsumePress(KeyCode key);
    static bool AnyKeyWentDown();
    /// The lowest key code that went down in this frame, mouse buttons included; None otherwise.
    static KeyCode FirstWentDown();
    /// Characters typed in this frame, as UTF-8; "\b" and "\r" among them.
    static const std::string& Typed();

    static const std::vector<Pointer>& Pointers();
    /// The mouse, or the finger that went down or up in this frame, or else the newest one: the first may be a thumb
    /// that rests on the stick.
    static const Pointer& MainPointer();
    static float Scroll();
    /// Mouse movement while the mouse is captured for looking around.
    static Vec2 MouseLook();
    static void CaptureMouse(bool capture);
    static bool IsMouseCaptured();
    /// Whether the player last used a finger: then the screen shows controls for thumbs, else those for mouse and keys.
    static bool UsesTouch();

    // The window feeds these; so do tests.
    static void FeedKey(KeyCode key, bool down);
    static void FeedText(const std::string& text);
    static void FeedPointer(int id, Vec2 position, bool down, int button = 0);
    static void FeedMouseMove(Vec2 delta);
    static void FeedScroll(float amount);
    static void SetTouchScreen(bool isThere);
    /// Hooks into the Loop: forgets what only counts for one frame.
    static void Start();
};

}  // namespace Engine
