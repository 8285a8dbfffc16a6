/*
 * For administrators, registers the game commands, enables the console and follows its opening and
 * closing; without settings or admin rights the object is destroyed before any of that.
 */
#include "store/Developer/QuantumConsoleHelper.h"

#include "engine/console/DeveloperConsole.h"
#include "engine/scene/SceneObject.h"
#include "store/Developer/GameCommands.h"
#include "store/Managers/GameSettings.h"

namespace Velmora {

void QuantumConsoleHelper::OnEnable() {
    const auto& settings = Game::Settings::GameSettings::Instance;
    if (!settings || !settings->isAdmin) return Owner().Destroy();
    GameCommands::Register();
    Engine::DeveloperConsole::Enable();
    WhileEnabled(Engine::DeveloperConsole::OnToggled, this, &QuantumConsoleHelper::OnToggled);
}

void QuantumConsoleHelper::OnToggled(bool open) {
    using Trekmont::Focus;
    // Assigning an empty Hold on closing replaces the one taken on opening.
    focus = open ? Focus::Take(Focus::Mode::Pause) : Focus::Hold();
}

}  // namespace Velmora
