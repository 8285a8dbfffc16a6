#pragma once

#include <vector>

namespace Engine {

struct DisplayMode {
    int width = 1280;
    int height = 720;
    int rate = 60;
    bool operator==(const DisplayMode&) const = default;
};
enum class WindowMode { ExclusiveFullscreen, Fullscreen, Maximised, Windowed };

/// The screen that the window is on. Without a window it remembers what it was told.
class Display {
public:
    /// As the device lists them, repeats included.
    static std::vector<DisplayMode> Modes();
    static DisplayMode Current();
    /// In pixels. A screen that doesn't report its density is taken for a phone's.
    static float PixelsPerMillimetre();
    static WindowMode Mode();
    /// Only an exclusive full screen has a refresh rate of its own; in the other modes the desktop decides.
    static void Set(const DisplayMode& mode, WindowMode windowMode);
    /// 0: as fast as it can.
    static void SetVerticalSync(int intervals);
    /// -1: no limit.
    static void SetFrameRate(int framesPerSecond);
    static int FrameRate();
};

}  // namespace Engine
