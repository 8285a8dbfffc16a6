/*
 * Takes a plot from sale through building to the finished house. houseStatus decides everything:
 * whoever changes it calls UpdateBuildArea, which makes signs, ground, parts, people and hologram
 * fit the new status, and loading a save uses the same way. While building, passing time reaches
 * Build, which lowers the timer and calls ShowProgress until the house is done. The statuses are
 * compared by order, so their sequence matters.
 */
#include "legacy/Game/BuildingHouse/HouseBuildController.h"

#include <algorithm>
#include <array>
#include <span>
#include <string>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/BuildingHouse/BuildProgress.h"
#include "legacy/Game/BuildingHouse/ConstructionManager.h"
#include "legacy/Game/BuildingHouse/HouseHologramController.h"
#include "legacy/Game/BuildingHouse/SitePart.h"
#include "legacy/Game/BuildingHouse/WorkerController.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/People/CustomerSpawner.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {
namespace {

constexpr std::size_t Nothing = -1;  // no stage of the ground is shown

}  // namespace

void HouseBuildController::LandPurchased() {
    houseStatus = BuildHouseStatus::LandPurchased;
    UpdateBuildArea();
}

void HouseBuildController::BuildStarted(int house) {
    buildableHouseListIndex_Prefab = house;
    houseStatus = BuildHouseStatus::Building;
    // Both count in days. The start value stays fixed, since progress is the share of it that has
    // gone.
    houseBuildTimer = houseBuildTimerStart = static_cast<float>(House().buildTime_Day);
    TowCars();
    UpdateBuildArea();
}

void HouseBuildController::TowCars() const {
    constexpr float Lot = 8.4f;
    // There may be no car store; then there is nothing to clear.
    if (CarStore::Instance) CarStore::Instance->ClearSite(Owner(), Lot, Lot);
}

const BuildableHouse& HouseBuildController::House() const {
    return buildableHouseListSO.buildableHouseList.at(static_cast<std::size_t>(buildableHouseListIndex_Prefab));
}

// Worked out from the current prices and the chosen house, not from a stored sum.
int HouseBuildController::Paid() const {
    return BuildableHouseListSO::LandBuyPrice() +
           buildableHouseListSO.GetBuildHousePrice(buildableHouseListIndex_Prefab);
}

void HouseBuildController::UpdateBuildArea() {
    using enum BuildHouseStatus;
    landSaleSignController->SetActive(houseStatus == EmptyLand);
    buildSign->SetActive(houseStatus == LandPurchased);
    buildAreaCollider->SetActive(houseStatus < Building);
    if (houseStatus == Building || houseStatus == Builded) SpawnConstructionManager();
    buildedObjects->SetActive(houseStatus >= Builded);
    circleCanvasGroup->Owner().SetActive(houseStatus == Building);
    ShowParts();
    ShowGround(houseStatus >= Builded ? Nothing : 0);
    // Runs for any status from Builded on, so also when a finished house is loaded.
    if (houseStatus >= Builded) return BuildCompleted();
    if (houseStatus != Building) return;
    // Adds just the workers still lacking. After loading the list is shorter than the saved count,
    // and this brings the crew back.
    for (int i = static_cast<int>(workers.size()); i < workerSpawnedCount; ++i) AddWorker();
    // Must come before ShowProgress, which uses the hologram without testing for it.
    SpawnHologram();
    ShowProgress();
}

/// Shows as many parts as the crew has put up by now.
void HouseBuildController::ShowParts() const {
    const float done = houseStatus >= BuildHouseStatus::Builded ? 1 : 1 - houseBuildTimer / houseBuildTimerStart;
    for (const auto& side : buildableList) {
        // Rounded down on each side by itself: at 0.6 done, a side of 4 parts has 2 standing and
        // one of 10 has 6.
        const auto standing = static_cast<std::size_t>(done * static_cast<float>(side.buildables.size()));
        for (std::size_t i = 0; i < side.buildables.size(); ++i) {
            side.buildables[i]->Owner().SetActive(houseStatus >= BuildHouseStatus::Building);
            side.buildables[i]->SetBuilt(i < standing);
        }
    }
}

