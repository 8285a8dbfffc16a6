/*
 * Assembles the town by passing one Engine::Scene to a long run of builders, from services, save
 * slot and streets to the character, the clock and the businesses. Two local helpers add the clock
 * and the box for the navigation mesh. In between, the play mode gets its player and screen
 * templates and the player database gets its starting sum. Nothing is returned, as whatever is
 * built lives in the scene.
 */
#include "content/scenes/TownScene.h"

#include "content/people/PlayerTemplate.h"
#include "content/scenes/PlayMode.h"
#include "content/scenes/SavedGames.h"
#include "content/scenes/SceneServices.h"
#include "content/scenes/Soundscape.h"
#include "content/screens/TownScreen.h"
#include "content/town/Bank.h"
#include "content/town/BuildingLand.h"
#include "content/town/BusLine.h"
#include "content/town/CarDealer.h"
#include "content/town/Casino.h"
#include "content/town/CleaningCompany.h"
#include "content/town/CoinPage.h"
#include "content/town/FarmStore.h"
#include "content/town/FurnitureStore.h"
#include "content/town/Garages.h"
#include "content/town/HatStand.h"
#include "content/town/Hours.h"
#include "content/town/HouseBoxes.h"
#include "content/town/HousePlots.h"
#include "content/town/Motel.h"
#include "content/town/Neighbours.h"
#include "content/town/NewsStand.h"
#include "content/town/Office.h"
#include "content/town/Park.h"
#include "content/town/ParkDog.h"
#include "content/town/PetrolStation.h"
#include "content/town/Places.h"
#include "content/town/Recycling.h"
#include "content/town/Skills.h"
#include "content/town/Streets.h"
#include "content/town/Talks.h"
#include "content/town/TownMap.h"
#include "content/town/TownPlan.h"
#include "content/town/Traffic.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "framework/SaveSystem/SeparateSaveSlot.h"
#include "framework/World/NavMeshBaker.h"
#include "framework/World/TimeSettings.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/GameMode.h"
#include "legacy/Game/Computer/MailManager.h"
#include "legacy/Game/Computer/MailNotice.h"
#include "legacy/Game/Managers/ShopHours.h"
#include "legacy/Game/NavigationMap/MapGoal.h"
#include "legacy/Game/Player/PlayerCharacter.h"
#include "legacy/Game/Player/PlayerStatsManager.h"
#include "legacy/Game/ScriptableSaver.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora {
namespace {

// The settings are filled in a local struct and handed over whole, so a change to `hours` after
// SetM_Time needs another call.
void AddClock(Engine::Scene& scene) {
    Trekmont::WorldManagement::TimeSettings hours;
    hours.ProgressTime = true;
    hours.DayDurationInMinutes = 18;
    hours.dayEndHour = 23;  // the businesses close earlier, the casino never
    auto& clock = AddSaved(scene, "clock").Add<Trekmont::WorldManagement::WorldManager>();
    clock.SetM_Time(hours);
    // Sits on the clock's own object, so both components share one saved entry, "clock".
    clock.Owner().Add<Hollwick::ShopHours>();
    AddReflections(scene, clock, {0, 2, 0});
}

void AddNavMesh(Engine::Scene& scene) {
    // A reference into the baker, so the two assignments below set its box directly.
    auto& walkable = scene.Add("walking ground").Add<Trekmont::WorldManagement::NavMeshBaker>().bounds;
    // The box reaches 15 past the west, east and back street limits and 20 past the main street.
    // BackStreet supplies the low end of the third axis and MainStreet the high end, so the plan
    // must keep them in that order.
    walkable.min = {TownPlan::West - 15, -1, TownPlan::BackStreet - 15};
    walkable.max = {TownPlan::East + 15, 3, TownPlan::MainStreet + 20};
}

}  // namespace

void BuildTown(Engine::Scene& scene) {
    AddRunServices(scene);
    scene.Add("saved game").Add<Trekmont::SeparateSaveSlot>().slot = TownGame;
    AddSceneServices(scene);
    AddSurfaces(scene);
    AddTownDayNight(scene);
    AddTownSounds(scene);
    AddStreets(scene);
    AddPlaces(scene);
    AddMapPlaces(scene);
    AddSaved(scene, "map goal").Add<Hollwick::MapGoal>();
    AddCasino(scene);
    AddNavMesh(scene);
    // Kept as a reference because the two templates are assigned to this same play mode further
    // down.
    auto& mode = AddPlayMode(scene, TownPlan::Start, 90);
    constexpr int EnoughForAHouse = 100'000;  // so that there is something to try
    // Neither the saver nor its database is tested for null, so both must exist before this line
    // runs. Keep it after the calls that set up the services.
    Engine::Scenes::FindFirst<Game::ScriptableSaver>()->playerDatabase->BeginWith(EnoughForAHouse);
    mode.m_PlayerPrefab = TownPlayerTemplate;
    mode.m_PlayerUIPrefab = TownScreenTemplate;
    // Owner() leads back from the first component to its object, so the character and its stats
    // end up together on "character". The mail below is chained in the same way.
    AddSaved(scene, "character").Add<Hollwick::PlayerCharacter>().Owner().Add<Hollwick::PlayerStatsManager>();
    AddClock(scene);
    AddTalks(scene);
    AddNeighbours(scene);
    AddFurnitureStore(scene);
    AddFarmStore(scene);
    AddHatStand(scene);
    AddOffice(scene);
    AddCarDealer(scene);
    AddPetrolStation(scene);
    AddTraffic(scene);
    AddHousePlots(scene);
    AddSaved(scene, "mail").Add<Hollwick::MailManager>().Owner().Add<Hollwick::MailNotice>();
    AddCleaningCompany(scene);
    AddCoinMarket(scene);
    AddHouseBoxes(scene);
    AddBank(scene);
    AddNewsStand(scene);
    AddBusLine(scene);
    AddGarages(scene);
    AddMotel(scene);
    AddBuildingLand(scene);
    AddRecycling(scene);
    AddPark(scene);
    AddParkDog(scene);
    AddSkillTree(scene);
}

}  // namespace Velmora
