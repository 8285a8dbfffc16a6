#pragma once

#include <filesystem>
#include <functional>
#include <string>

#include "engine/core/Event.h"
#include "engine/core/Math.h"

namespace Engine {

/// The program: starts the modules in order, runs the frames, and ends everything properly.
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
    /// One frame. Run calls this in real time, tests as fast as they can.
    static void Step(float seconds);
    /// While another window has the focus, the game is frozen and silent. OnEnterBackground is raised first, to save
    /// what has to be saved and to open the pause menu for the player's return.
    static void SetInBackground(bool value);
    static bool IsInBackground();
    static inline StaticEvent<> OnEnterBackground;
    /// A request to end the game. A listener that wants to ask or save first sets isHandled, and calls Quit when it is
    /// done; otherwise the game ends at once.
    struct QuitRequest {
        bool canAsk = true;  // false: the desktop or the shell is closing and won't wait for long
        bool isHandled = false;
    };
    static inline StaticEvent<QuitRequest&> OnQuitRequested;
    /// As if the player had closed the window or, without canAsk, the desktop.
    static void Close(bool canAsk);
    /// Shows the game as it is now.
    static void Draw();
    /// Takes effect after this frame. Objects are still destroyed properly, and writers finish.
    static void Quit();
    static void Stop();

    static const std::string& Version();
    static Vec2 ScreenPixels();
    /// Work that must be done before the process ends (a save being written).
    static void OnStop(std::function<void()> finish);
};

}  // namespace Engine
