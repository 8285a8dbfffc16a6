#include "framework/RegisterTypes.h"

#include "engine/scene/ComponentType.h"
#include "framework/Movement/CharacterControllerMotor.h"
#include "framework/_Core/SoloSurvivalGameMode.h"

namespace Trekmont {

using Engine::ComponentType;

void RegisterTypes() {
    ComponentType::Register<MovementSystem::CharacterControllerMotor>(
        "Trekmont.MovementSystem.CharacterControllerMotor");
    ComponentType::Register<SoloSurvivalGameMode>("Trekmont.SoloSurvivalGameMode");
}

}  // namespace Trekmont
