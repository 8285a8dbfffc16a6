#include "framework/RegisterTypes.h"

#include "engine/scene/ComponentType.h"
#include "framework/Camera/PlayerLookHandler.h"
#include "framework/Gathering/Gatherable.h"
#include "framework/Gathering/TreeChopBehaviour.h"
#include "framework/Gathering/TreeFallBehaviour.h"
#include "framework/Movement/CharacterControllerMotor.h"
#include "framework/Movement/PlayerMotionController.h"
#include "framework/Movement/PlayerMotionInput.h"
#include "framework/Vitals/CharacterVitalModule.h"
#include "framework/Vitals/ConsumableManager.h"
#include "framework/Vitals/HealthManager.h"
#include "framework/Vitals/TemperatureManager.h"
#include "framework/_Core/SoloSurvivalGameMode.h"

namespace Trekmont {

using Engine::ComponentType;

void RegisterTypes() {
    ComponentType::Register<MovementSystem::CharacterControllerMotor>(
        "Trekmont.MovementSystem.CharacterControllerMotor");
    ComponentType::Register<MovementSystem::PlayerMotionController>("Trekmont.MovementSystem.PlayerMotionController");
    ComponentType::Register<MovementSystem::PlayerMotionInput>("Trekmont.MovementSystem.PlayerMotionInput");
    ComponentType::Register<PlayerLookHandler>("Trekmont.PlayerLookHandler");
    ComponentType::Register<HealthManager>("Trekmont.HealthManager");
    ComponentType::Register<EnergyManager>("Trekmont.EnergyManager");
    ComponentType::Register<HungerManager>("Trekmont.HungerManager");
    ComponentType::Register<ThirstManager>("Trekmont.ThirstManager");
    ComponentType::Register<ConsumableManager>("Trekmont.ConsumableManager");
    ComponentType::Register<TemperatureManager>("Trekmont.TemperatureManager");
    ComponentType::Register<SoloSurvivalGameMode>("Trekmont.SoloSurvivalGameMode");
    ComponentType::Register<ResourceGathering::Gatherable>("Trekmont.ResourceGathering.Gatherable");
    ComponentType::Register<ResourceGathering::TreeChopBehaviour>("Trekmont.ResourceGathering.TreeChopBehaviour");
    ComponentType::Register<ResourceGathering::TreeFallBehaviour>("Trekmont.ResourceGathering.TreeFallBehaviour");
}

}  // namespace Trekmont