void HouseBuildController::ShowGround(std::size_t stage) const {
    // Nothing is larger than any child's index, so passing it hides all the stages.
    for (std::size_t i = 0; i < buildStartedObjectParent->ChildCount(); ++i)
        buildStartedObjectParent->Child(i).SetActive(i == stage);
}

const BuildableGameobjectList& HouseBuildController::GetBuildableObjectInList() {
    // Hands out the sides in turn: with 4 sides the fifth call gets the first one again.
    return buildableList[buildObjectIndex++ % buildableList.size()];
}

void HouseBuildController::SpawnHologram() {
    if (hologramGameobject) hologramGameobject->Owner().Destroy();
    // Indexed by house model, not by the place in the house list.
    const auto& hologram = houseHologramPrefab.at(static_cast<std::size_t>(House().houseModel));
    hologramGameobject = hologram->Make(houseSpawnPoint.Get()).Get<HouseHologramController>();
}

void HouseBuildController::SpawnNewWorker() {
    // The count is what gets saved and what speeds up the work; AddWorker on its own just creates
    // the person, as needed after loading.
    ++workerSpawnedCount;
    AddWorker();
}

void HouseBuildController::AddWorker() {
    const auto& from = *workerGoToExitPoint;
    auto& worker =
        *Engine::Random::Pick(std::span(workerPrefab))->Make(from.Position(), from.Rotation()).Get<WorkerController>();
    workers.emplace_back(worker);
    worker.Setup(*this);
}

void HouseBuildController::SpawnConstructionManager() {
    // He is made once and kept; later calls merely update the indicator.
    if (!constructionManger) {
        const auto& place = *constructionManagerIdleStopPoint;
        auto& made = constructionManagerPrefab->Make(
            place.Position(), place.Rotation(), nullptr,
            [this](Engine::SceneObject& person) { person.Get<ConstructionManager>()->houseBuildController = *this; });
        constructionManger = made.Get<ConstructionManager>();
    }
    constructionManger->indicator->SetActive(houseStatus == BuildHouseStatus::Builded);
}

void HouseBuildController::OnEnable() {
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::TimePassed, this, &HouseBuildController::Build);
    // The event reports any house sold, so the number is compared with this site's own.
    WhileEnabled(CustomerSpawner::HouseWhenSoldToCustomer, [this](int sold) {
        if (sold == houseNo) KeepKeys();
    });
    // The house may already be advertised or let in the save, with no sale event to tell of it.
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, [this] {
        const auto house = HouseMarket::Instance->Find(houseNo);
        if (house && (house->IsAdvertised() || house->isGivenToTenant)) KeepKeys();
    });
}

void HouseBuildController::KeepKeys() {
    // In other statuses there is no handover waiting. In this one the manager exists, because
    // UpdateBuildArea has made him.
    if (houseStatus == BuildHouseStatus::Builded) constructionManger->LeaveWithoutFarewell();
}

void HouseBuildController::Build(float days) {
    constexpr float FasterByEach = 0.065f;
    if (houseStatus != BuildHouseStatus::Building) return;
    // Two workers give the plain speed. Six make it 1 + 4 * 0.065 = 1.26 times as fast, and a
    // single one slows it to 0.935.
    const float more = static_cast<float>(workerSpawnedCount - 2) * FasterByEach;
    houseBuildTimer -= days * (1 + more);
    if (houseBuildTimer > 0) return ShowProgress();
    // Set before UpdateBuildArea, which reads it to bring out the finished house. Build also
    // returns early from now on, so the steps below run once.
    houseStatus = BuildHouseStatus::Builded;
    // Cars may have been parked here since the work began; they go before the house appears.
    TowCars();
    Velmora::GAZumo::SendEvent("HouseBuildCompleted");
    UpdateBuildArea();
    // Raised just on completion, whereas OnBuilt in BuildCompleted is raised after loading too.
    OnFinished();
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(
        {"BuildingHouse", "Your house stands", {std::to_string(houseNo)}}, false);
}

