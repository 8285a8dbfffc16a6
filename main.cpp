#include <span>
#include <string_view>

#include "content/Game.h"
#include "engine/app/Application.h"
#include "engine/scene/Scenes.h"
#include "engine/services/SponsorAdvertiser.h"
#include "framework/SaveSystem/LevelManager.h"
#include "store/UI/MainMenu/MainMenuUI.h"

using Engine::SponsorAdvertiser;
using Shows = SponsorAdvertiser::Shows;

int main(int argumentCount, char** arguments) {
    Engine::Application::Options options;
    options.title = "Velmora Tycoon";
    options.version = "0.1.0";
    if (!Engine::Application::Start(options)) return 1;
    Velmora::PrepareGame();
    Trekmont::UISystem::MainMenuUI::SetLocale();  // a scene that is named here has no menu before it
    const char* scene = nullptr;
    for (const std::string_view word : std::span(arguments, argumentCount).subspan(1)) {
        if (word == "--admin") Trekmont::LevelManager::isAdmin = true;
        else if (word == "--sponsor") Engine::Advertising::Use(std::make_unique<SponsorAdvertiser>(Shows::Everything));
        else scene = word.data();
    }
    if (!scene || !Engine::Scenes::Load(scene)) Engine::Scenes::Load(0);
    return Engine::Application::Run();
}
