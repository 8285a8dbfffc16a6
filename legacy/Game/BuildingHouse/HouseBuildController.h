#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "legacy/Game/BuildingHouse/BuildableHouse.h"

namespace Engine {
class Template;
}

namespace Hollwick {

class BuildProgress;
class WorkerController;

enum class BuildHouseStatus : int { EmptyLand = 0, LandPurchased = 1, Building = 2, Builded = 3 };

/// A plot: bought, then built on while a crew works there, and the more of them, the sooner it is done.
class HouseBuildController : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    static constexpr int MostWorkers = 6;

    int houseNo = 0;
    std::vector<BuildableHouse> buildableHouseList;
    std::vector<Engine::Ref<Engine::SceneObject>> stages;  // what stands there, from the bare earth to the rafters
    Engine::Ref<Engine::SceneObject> landSaleSign, buildSign, constructionManager;
    Engine::Ref<BuildProgress> circleCanvas;
    std::vector<Engine::Ref<const Engine::Template>> workerPrefab;
    std::vector<Engine::Ref<Engine::SceneObject>> workPoints;
    Engine::Ref<Engine::SceneObject> workerGoToExitPoint;

    /// The house stands. Also after a load.
    Engine::Event<const BuildableHouse&> OnBuilt;

    BuildHouseStatus HouseStatus() const { return houseStatus; }
    float HouseBuildTimer() const { return houseBuildTimer; }  // days
    int WorkerCount() const { return workerSpawnedCount; }
    /// For the land and the house on it.
    int Paid() const;

    void LandPurchased();
    void BuildStarted(int house);
    void SpawnNewWorker();

    void OnStart() override { UpdateBuildArea(); }
    void OnFrame() override;
    void LoadMembers(const Engine::ValueList& members) override;
    Engine::ValueList SaveMembers() override;

private:
    void UpdateBuildArea();
    void ShowProgress();
    void BuildCompleted();
    void AddWorker();

    BuildHouseStatus houseStatus = BuildHouseStatus::EmptyLand;
    float houseBuildTimer = 0, houseBuildTimerStart = 1;
    int workerSpawnedCount = 2;
    int chosenHouse = 0;
    std::vector<Engine::Ref<WorkerController>> workers;
};

}  // namespace Hollwick
