/*
 * Times the shop simulation by stepping the whole application 0.02 seconds at a time and handing
 * the measured seconds to the benchmark library. Two of the benchmarks share one routine: it
 * furnishes a test floor, fills it with customers, lets it settle, and then times single frames
 * next to a bare path search for each walker. The last one plays the store scene until its day
 * ends and reports game time against real time. The crowd is topped up before each measured step,
 * so the load stays about the same.
 */
#include <benchmark/benchmark.h>

#include "benchmarks/MeasuredGame.h"
#include "content/Game.h"
#include "content/furniture/Boxes.h"
#include "content/furniture/Furniture.h"
#include "engine/core/ThreadTime.h"
#include "engine/navigation/NavigationWorld.h"
#include "framework/Movement/Walker.h"
#include "store/Game/Cargo/ProductCargoBox.h"
#include "store/Game/Office/Workers/WorkerBase.h"
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"
#include "tests/game/ShopFloor.h"

namespace Velmora::Game {
namespace {

using Engine::SecondsOf;

// Five rows of eight shelves: shelf 9 is in column 1 and row 1, so it stands at x -5.8 and z 3.5.
// The fill index runs from 0 to 9, so four shelves share each value.
void FurnishShop() {
    for (int i = 0; i < 40; ++i) {
        auto& shelf =
            ShopFloor::AddShelf({static_cast<float>(i % 8) * 2.2f - 8, 0, static_cast<float>(i / 8) * 2 + 1.5f});
        ShopFloor::Fill(shelf, static_cast<std::size_t>(i % 10), 12);
    }
    for (const float x : {-6.0f, 0.0f, 6.0f}) ShopFloor::AddRegister({x, 0, 12.5f});
    ShopFloor::Open();
}

// The crowd is a goal, not a promise: the loop also ends when the spawner refuses, and without
// that check a refusal would hang it.
void KeepCrowded(std::size_t crowd) {
    auto& spawner = ShopFloor::Spawner();
    while (spawner.SpawnedCustomerList().size() < crowd && spawner.TrySpawnNewCustomer()) {
    }
}

/// Twenty workers, and a storage room behind the registers.
void HireStaff() {
    constexpr float Back = 15.2f;
    VelmoraController::Instance->storageAreas = {{{-10, 14}, {10, 16}}};
    for (int i = 0; i < 16; ++i) Furniture::StorageBox.Make({static_cast<float>(i) - 7.5f, 0, Back});
    const auto& catalogue = *ContainerManager::Instance;
    for (int i = 0; i < 20; ++i) {
        const auto& trade = i % 2 ? catalogue.baseAisleWorkerData : catalogue.baseStorageWorkerData;
        // Workers come in pairs of one storage and one aisle worker with the same index: 0 and 1
        // take entry 0, 2 and 3 entry 1, 8 and 9 entry 0 again. Both lists need at least four
        // entries.
        const auto& who = trade->allWorkerDataList[static_cast<std::size_t>(i / 2 % 4)]->workerData;
        who.workerPrefab->Make({static_cast<float>(i) * 0.8f - 8, 0, 14}).Get<WorkerBase>()->Setup();
    }
}

/// There is always a delivery, and room for it.
void KeepBusy() {
    const auto& shop = *VelmoraController::Instance;
    // The size is read once, before new boxes can change it. With seven boxes left, the loop adds
    // numbers 7, 8 and 9.
    for (int i = static_cast<int>(shop.productCargoBoxList.size()); i < 10; ++i) {
        auto& box = *Boxes::CargoBox.Make({static_cast<float>(i) * 1.6f - 8, 0, 11.4f}).Get<Cargo::ProductCargoBox>();
        const auto& product = ShopFloor::Product(static_cast<std::size_t>(i)).productData;
        for (int item = 0; item < 10; ++item) box.SpawnProductAndSave(*product.productPrefab, product);
    }
    for (const auto& box : shop.storageboxList_InStorageArea) {
        if (box->HasRoom()) continue;
        // Ends when no product is on top, so it relies on the box giving up each product before
        // that product is destroyed.
        while (auto* product = box->TopProduct()) {
            box->CustomerTakedProduct(*product);
            product->Owner().Destroy();
        }
    }
}

/// A whole frame of the game, compared with the path searches that it would make if no path were ever kept.
void Crowd(benchmark::State& state, bool withStaff) {
    const MeasuredGame game;
    PrepareGame();
    Engine::Scenes::Register("Floor", ShopFloor::Build);
    Engine::Scenes::Load("Floor");
    const auto step = [] { Engine::Application::Step(0.02f); };
    for (int i = 0; i < 3; ++i) step();
    Engine::Random::Seed(1);
    FurnishShop();
    if (withStaff) HireStaff();
    for (int i = 0; i < 5; ++i) step();
    KeepCrowded(100);
    // Ten seconds of game time, so that the customers aren't all measured just after they spawned.
    for (int i = 0; i < 500; ++i) step();

    const auto& mesh = *Engine::NavigationWorld::Get().Mesh();
    std::vector<std::uint64_t> polygons;
    std::vector<Engine::Vec3> corners;
    // Stands in as the goal of walkers without a target, so that each walker costs one search in
    // the comparison.
    const Engine::SceneObject* home = ShopFloor::Spawner().spawnPoints.front().Get();
    double searching = 0, playing = 0, walking = 0;
    for (auto _ : state) {
        KeepCrowded(100);
        if (withStaff) KeepBusy();
        // Collected anew for each frame, because people come and go. The pointers are used only
        // before the next step.
        const auto people = Engine::Scenes::FindAll<Trekmont::Walker>();
        searching += SecondsOf([&] {
            for (const auto* person : people) {
                const auto* target = person->Target() ? person->Target() : home;
                benchmark::DoNotOptimize(mesh.FindPath(mesh.Nearest(person->Owner().Position(), 0.5f),
                                                       mesh.Nearest(target->Position(), 0.5f), polygons, corners));
            }
        });
        for (const auto* person : people) walking += person->IsWalking();
        const double frame = SecondsOf(step);
        playing += frame;
        // Only the step counts as the iteration's time; spawning, restocking and the bare searches
        // stay outside it.
        state.SetIterationTime(frame);
    }
    const double frames = static_cast<double>(state.iterations());
    state.counters["walking"] = walking / frames;
    state.counters["frame_us"] = playing / frames * 1e6;
    state.counters["bare_searches_us"] = searching / frames * 1e6;
    // Both are sums over the same frames, so the number of frames cancels out: 6 seconds of
    // playing and 4 of searching give 1.5.
    state.counters["ratio"] = playing / searching;
    state.counters["ratio_limit"] = 2;
}
void HundredCustomersShop(benchmark::State& state) { Crowd(state, false); }
BENCHMARK(HundredCustomersShop)->UseManualTime()->Unit(benchmark::kMicrosecond)->Iterations(3000);
void TwentyWorkersServeThem(benchmark::State& state) { Crowd(state, true); }
BENCHMARK(TwentyWorkersServeThem)->UseManualTime()->Unit(benchmark::kMicrosecond)->Iterations(3000);

/// The real shop, from opening to closing, with never fewer than thirty people in it.
void FullDayOfThirtyCustomers(benchmark::State& state) {
    const MeasuredGame game;
    PrepareGame();
    Engine::Scenes::Load("Store");
    constexpr float Frame = 0.02f;
    for (int i = 0; i < 100; ++i) Engine::Application::Step(Frame);
    Engine::Scenes::FindFirst<CashierController>()->Owner().Add<ShopFloor::QuickCashier>();
    Engine::Random::Seed(1);
    ShopFloor::Open();

    using Trekmont::WorldManagement::DayStatus;
    double played = 0, taken = 0;
    for (auto _ : state) {
        const double day = SecondsOf([&] {
            while (ShopFloor::WorldManager::Instance->CurrentDayStatus() != DayStatus::DayEnd) {
                // Unlike in the crowd benchmarks, spawning is part of the measured time here.
                KeepCrowded(30);
                Engine::Application::Step(Frame);
                played += Frame;
            }
        });
        taken += day;
        state.SetIterationTime(day);
    }
    // Game seconds for each real second: a day of 600 game seconds played in 10 gives 60.
    state.counters["times_real_time"] = played / taken;
    state.counters["times_real_time_least"] = 50;
}
// One iteration only: nothing in the loop begins a new day, so a second pass would find the day
// already over.
BENCHMARK(FullDayOfThirtyCustomers)->UseManualTime()->Unit(benchmark::kSecond)->Iterations(1);

}  // namespace
}  // namespace Velmora::Game
