#include "legacy/Game/BuildingHouse/HouseBuildController.h"

#include <algorithm>
#include <span>
#include <string>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/BuildingHouse/BuildProgress.h"
#include "legacy/Game/BuildingHouse/HouseHologramController.h"
#include "legacy/Game/BuildingHouse/SitePart.h"
#include "legacy/Game/BuildingHouse/WorkerController.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {

void HouseBuildController::LandPurchased() {
    houseStatus = BuildHouseStatus::LandPurchased;
    UpdateBuildArea();
}

void HouseBuildController::BuildStarted(int house) {
    chosenHouse = house;
    houseStatus = BuildHouseStatus::Building;
    houseBuildTimer = houseBuildTimerStart =
        static_cast<float>(buildableHouseList.at(static_cast<std::size_t>(house)).buildTime_Day);
    UpdateBuildArea();
}

int HouseBuildController::Paid() const {
    const int houses = static_cast<int>(buildableHouseList.size());
    return BuildableHouse::LandBuyPrice() + BuildableHouse::GetBuildHousePrice(chosenHouse, houses);
}

void HouseBuildController::UpdateBuildArea() {
    using enum BuildHouseStatus;
    landSaleSign->SetActive(houseStatus == EmptyLand);
    buildSign->SetActive(houseStatus == LandPurchased);
    if (constructionManager) constructionManager->SetActive(houseStatus == Building || houseStatus == Builded);
    if (indicator) indicator->SetActive(houseStatus == Builded);
    circleCanvas->Owner().SetActive(houseStatus == Building);
    ShowParts();
    for (const auto& stage : stages) stage->SetActive(false);
    if (houseStatus >= Builded) return BuildCompleted();
    stages.front()->SetActive(true);
    if (houseStatus != Building) return;
    for (int i = static_cast<int>(workers.size()); i < workerSpawnedCount; ++i) AddWorker();
    SpawnHologram();
    ShowProgress();
}

/// Those who have worked for so long have put up that many.
void HouseBuildController::ShowParts() const {
    const float done = houseStatus >= BuildHouseStatus::Builded ? 1 : 1 - houseBuildTimer / houseBuildTimerStart;
    for (const auto& side : buildableList) {
        const auto standing = static_cast<std::size_t>(done * static_cast<float>(side.size()));
        for (std::size_t i = 0; i < side.size(); ++i) {
            side[i]->Owner().SetActive(houseStatus >= BuildHouseStatus::Building);
            side[i]->SetBuilt(i < standing);
        }
    }
}

const std::vector<Engine::Ref<SitePart>>& HouseBuildController::GetBuildableObjectInList() {
    return buildableList[buildObjectIndex++ % buildableList.size()];
}

void HouseBuildController::SpawnHologram() {
    if (hologram) hologram->Owner().Destroy();
    const auto& house = houseHologramPrefab.at(static_cast<std::size_t>(chosenHouse));
    hologram = house->Make(houseSpawnPoint.Get()).Get<HouseHologramController>();
}

void HouseBuildController::SpawnNewWorker() {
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

void HouseBuildController::OnFrame() {
    constexpr float FasterByEach = 0.065f;
    const auto* clock = Trekmont::WorldManagement::WorldManager::Instance.Get();
    if (houseStatus != BuildHouseStatus::Building || !clock) return;
    const float more = static_cast<float>(workerSpawnedCount - 2) * FasterByEach;
    houseBuildTimer -= Engine::Time::Delta() * clock->GetTimeIncrementPerSecond() * (1 + more);
    if (houseBuildTimer > 0) return ShowProgress();
    houseStatus = BuildHouseStatus::Builded;
    Velmora::GAZumo::SendEvent("HouseBuildCompleted");
    UpdateBuildArea();
    OnFinished();
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(
        {"BuildingHouse", "Your house stands", {std::to_string(houseNo)}}, false);
}

void HouseBuildController::ShowProgress() {
    const float done = std::clamp(1 - houseBuildTimer / houseBuildTimerStart, 0.0f, 1.0f);
    circleCanvas->Show(done);
    // Until its first part stands, one sees what it will stand on.
    const bool isBegun = hologram->Show(done) > 0;
    const auto ground = done * static_cast<float>(hologram->parts.size() * (stages.size() - 1));
    const auto shown = isBegun ? stages.size() : 1 + static_cast<std::size_t>(ground);
    for (std::size_t i = 0; i < stages.size(); ++i) stages[i]->SetActive(i == shown);
}

void HouseBuildController::BuildCompleted() {
    for (const auto& worker : workers)
        if (worker) worker->GotoExit();
    workers.clear();
    if (hologram) hologram->Owner().Destroy();
    OnBuilt(buildableHouseList.at(static_cast<std::size_t>(chosenHouse)));
}

Engine::ValueList HouseBuildController::SaveMembers() {
    return {static_cast<int>(houseStatus), houseBuildTimer, houseBuildTimerStart, workerSpawnedCount, chosenHouse};
}

void HouseBuildController::LoadMembers(const Engine::ValueList& members) {
    houseStatus = static_cast<BuildHouseStatus>(std::clamp(members.at(0).As<int>(), 0, 4));
    houseBuildTimer = members.at(1).As<float>();
    houseBuildTimerStart = std::max(members.at(2).As<float>(), 0.01f);
    workerSpawnedCount = std::clamp(members.at(3).As<int>(), 0, MostWorkers);
    chosenHouse = std::clamp(members.at(4).As<int>(), 0, static_cast<int>(buildableHouseList.size()) - 1);
    UpdateBuildArea();
}

}  // namespace Hollwick
