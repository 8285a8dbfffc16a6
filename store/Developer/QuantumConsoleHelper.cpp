#include "store/Developer/QuantumConsoleHelper.h"

#include "engine/console/DeveloperConsole.h"
#include "engine/scene/SceneObject.h"
#include "store/Developer/GameCommands.h"
#include "store/Game/Input/InputManager.h"
#include "store/Managers/GameSettings.h"

namespace Velmora {

void QuantumConsoleHelper::OnEnable() {
    const auto& settings = Game::Settings::GameSettings::Instance;
    if (!settings || !settings->isAdmin) return Owner().Destroy();
    GameCommands::Register();
    Engine::DeveloperConsole::Enable();
    WhileEnabled(Engine::DeveloperConsole::OnToggled, &QuantumConsoleHelper::OnToggled);
}

void QuantumConsoleHelper::OnToggled(bool open) {
    auto& input = *Inputs::InputManager::Instance;
    if (open) input.StopInput(Inputs::PlayerActionType::Pause);
    else input.ResetInputs();
}

}  // namespace Velmora
