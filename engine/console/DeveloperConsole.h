#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Event.h"

namespace Engine {

/// The developers' window onto a running game: its objects, its log, its speed, and commands to try things out.
/// Players never see it: F2 opens it only after Enable. Commands also run without a window.
///
///     DeveloperConsole::Command("money", "money 500: gives that much", [](const auto& words) { ... });
class DeveloperConsole {
public:
    using Arguments = std::vector<std::string>;

    /// Replaces a command of the same name. What a command has to say goes to the Log.
    static void Command(std::string name, std::string help, std::function<void(const Arguments&)> run);
    /// "give \"red shirt\" 3". False, and a logged line, when there is no such command or it failed.
    static bool Run(std::string_view line);
    /// The commands that begin with this, in alphabetical order.
    static std::vector<std::string> Matches(std::string_view beginning);

    static void Enable();
    static bool IsOpen();
    static void SetOpen(bool open);
    /// Whether it has the keys and the mouse now.
    static inline StaticEvent<bool> OnToggled;

    /// Gives the game the mouse while the console stays open, to play and read at the same time.
    static void GiveMouseToGame(bool lend);
    /// For other code that draws into the open console.
    static inline StaticEvent<> OnDraw;
    /// From within OnDraw: a button at the top of the picture. True when it was pressed.
    static bool Button(const char* label);

    /// Over the finished picture, before it is shown. Costs nothing while the console is closed.
    static void Draw();
};

}  // namespace Engine
