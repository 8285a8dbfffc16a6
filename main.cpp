#include "content/Game.h"
#include "engine/app/Application.h"
#include "engine/scene/Scenes.h"

int main(int argumentCount, char** arguments) {
    Engine::Application::Options options;
    options.title = "Velmora Tycoon";
    options.version = "0.1.0";
    if (!Engine::Application::Start(options)) return 1;
    Velmora::PrepareGame();
    if (argumentCount < 2 || !Engine::Scenes::Load(arguments[1])) Engine::Scenes::Load(0);
    return Engine::Application::Run();
}
