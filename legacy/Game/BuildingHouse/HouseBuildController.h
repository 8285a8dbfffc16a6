#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "legacy/Game/BuildingHouse/BuildableGameobjectList.h"
#include "legacy/Game/BuildingHouse/BuildableHouseListSO.h"

namespace Engine {
class Template;
}

namespace Hollwick {

class BuildProgress;
class ConstructionManager;
class HouseHologramController;
class HouseOwnerSpawnPoint;
class WorkerController;

enum class BuildHouseStatus : int { EmptyLand = 0, LandPurchased = 1, Building = 2, Builded = 3, Placed = 4 };

/// A plot that the player buys and a crew builds on: the more workers, the sooner it is done.
class HouseBuildController : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    static constexpr int MostWorkers = 6;

    int houseNo = 0;
    BuildableHouseListSO buildableHouseListSO;
    /// One for each of the town's house models, each with a HouseHologramController.
    std::vector<Engine::Ref<const Engine::Template>> houseHologramPrefab;
    Engine::Ref<Engine::SceneObject> landSaleSignController, buildSign, houseSpawnPoint;
    Engine::Ref<Engine::SceneObject> buildAreaCollider;  // keeps people off the land until work begins
    /// Its children are the stages of the ground: bare, then with a base, then with the frame of the first walls.
    Engine::Ref<Engine::SceneObject> buildStartedObjectParent;
    Engine::Ref<Engine::SceneObject> buildedObjects;  // shown only once the house stands
    Engine::Ref<BuildProgress> circleCanvasGroup;
    std::vector<Engine::Ref<const Engine::Template>> workerPrefab;
    std::vector<BuildableGameobjectList> buildableList;  // what the crew puts up around the house
    Engine::Ref<const Engine::Template> constructionManagerPrefab;
    Engine::Ref<Engine::SceneObject> constructionManagerIdleStopPoint, workerGoToExitPoint;

    Engine::Ref<ConstructionManager> constructionManger;       // from the first day until he hands over the house
    Engine::Ref<HouseOwnerSpawnPoint> spawnedHouseOwnerPoint;  // set as soon as the house stands

    /// The house stands. Also raised after a load.
    Engine::Event<const BuildableHouse&> OnBuilt;
    /// The last part of it was just put up.
    Engine::Event<> OnFinished;

    BuildHouseStatus HouseStatus() const { return houseStatus; }
    float HouseBuildTimer() const { return houseBuildTimer; }  // days
    // The same in clock units: whole hours, and the minutes left over.
    int HouseBuildHour() const { return static_cast<int>(houseBuildTimer * 24); }
    int HouseBuildMinuts() const { return static_cast<int>(houseBuildTimer * 24 * 60) % 60; }
    int WorkerCount() const { return workerSpawnedCount; }
    /// What the player paid for the land and the house.
    int Paid() const;

    void LandPurchased();
    void BuildStarted(int house);
    void SpawnNewWorker();
    /// The next side of the site, for a worker with nothing to do.
    const BuildableGameobjectList& GetBuildableObjectInList();
    /// The player has been told that it is done.
    void HandOver() { houseStatus = BuildHouseStatus::Placed; }

    void OnStart() override { UpdateBuildArea(); }
    void OnEnable() override;
    void LoadMembers(const Engine::ValueList& members) override;
    Engine::ValueList SaveMembers() override;

private:
    /// The house that was chosen.
    const BuildableHouse& House() const;
    /// The index of the house in a saved game.
    int RestoreHouse(const Engine::ValueList& members);
    void Build(float days);
    /// Before the house stands in their way, and again before the last of the fence does.
    void TowCars() const;
    void UpdateBuildArea();
    void ShowParts() const;
    void ShowGround(std::size_t stage) const;
    void ShowProgress();
    void SpawnHologram();
    void BuildCompleted();
    /// Sends the site manager away if he still has the keys: the player has been in the house, put up its sign or sold
    /// it, and doesn't need them any more.
    void KeepKeys();
    void AddWorker();
    void SpawnConstructionManager();

    BuildHouseStatus houseStatus = BuildHouseStatus::EmptyLand;
    float houseBuildTimer = 0, houseBuildTimerStart = 1;
    int workerSpawnedCount = 2;
    int buildableHouseListIndex_Prefab = 0;
    std::size_t buildObjectIndex = 0;
    Engine::Ref<HouseHologramController> hologramGameobject;
    std::vector<Engine::Ref<WorkerController>> workers;
};

}  // namespace Hollwick
