#include "content/Game.h"
#include "engine/app/Application.h"
#include "engine/scene/Scenes.h"

int main(int argumentCount, char** arguments) {
    Engine::Application::Options options;
    options.title = "Velmora Tycoon";
    if (!Engine::Application::Start(options)) return 1;
    Velmora::PrepareGame();
    Engine::Scenes::Load(argumentCount > 1 ? arguments[1] : "Store");
    return Engine::Application::Run();
}
