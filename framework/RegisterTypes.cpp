/*
 * Ties the C++ classes of the game layer to fixed text names, components through ComponentType and
 * plain data records through RecordType. RegisterTypes is the one entry point; it works through
 * its own list and calls RegisterBuilding on the way, which is private to this unit. Each call
 * pairs one type with one string, and the compiler can't check that the two agree, so a new line
 * needs both halves written with care. The strings belong to the saved form of a class: renaming a
 * class in C++ is harmless as long as its string stays as it is.
 */
#include "framework/RegisterTypes.h"

#include "engine/scene/ComponentType.h"
#include "framework/Building/Buildable.h"
#include "framework/Building/FreeBuildablePreview.h"
#include "framework/Building/ObjectCarryController.h"
#include "framework/Building/Placeables/Campfire.h"
#include "framework/Building/Placeables/DayNightDoor.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/Building/Placeables/RepairStation.h"
#include "framework/Building/Placeables/SellStation.h"
#include "framework/Building/Placeables/StandingTorch.h"
#include "framework/Building/Placeables/StorageStation.h"
#include "framework/Building/StructureManager.h"
#include "framework/Building/StructurePreview.h"
#include "framework/Camera/CameraHeightController.h"
#include "framework/Camera/PlayerLookHandler.h"
#include "framework/Gathering/Gatherable.h"
#include "framework/Gathering/TreeChopBehaviour.h"
#include "framework/Gathering/TreeFallBehaviour.h"
#include "framework/Inventory/ItemPickups/GasMaskSaveLoad.h"
#include "framework/Inventory/ItemPickups/ItemPickupWithAttachments.h"
#include "framework/Inventory/Managers/Inventory.h"
#include "framework/Inventory/Managers/ItemDropHandler.h"
#include "framework/Movement/CharacterControllerMotor.h"
#include "framework/Movement/PlayerMotionController.h"
#include "framework/Movement/PlayerMotionInput.h"
#include "framework/Sleeping/CharacterSleepHandler.h"
#include "framework/Vitals/CharacterVitalModule.h"
#include "framework/Vitals/ConsumableManager.h"
#include "framework/Vitals/HealthManager.h"
#include "framework/Vitals/TemperatureManager.h"
#include "framework/Wieldables/ShaftedProjectile.h"
#include "framework/Wieldables/WieldableInventorySelectionHandler.h"
#include "framework/Wieldables/WieldableSurvivalBookHandler.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/SoloSurvivalGameMode.h"

