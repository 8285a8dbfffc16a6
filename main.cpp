#include "content/Game.h"
#include "engine/app/Application.h"
#include "engine/scene/Scenes.h"

int main(int argumentCount, char** arguments) {
    Engine::Application::Options options;
    options.title = "Velmora Tycoon";
    options.version = "0.1.0";
    if (!Engine::Application::Start(options)) return 1;
    Velmora::PrepareGame();
    Engine::Scenes::Load(argumentCount > 1 ? arguments[1] : Engine::Scenes::NameOf(0));
    return Engine::Application::Run();
}
