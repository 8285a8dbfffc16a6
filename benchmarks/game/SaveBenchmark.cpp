/*
 * Measures how long the game stands still while thousands of objects are saved, and how long
 * loading them takes. Objects with a fixed load of data are made from a template, saved twice
 * while frames go on, destroyed, and loaded from the save. The frame times are then sorted to
 * separate the snapshots from the other frames.
 */
#include <benchmark/benchmark.h>

#include <algorithm>
#include <filesystem>
#include <thread>

#include "benchmarks/MeasuredGame.h"
#include "engine/core/ThreadTime.h"
#include "engine/scene/Template.h"
#include "framework/SaveSystem/GameData.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveLoadManager.h"
#include "framework/SaveSystem/SaveableObject.h"

namespace Trekmont {
namespace {

using Engine::MillisecondsOf;

constexpr int ObjectCount = 5000;

/// As much data as a shelf slot or a product saves.
class Goods : public Engine::Component, public ISaveableComponent {
public:
    Engine::ValueList members{"jeans_blue_01", 12, true, 24.5f, Engine::ValueList{"id", 1, 2}};
    void LoadMembers(const Engine::ValueList& saved) override { members = saved; }
    Engine::ValueList SaveMembers() override { return members; }
};

// Each object carries two sets of data, one of them on a child, so a save holds 10,000 sets and
// has to cover children too.
const Engine::Template Product("measured product", [](Engine::SceneObject& object) {
    object.Add<SaveableObject>().m_PrefabID = "measured product";
    object.Add<Goods>();
    object.AddChild("label").Add<Goods>();
});

void FiveThousandObjectsAreSavedAndLoaded(benchmark::State& state) {
    const Velmora::MeasuredGame game;
    Engine::ComponentType::Register<Goods>("Benchmark.Goods");
    auto& levels = Engine::Scenes::Add("levels").Add<LevelManager>();
    for (int i = 0; i < ObjectCount; ++i) Product.Make({i % 100, 0, i / 100});
    Engine::Application::Step(0.02f);

    std::vector<double> frames;
    double loading = 0;
    for (auto _ : state) {
        frames.clear();
        // The second save also clears away the first.
        for (int save = 0; save < 2; ++save) {
            frames.push_back(MillisecondsOf([&] { levels.SaveGame(); }));
            while (levels.IsSaving()) {
                frames.push_back(MillisecondsOf([] { Engine::Application::Step(0.02f); }));
                // Gives the writer time instead of spinning through frames. The pause isn't part
                // of any frame time.
                if (SaveLoadManager::IsSaving()) std::this_thread::sleep_for(std::chrono::milliseconds(1));
            }
        }
        // The old objects must be gone before loading, or they would be counted with the loaded
        // ones. The step afterwards lets the destruction take effect.
        for (auto* saveable : Engine::Scenes::FindAll<SaveableObject>()) saveable->Owner().Destroy();
        Engine::Application::Step(0.02f);
        // Includes reading the save, not only rebuilding the objects.
        loading = MillisecondsOf([&] { levels.LoadSaveables(*SaveLoadManager::LoadSave()); });
    }
    // An exact match, so doubled objects fail here as well as lost ones.
    if (Engine::Scenes::FindAll<SaveableObject>().size() != ObjectCount) state.SkipWithError("objects were lost");

    // Each save has one frame that takes the snapshot.
    std::ranges::sort(frames, std::greater());
    state.counters["snapshot_ms"] = frames[0];
    state.counters["snapshot_ms_limit"] = 100;  // a hitch that players may notice, but no freeze
    // Two saves put two snapshots at the front, so the third entry is the slowest ordinary frame:
    // of 80, 75, 3 and 2 ms, it is 3.
    state.counters["other_frames_ms"] = frames[2];
    state.counters["other_frames_ms_limit"] = 4;
    state.counters["load_ms"] = loading;
    state.counters["load_ms_limit"] = 1000;
    const auto bytes = std::filesystem::file_size(SaveLoadManager::GetSaveFilePath());
    state.counters["file_mb"] = static_cast<double>(bytes) / 1e6;
}
BENCHMARK(FiveThousandObjectsAreSavedAndLoaded)->Iterations(1);

}  // namespace
}  // namespace Trekmont
