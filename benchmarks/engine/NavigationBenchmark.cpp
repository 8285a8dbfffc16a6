/*
 * Measures what 100 walking shoppers cost in a store of 200 shelves. OpenStore builds the same
 * seeded scene for both benchmarks and has to bake the navigation mesh before AnyPlace can hand
 * out walkable spots. The first benchmark compares the average frame with bare path searches, the
 * second looks for the longest frame while shelves move. Both report the frame's time themselves,
 * so work done between frames stays out of it.
 */
#include <benchmark/benchmark.h>

#include <algorithm>
#include <vector>

#include "engine/core/Random.h"
#include "engine/core/ThreadTime.h"
#include "engine/navigation/NavAgent.h"
#include "engine/navigation/NavObstacle.h"
#include "engine/navigation/Navigation.h"
#include "engine/navigation/NavigationWorld.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"

namespace Engine {
namespace {

using Engine::SecondsOf;

constexpr float Long = 40, Wide = 30;

// A random spot on the floor, moved to the nearest walkable point. It needs a baked mesh that has
// such a point within 2 of wherever the draw lands.
Vec3 AnyPlace() {
    const Vec3 place(Random::Range(-Long / 2, Long / 2), 0, Random::Range(-Wide / 2, Wide / 2));
    return *Navigation::Nearest(place, 2);
}

/// Each frame it asks for its whole path, as everybody who walks through the store does.
class Shopper : public Component {
public:
    void OnWake() override { agent = Owner().Get<NavAgent>(); }
    void OnFrame() override {
        if (!agent->HasPath()) target = AnyPlace();
        // A target that can't be reached is replaced at once, so the shopper doesn't keep asking
        // for it.
        if (!Navigation::FindPath(Owner().Position(), target, path)) target = AnyPlace();
        agent->SetDestination(target);
    }
    Ref<NavAgent> agent;
    Vec3 target{0};
    NavPath path;
};

/// 200 shelves in rows, and 100 shoppers.
std::vector<Shopper*> OpenStore() {
    Scenes::Shutdown();
    Physics::Start();
    Navigation::Start();
    Random::Seed(1);
    auto& floor = Scenes::Add("floor");
    floor.SetLayer(Layers::Ground);
    floor.SetPosition({0, -0.5f, 0});
    floor.Add<BoxCollider>().SetSize({Long, 1, Wide});
    for (int i = 0; i < 200; ++i) {
        auto& shelf = Scenes::Add("shelf");
        // Ten rows of twenty: shelf 21 is column 1 of row 1, at x = 1.9 - 18 = -16.1 and z = 2.8 -
        // 12.6 = -9.8. The height of 0.8 is half a shelf, which stands it on the floor's top at 0.
        const Vec3 place(static_cast<float>(i % 20) * 1.9f - 18, 0.8f, static_cast<float>(i / 20) * 2.8f - 12.6f);
        shelf.SetPose(place, FromEuler({0, Random::Range(-10.0f, 10.0f), 0}));
        shelf.Add<BoxCollider>().SetSize({1.2f, 1.6f, 0.5f});
        shelf.Add<NavObstacle>().size = {1.2f, 1.6f, 0.5f};
    }
    Navigation::Bake({{-Long / 2, -1, -Wide / 2}, {Long / 2, 3, Wide / 2}});

    std::vector<Shopper*> shoppers;
    for (int i = 0; i < 100; ++i) {
        auto& object = Scenes::Add("shopper");
        object.SetPosition(AnyPlace());
        // Must be there before Shopper, whose OnWake looks it up.
        object.Add<NavAgent>();
        shoppers.push_back(&object.Add<Shopper>());
    }
    Loop::Run(2);
    return shoppers;
}

/// A whole frame of the simulation, compared with just the path searches that it would make if no path were ever kept.
void HundredShoppersWalk(benchmark::State& state) {
    // The library may call this function several times to reach MinTime; each call starts again
    // from the seeded store.
    const auto shoppers = OpenStore();
    const auto& mesh = *NavigationWorld::Get().Mesh();
    std::vector<std::uint64_t> polygons;
    std::vector<Vec3> corners;
    double searching = 0;
    double playing = 0;
    for (auto _ : state) {
        searching += SecondsOf([&] {
            for (const auto* shopper : shoppers) {
                benchmark::DoNotOptimize(mesh.FindPath(mesh.Nearest(shopper->Owner().Position(), 0.5f),
                                                       mesh.Nearest(shopper->target, 0.5f), polygons, corners));
            }
        });
        const double frame = SecondsOf([] { Loop::Step(0.02f); });
        playing += frame;
        state.SetIterationTime(frame);
    }
    const double frames = static_cast<double>(state.iterations());
    state.counters["frame_us"] = playing / frames * 1e6;
    state.counters["bare_searches_us"] = searching / frames * 1e6;
    // A frame of 600 microseconds against 400 of searches gives 1.5, which just keeps the limit.
    state.counters["ratio"] = playing / searching;
    state.counters["ratio_limit"] = 1.5;
    Scenes::Shutdown();
}
BENCHMARK(HundredShoppersWalk)->UseManualTime()->Unit(benchmark::kMicrosecond)->MinTime(1);

/// A shelf is moved while everybody walks: even the longest frame must not be noticeable.
void ShelvesMoveWithoutAHitch(benchmark::State& state) {
    OpenStore();
    const auto shelves = Scenes::FindAll<NavObstacle>();
    double longest = 0;
    int frame = 0;
    for (auto _ : state) {
        if (++frame % 20 == 0) {
            // The range must match the number of shelves in OpenStore, as the draw is an index
            // into the list found above.
            auto& shelf = shelves[Random::Range(0, 200)]->Owner();
            shelf.SetPosition(shelf.Position() + Vec3(Random::Range(-0.3f, 0.3f), 0, 0));
        }
        const double seconds = SecondsOf([] { Loop::Step(0.02f); });
        // The maximum, since one slow frame would vanish in an average over 3,000.
        longest = std::max(longest, seconds);
        state.SetIterationTime(seconds);
    }
    state.counters["longest_frame_ms"] = longest * 1e3;
    state.counters["longest_frame_ms_limit"] = 8;  // half a frame at 60 a second
    Scenes::Shutdown();
}
BENCHMARK(ShelvesMoveWithoutAHitch)->UseManualTime()->Unit(benchmark::kMicrosecond)->Iterations(3000);

}  // namespace
}  // namespace Engine