void HouseBuildController::ShowProgress() {
    // Clamped because a loaded timer may lie outside 0 to its start value.
    const float done = std::clamp(1 - houseBuildTimer / houseBuildTimerStart, 0.0f, 1.0f);
    circleCanvasGroup->Show(done);
    // The ground's stages show until the first part of the house stands.
    const bool isBegun = hologramGameobject->Show(done) > 0;
    // Child 0 is the ground before any progress, so it isn't counted. Multiplying by the number of
    // parts squeezes the stages into the time for the first part: with 10 parts and 5 children
    // there are 40 steps, and 0.06 done gives 1 + 2, so child 3.
    const auto stages = hologramGameobject->parts.size() * (buildStartedObjectParent->ChildCount() - 1);
    ShowGround(isBegun ? Nothing : 1 + static_cast<std::size_t>(done * static_cast<float>(stages)));
}

void HouseBuildController::BuildCompleted() {
    for (const auto& worker : workers)
        if (worker) worker->GotoExit();
    workers.clear();
    if (hologramGameobject) hologramGameobject->Owner().Destroy();
    OnBuilt(House());
    // Set instead of Add, as this method can run more than once for a site.
    spawnedHouseOwnerPoint->OnUsed.Set(this, &HouseBuildController::KeepKeys);
}

Engine::ValueList HouseBuildController::SaveMembers() {
    // LoadMembers reads these by position, so the order is part of the save format. The model is
    // stored beside the index to find the house again if the list has changed.
    return {static_cast<int>(houseStatus),  houseBuildTimer,   houseBuildTimerStart, workerSpawnedCount,
            buildableHouseListIndex_Prefab, House().houseModel};
}

void HouseBuildController::LoadMembers(const Engine::ValueList& members) {
    // A value outside the known statuses is pulled to the nearest one.
    houseStatus = static_cast<BuildHouseStatus>(std::clamp(members.at(0).As<int>(), 0, 4));
    houseBuildTimer = members.at(1).As<float>();
    // Progress divides by this, so it must not be zero.
    houseBuildTimerStart = std::max(members.at(2).As<float>(), 0.01f);
    workerSpawnedCount = std::clamp(members.at(3).As<int>(), 0, MostWorkers);
    // Has to be settled before UpdateBuildArea, which looks up the house for its hologram.
    buildableHouseListIndex_Prefab = RestoreHouse(members);
    UpdateBuildArea();
}

/// A house that is no longer offered stays what it is.
int HouseBuildController::RestoreHouse(const Engine::ValueList& members) {
    constexpr std::array Earlier{1, 4, 7, 10, 13};  // older saves hold only the place in this list of models
    const int place = std::clamp(members.at(4).As<int>(), 0, static_cast<int>(Earlier.size()) - 1);
    // A save without the sixth value is read through the table: place 2 means model 7.
    const int model = members.size() > 5 ? members[5].As<int>() : Earlier[static_cast<std::size_t>(place)];
    auto& houses = buildableHouseListSO.buildableHouseList;
    const auto found = std::ranges::find(houses, model, &BuildableHouse::houseModel);
    // The model counts more than the saved place, so a house that has moved within the list is
    // still found.
    if (found != houses.end()) return static_cast<int>(found - houses.begin());
    const bool isKnown = model >= 0 && model < static_cast<int>(houseHologramPrefab.size());
    // Known means that there is a hologram for it. The entry at the old place takes on the saved
    // model but keeps its own building time. An unknown model is dropped, and the house now at
    // that place is used.
    if (isKnown) houses.at(static_cast<std::size_t>(place)).houseModel = model;
    return place;
}

}  // namespace Hollwick