namespace Trekmont {

using Engine::ComponentType;
using Engine::RecordType;

namespace {

// Holds the building part of the list in a function of its own, so that the using directive below
// ends with it. The short names Buildable or StructurePreview therefore don't spill over into
// RegisterTypes, which spells out its namespaces.
void RegisterBuilding() {
    using namespace BuildingSystem;
    ComponentType::Register<Buildable>("Trekmont.BuildingSystem.Buildable");
    ComponentType::Register<StructureManager>("Trekmont.BuildingSystem.StructureManager");
    ComponentType::Register<FreeBuildablePreview>("Trekmont.BuildingSystem.FreeBuildablePreview");
    ComponentType::Register<ObjectCarryController>("Trekmont.BuildingSystem.ObjectCarryController");
    // The one component here from another namespace. The directive above doesn't cover it, so it
    // is qualified with WieldableSystem, and its string says WieldableSystem too.
    ComponentType::Register<WieldableSystem::WieldableSurvivalBookHandler>(
        "Trekmont.WieldableSystem.WieldableSurvivalBookHandler");
    ComponentType::Register<StructurePreview>("Trekmont.BuildingSystem.StructurePreview");
    // Records go through RecordType instead of ComponentType: they are data, not parts of a scene
    // object. A record that is added here needs the same call, not the one used above.
    RecordType::Register<BuildRequirement>("Trekmont.BuildingSystem.BuildRequirement");
    // For a nested type the string joins the outer and the inner name with a dot, where C++ writes
    // two colons: StructureManager::BuildableData ends in "StructureManager.BuildableData".
    RecordType::Register<StructureManager::BuildableData>("Trekmont.BuildingSystem.StructureManager.BuildableData");
}

}  // namespace

// GameDataGeneral is absent from this list because GeneralSave.cpp registers it during static
// initialisation.
void RegisterTypes() {
    ComponentType::Register<MovementSystem::CharacterControllerMotor>(
        "Trekmont.MovementSystem.CharacterControllerMotor");
    ComponentType::Register<MovementSystem::PlayerMotionController>("Trekmont.MovementSystem.PlayerMotionController");
    ComponentType::Register<MovementSystem::PlayerMotionInput>("Trekmont.MovementSystem.PlayerMotionInput");
    ComponentType::Register<CameraSystem::CameraHeightController>("Trekmont.CameraSystem.CameraHeightController");
    // The string follows neither the folder nor the header: this class lies under Camera, yet its
    // name has no CameraSystem in it, unlike CameraHeightController above. Copy the string of a
    // neighbour only after comparing it with the class.
    ComponentType::Register<PlayerLookHandler>("Trekmont.PlayerLookHandler");
    ComponentType::Register<HealthManager>("Trekmont.HealthManager");
    ComponentType::Register<EnergyManager>("Trekmont.EnergyManager");
    ComponentType::Register<HungerManager>("Trekmont.HungerManager");
    ComponentType::Register<ThirstManager>("Trekmont.ThirstManager");
    ComponentType::Register<ConsumableManager>("Trekmont.ConsumableManager");
    ComponentType::Register<TemperatureManager>("Trekmont.TemperatureManager");
    ComponentType::Register<GameMode>("Trekmont.GameMode");
    ComponentType::Register<SoloSurvivalGameMode>("Trekmont.SoloSurvivalGameMode");
    ComponentType::Register<CharacterSleepHandler>("Trekmont.CharacterSleepHandler");
    ComponentType::Register<InventorySystem::Inventory>("Trekmont.InventorySystem.Inventory");
    ComponentType::Register<InventorySystem::ItemDropHandler>("Trekmont.InventorySystem.ItemDropHandler");
    // A call covers just the type in its angle brackets. ItemPickup and ItemPickupWithAttachments
    // therefore have a line each, as do GameMode and SoloSurvivalGameMode.
    ComponentType::Register<ItemPickup>("Trekmont.ItemPickup");
    ComponentType::Register<GasMaskSaveLoad>("Trekmont.GasMaskSaveLoad");
    ComponentType::Register<ItemPickupWithAttachments>("Trekmont.ItemPickupWithAttachments");
    ComponentType::Register<WieldableSystem::WieldableInventorySelectionHandler>(
        "Trekmont.WieldableSystem.WieldableInventorySelectionHandler");
    // From here to DayNightDoor the strings contain BuildingSystem although the types are written
    // without it. The string alone decides the registered name, so it must not be shortened to
    // match the C++ spelling.
    ComponentType::Register<StorageStation>("Trekmont.BuildingSystem.StorageStation");
    ComponentType::Register<SellStation>("Trekmont.BuildingSystem.SellStation");
    ComponentType::Register<RepairStation>("Trekmont.BuildingSystem.RepairStation");
    ComponentType::Register<Campfire>("Trekmont.BuildingSystem.Campfire");
    ComponentType::Register<StandingTorch>("Trekmont.BuildingSystem.StandingTorch");
    ComponentType::Register<Door>("Trekmont.BuildingSystem.Door");
    ComponentType::Register<DayNightDoor>("Trekmont.BuildingSystem.DayNightDoor");
    ComponentType::Register<WorldManagement::WorldManager>("Trekmont.WorldManagement.WorldManager");
    // The building types join the list here, so whoever calls RegisterTypes gets them without a
    // second call.
    RegisterBuilding();
    ComponentType::Register<WieldableSystem::ShaftedProjectile>("Trekmont.WieldableSystem.ShaftedProjectile");
    ComponentType::Register<ResourceGathering::Gatherable>("Trekmont.ResourceGathering.Gatherable");
    ComponentType::Register<ResourceGathering::TreeChopBehaviour>("Trekmont.ResourceGathering.TreeChopBehaviour");
    ComponentType::Register<ResourceGathering::TreeFallBehaviour>("Trekmont.ResourceGathering.TreeFallBehaviour");
}

}  // namespace Trekmont
