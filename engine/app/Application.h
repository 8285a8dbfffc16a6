#pragma once

#include <filesystem>
#include <functional>
#include <string>

#include "engine/core/Event.h"
#include "engine/core/Math.h"

namespace Engine {

/// The program: starts the modules in their order, runs the frames, and ends everything properly.
class Application {
public:
    struct Options {
        std::string title = "Game";
        std::string version = "0.1";
        int width = 1280;
        int height = 720;
        bool window = true;              // false: no window, no sound
        bool picture = true;             // without a window: can still draw, so that pictures can be taken
        bool drawsEachFrame = true;      // false: only when Draw is called
        std::filesystem::path userData;  // empty: the player's own folder
    };

    /// False, with one logged line, when there is no display or no OpenGL ES 3.
    static bool Start(const Options& options);
    /// Until Quit; returns the exit code.
    static int Run();
    /// One frame. Run does these by the clock, tests as fast as they can.
    static void Step(float seconds);
    /// While the player is at another window, the game stands still and silent. OnLeave comes first: what has to be
    /// saved is written there, and the pause menu is up for the return.
    static void SetInBackground(bool value);
    static bool IsInBackground();
    static inline StaticEvent<> OnLeave;
    /// Somebody wants the game to end. Whoever takes it on himself, to ask or to save, says so, and calls Quit when he
    /// is ready; else the game ends at once.
    struct Ending {
        bool canAsk = true;  // false: the desktop goes, or the shell, and nobody waits for long
        bool isTakenOn = false;
    };
    static inline StaticEvent<Ending&> OnEnding;
    /// As if the player closed the window, or else the desktop.
    static void Close(bool canAsk);
    /// Shows the game as it is now.
    static void Draw();
    /// At the end of this frame; destroy steps run, and writers finish.
    static void Quit();
    static void Stop();

    static const std::string& Version();
    static Vec2 ScreenPixels();
    /// Work that must be done before the process ends (a save being written).
    static void OnStop(std::function<void()> finish);
};

}  // namespace Engine
