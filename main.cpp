/*
 * Starts the game: it reads the arguments, checks the data files, starts the engine, prepares the
 * game and runs the chosen scene. Wrong arguments and damaged data end the program before the
 * engine starts. The exit code is 2 for an unknown argument, 1 for a refused start, and otherwise
 * what the application's run returns.
 */
#include <iostream>
#include <span>
#include <string>
#include <string_view>

#include "content/Game.h"
#include "content/data/Catalogue.h"
#include "engine/app/Application.h"
#include "engine/app/Window.h"
#include "engine/scene/Scenes.h"
#include "engine/services/SponsorAdvertiser.h"
#include "framework/SaveSystem/LevelManager.h"
#include "store/UI/MainMenu/MainMenuUI.h"

using Engine::Scenes;
using Engine::SponsorAdvertiser;
using Shows = SponsorAdvertiser::Shows;

namespace {

constexpr const char* Title = "Velmora Tycoon";

void PrintKnownArguments(std::string_view word) {
    std::cerr << "There is no \"" << word << "\". There are:";
    for (int i = 0; i < Scenes::Count(); ++i) std::cerr << ' ' << Scenes::NameOf(i);
    std::cerr << " --admin --sponsor\n";
}

/// Returns the exit code. A player who started the game by a click doesn't see the log.
int Refuse(const std::string& reason) {
    Engine::Window::ShowProblem(Title, reason);
    return 1;
}

}  // namespace

int main(int argumentCount, char** arguments) {
    // Must come before the arguments are read, since scene names are looked up among the
    // registered ones.
    Velmora::RegisterScenes();
    // Without a name on the command line, the scene with index 0 is loaded. If several are named,
    // the last one wins.
    int scene = 0;
    bool hasSponsor = false;
    // The first argument is the program's own name, so it is skipped.
    for (const std::string_view word : std::span(arguments, argumentCount).subspan(1)) {
        if (word == "--admin") {
            Trekmont::LevelManager::isAdmin = true;
        } else if (word == "--sponsor") {
            // Only noted here; the advertiser is created once the engine has started.
            hasSponsor = true;
        } else if (scene = Scenes::IndexOf(word); scene < 0) {
            PrintKnownArguments(word);
            return 2;
        }
    }
    if (const auto file = Velmora::FindUnreadableData(); !file.empty()) {
        return Refuse(file + " is missing or damaged.\nPlease install the game again. Your saved games are safe.");
    }
    Engine::Application::Options options;
    options.title = Title;
    options.version = "0.1.0";
    if (!Engine::Application::Start(options)) return Refuse("The game needs a graphics driver with OpenGL ES 3.");
    Velmora::PrepareGame();
    Trekmont::UISystem::MainMenuUI::SetLocale();  // a scene that is named here has no menu before it
    if (hasSponsor) Engine::Advertising::Use(std::make_unique<SponsorAdvertiser>(Shows::Everything));
    Scenes::Load(scene);
    return Engine::Application::Run();
}
