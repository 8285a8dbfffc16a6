/*
 * Holds the text commands, opens and closes the console and settles whether it or the game has the
 * mouse. `SetOpen` and F2 have no effect before `Enable`, which also begins to keep the log.
 * `Draw` creates the screen when it first draws an open console, and stopping the application
 * destroys it. A reset of the statics closes and disables the console, so `Enable` is needed
 * again.
 */
#include "engine/console/DeveloperConsole.h"

#include <map>
#include <memory>
#include <utility>

#include "engine/app/Application.h"
#include "engine/app/Window.h"
#include "engine/console/ConsoleLog.h"
#include "engine/console/ConsoleScreen.h"
#include "engine/core/Guard.h"
#include "engine/core/Static.h"
#include "engine/input/Input.h"
#include "engine/scene/Loop.h"

namespace Engine {
namespace {

struct Entry {
    std::string help;
    std::function<void(const DeveloperConsole::Arguments&)> run;
};

void TellHelp();

// Made on first use, so a command can be added at any time, even during static initialization.
// `std::less<>` lets a `string_view` be looked up without a copy, and `Matches` relies on the
// sorted order.
std::map<std::string, Entry, std::less<>>& Commands() {
    static auto* commands = new std::map<std::string, Entry, std::less<>>{
        {"help", {"lists the commands", [](auto&) { TellHelp(); }}},
    };
    return *commands;
}

void TellHelp() {
    for (const auto& [name, command] : Commands()) Log::Debug(name + ": " + command.help);
}

/// Words are separated by spaces, except within quotes.
DeveloperConsole::Arguments WordsOf(std::string_view line) {
    DeveloperConsole::Arguments words;
    bool quoted = false;
    bool inside = false;
    for (const char letter : line) {
        if (letter == '"') {
            quoted = !quoted;
        } else if (letter == ' ' && !quoted) {
            // The next word begins only with its first character, so several spaces in a row make
            // no empty words.
            inside = false;
            continue;
        }
        // A quote begins a word too, so `""` is an empty argument. `say "a b"c` gives `say` and `a
        // bc`. A quote left open lasts to the end of the line.
        if (!std::exchange(inside, true)) words.emplace_back();
        if (letter != '"') words.back() += letter;
    }
    return words;
}

struct State {
    bool enabled = false;
    bool open = false;
    // The console took the mouse from the game and returns it on closing.
    bool mouseWasCaptured = false;
    // The game has the mouse although the console is open.
    bool mouseIsLent = false;
    std::unique_ptr<ConsoleScreen> screen;
};

State& Get() {
    static auto* state = [] {
        auto* made = new State;
        // The screen itself stays, and the next opening uses it again.
        Statics::OnReset([made] { made->enabled = made->open = false; });
        return made;
    }();
    return *state;
}

/// The game takes the mouse for looking around whenever it likes; an open console needs it more.
void HoldMouse() {
    auto& state = Get();
    if (!state.open || state.mouseIsLent || !Input::IsMouseCaptured()) return;
    state.mouseWasCaptured = true;
    Input::CaptureMouse(false);
}

void HookOnce() {
    // Separate from `enabled`, which a reset clears: enabling again must not add the handlers
    // twice, or one F2 would toggle twice.
    static bool hooked = false;
    if (std::exchange(hooked, true)) return;
    Loop::On(Stage::Input, [] {
        if (Get().enabled && Input::WentDown(KeyCode::F2)) DeveloperConsole::SetOpen(!Get().open);
    });
    Loop::On(Stage::EndOfFrame, HoldMouse);
}

}  // namespace

// A command with the same name is replaced.
void DeveloperConsole::Command(std::string name, std::string help, std::function<void(const Arguments&)> run) {
    Commands()[std::move(name)] = {std::move(help), std::move(run)};
}

bool DeveloperConsole::Run(std::string_view line) {
    auto words = WordsOf(line);
    if (words.empty()) return false;
    const auto found = Commands().find(words.front());
    if (found == Commands().end()) {
        Log::Warning("there is no command named " + words.front() + "; \"help\" lists them");
        return false;
    }
    words.erase(words.begin());
    const auto run = found->second.run;  // a command may replace itself
    // Replacing a command assigns to the same map entry, so its name stays valid here.
    return Guarded(nullptr, found->first.c_str(), [&] { run(words); });
}

std::vector<std::string> DeveloperConsole::Matches(std::string_view beginning) {
    std::vector<std::string> names;
    // Names with the same beginning are neighbours in the map, so the first that differs ends the
    // search. An empty beginning matches all.
    for (auto i = Commands().lower_bound(beginning); i != Commands().end() && i->first.starts_with(beginning); ++i) {
        names.push_back(i->first);
    }
    return names;
}

void DeveloperConsole::Enable() {
    if (std::exchange(Get().enabled, true)) return;
    ConsoleLog::Listen();
    HookOnce();
    Application::OnStop([] { Get().screen.reset(); });  // while its window is still there
}

bool DeveloperConsole::IsOpen() { return Get().open; }

void DeveloperConsole::SetOpen(bool open) {
    auto& state = Get();
    if (!state.enabled || state.open == open) return;
    state.open = open;
    state.mouseIsLent = false;
    // Only a mouse that `HoldMouse` took away is captured again.
    if (!open && std::exchange(state.mouseWasCaptured, false)) Input::CaptureMouse(true);
    OnToggled(open);
}

// Handlers of `OnToggled` are told the opposite of `lend`, as if the console had closed or opened,
// while `IsOpen` stays true throughout.
void DeveloperConsole::GiveMouseToGame(bool lend) {
    auto& state = Get();
    if (!state.open || state.mouseIsLent == lend) return;
    state.mouseIsLent = lend;
    Input::CaptureMouse(lend);
    OnToggled(!lend);
}

void DeveloperConsole::Draw() {
    auto& state = Get();
    // Comes before the return, because the screen's event filter outlives closing and would go on
    // keeping keys from the game.
    if (state.screen) state.screen->TakeInput(state.open && !state.mouseIsLent);
    if (!state.open || !Window::IsOpen()) return;
    // Not made in `SetOpen`, since it needs an open window to attach to.
    if (!state.screen) state.screen = std::make_unique<ConsoleScreen>();
    state.screen->Draw();
}

}  // namespace Engine
