#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/console/ObjectPanel.h"

struct ImGuiInputTextCallbackData;
union SDL_Event;

namespace Engine {

/// What the console looks like. Lives from its first opening until the window closes.
class ConsoleScreen {
public:
    ConsoleScreen();
    ~ConsoleScreen();
    ConsoleScreen(const ConsoleScreen&) = delete;

    /// While it does, the game doesn't get what is typed and clicked here.
    void TakeInput(bool take) { takesInput = take; }
    void Draw();

private:
    static int Filter(void* self, SDL_Event* event);
    static int EditLine(ImGuiInputTextCallbackData* data);
    void DrawFrameTimes();
    void DrawLog();
    void DrawCommandLine();

    ObjectPanel objects;
    std::array<float, 120> frameTimes{};  // milliseconds, as a ring
    std::size_t frame = 0;
    std::string line;
    std::vector<std::string> entered;
    std::size_t recalled = 0;  // how far back in what was entered
    bool takesInput = true;
    std::vector<SDL_Event> letGo;  // released keys, held back so that a quick tap between two frames isn't missed
};

}  // namespace Engine
