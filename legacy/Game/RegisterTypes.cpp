/*
 * Binds C++ classes to the fixed strings that name them in saved data. Components of scene objects
 * go into the ComponentType registry and plain data objects into the RecordType registry, so a
 * class has to be entered in the one that fits its kind. The strings are written by hand and not
 * derived from the C++ names, so a class can be renamed or moved to another namespace while its
 * string stays as it is.
 */
#include "legacy/Game/RegisterTypes.h"

#include "casino-kits/roulette/SceneRoulette.h"
#include "engine/scene/ComponentType.h"
#include "engine/storage/Record.h"
#include "legacy/Game/BuildingHouse/HouseBuildController.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Car/PlayerCarData.h"
#include "legacy/Game/Casino/BlackJackNew.h"
#include "legacy/Game/Casino/SlotMachineController.h"
#include "legacy/Game/Cleaners/CleanerData.h"
#include "legacy/Game/Cleaners/WorkersManager.h"
#include "legacy/Game/Computer/MailManager.h"
#include "legacy/Game/Garage/GarageDoorController.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/House/AIHouseSellData.h"
#include "legacy/Game/House/HouseBoxSpawner.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/Managers/ShopHours.h"
#include "legacy/Game/NavigationMap/MapGoal.h"
#include "legacy/Game/OfficeWorker/OfficeBooks.h"
#include "legacy/Game/People/Lawyer.h"
#include "legacy/Game/Pets/Dog.h"
#include "legacy/Game/Player/PlayerCharacter.h"
#include "legacy/Game/Player/PlayerStatsManager.h"
#include "legacy/Game/ScriptableSaver.h"

namespace Hollwick {

using Engine::ComponentType;
using Engine::RecordType;

// Each string stands here once. A further saved class needs its own line with a string that is
// still free, because a shared one couldn't tell two classes apart.
void RegisterTypes() {
    ComponentType::Register<HouseBuildController>("Hollwick.HouseBuildController");
    ComponentType::Register<HouseBoxSpawner>("Hollwick.HouseBoxSpawner");
    RecordType::Register<SpawnedHouseBoxDatas>("Hollwick.SpawnedHouseBoxDatas");
    // The string is shorter than the class name. Matching it to GarageDoorController would change
    // the name under which this class is known.
    ComponentType::Register<GarageDoorController>("Hollwick.GarageDoor");
    // These three strings begin with Casino alone, without the Hollwick of the entries around
    // them.
    ComponentType::Register<Casino::BlackJackNew>("Casino.BlackJackNew");
    ComponentType::Register<Casino::SceneRoulette>("Casino.SceneRoulette");
    ComponentType::Register<Casino::SlotMachineController>("Casino.SlotMachineController");
    // The string has a Game part that the C++ qualifier lacks, and so has the record on the next
    // line.
    ComponentType::Register<Motel::MotelManager>("Hollwick.Game.Motel.MotelManager");
    RecordType::Register<Motel::MotelData>("Hollwick.Game.Motel.MotelData");
    // This class lives outside the Hollwick namespace, so it is written with its full qualifier,
    // and its string follows that namespace.
    ComponentType::Register<Velmora::Game::ScriptableSaver>("Velmora.Game.ScriptableSaver");
    ComponentType::Register<CarStore>("Hollwick.CarStore");
    ComponentType::Register<OfficeBooks>("Hollwick.OfficeBooks");
    RecordType::Register<PlayerCarData>("Hollwick.PlayerCarData");
    RecordType::Register<OfficeWorkerDataHolder>("Hollwick.OfficeWorkerDataHolder");
    RecordType::Register<RentCollectorData>("Hollwick.RentCollectorData");
    // Here too Game appears only in the string, as it does for CleanerData below.
    ComponentType::Register<PlayerWorkers::WorkersManager>("Hollwick.Game.PlayerWorkers.WorkersManager");
    RecordType::Register<PlayerWorkers::CleanerData>("Hollwick.Game.PlayerWorkers.CleanerData");
    ComponentType::Register<HouseMarket>("Hollwick.HouseMarket");
    ComponentType::Register<ShopHours>("Hollwick.ShopHours");
    ComponentType::Register<MailManager>("Hollwick.MailManager");
    ComponentType::Register<MapGoal>("Hollwick.MapGoal");
    RecordType::Register<Letter>("Hollwick.Letter");
    ComponentType::Register<HouseOwnerSpawnManager>("Hollwick.HouseOwnerSpawnManager");
    ComponentType::Register<Lawyer>("Hollwick.Lawyer");
    ComponentType::Register<Dog>("Hollwick.Dog");
    ComponentType::Register<PlayerStatsManager>("Hollwick.PlayerStatsManager");
    ComponentType::Register<PlayerCharacter>("Hollwick.PlayerCharacter");
    RecordType::Register<AIHouseSellData>("Hollwick.AIHouseSellData");
    RecordType::Register<PlayerHouses>("Hollwick.PlayerHouses");
    RecordType::Register<HouseSellerData>("Hollwick.HouseSellerData");
    RecordType::Register<CaseData>("Hollwick.CaseData");
}

}  // namespace Hollwick
