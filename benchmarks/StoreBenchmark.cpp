#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <ctime>
#include <fstream>
#include <limits>
#include <string>
#include <string_view>

#include "benchmarks/MeasuredGame.h"
#include "content/Game.h"
#include "content/data/Palette.h"
#include "content/data/PlayerSettings.h"
#include "content/furniture/Props.h"
#include "content/people/PersonLook.h"
#include "engine/app/Application.h"
#include "engine/core/Random.h"
#include "engine/render/Camera.h"
#include "engine/render/Mesh.h"
#include "engine/render/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "framework/World/WorldManager.h"
#include "settings/TunewellRunner.h"

namespace Velmora {
namespace {

using Engine::Application;
using Clock = std::chrono::steady_clock;

double SecondsSince(Clock::time_point start) { return std::chrono::duration<double>(Clock::now() - start).count(); }

constexpr int Width = 640, Height = 360;

void Open(const char* scene) {
    PrepareGame();
    Engine::Scenes::Load(scene);
    Application::Step(0.02f);
}

void FromStartToTheFirstPicture(benchmark::State& state) {
    for (auto _ : state) {
        const auto start = Clock::now();
        const MeasuredGame game(true, Width, Height);
        Engine::Mesh::BuildsLodsInBackground = true;  // as in a window
        Open("Store");
        Application::Step(0.02f);
        state.counters["seconds"] = SecondsSince(start);
    }
    state.counters["seconds_limit"] = 2;
}
BENCHMARK(FromStartToTheFirstPicture)->Iterations(1);

void StoreWithoutAPicture(benchmark::State& state) {
    const MeasuredGame game;
    Open("Store");
    for (int i = 0; i < 100; ++i) Application::Step(0.02f);
    constexpr float Frame = 0.02f;
    double played = 0;
    const auto start = Clock::now();
    for (auto _ : state) {
        Application::Step(Frame);
        played += Frame;
    }
    state.counters["times_real_time"] = played / SecondsSince(start);
    state.counters["times_real_time_least"] = 50;
}
BENCHMARK(StoreWithoutAPicture)->Iterations(5000);

/// 3,000 products in every colour and 100 dressed people, all in view.
void FillShop() {
    constexpr const char* Goods[] = {"goods_tshirt/folded", "goods_sweater/folded", "goods_shirt/hung",
                                     "goods_dress/hung",    "goods_sneakers/pair",  "goods_hat_cap/single"};
    auto& stock = Engine::Scenes::Add("stock");
    for (int i = 0; i < 3000; ++i) {
        const Engine::Vec3 place(-4 + 0.2f * static_cast<float>(i % 40), 0.2f + 0.04f * static_cast<float>(i / 600),
                                 2 + 0.4f * static_cast<float>(i / 40 % 15));
        AddModel(stock, Goods[i % 6], place, 0, Cloth(ClothColours[i % 13]));
    }
    for (int i = 0; i < 100; ++i) {
        auto& person = Engine::Scenes::Add("person");
        person.SetPosition({-4 + 0.8f * static_cast<float>(i % 10), 0, 2 + 0.6f * static_cast<float>(i / 10)});
        AddPerson(person, i % PersonLookCount());
    }
    auto& eye = Engine::Scenes::Add("eye");
    eye.SetPose({2.35f, 1.9f, -0.9f}, Engine::LookRotation({-0.35f, -0.12f, 0.93f}));
    eye.Add<Engine::Camera>().priority = 10;
    for (int i = 0; i < 3; ++i) Application::Step(0.02f);
}

void FullShopInView(benchmark::State& state) {
    const MeasuredGame game(true, Width, Height);
    Open("Store");
    FillShop();
    double preparing = 0;
    int calls = 0;
    for (auto _ : state) {
        Application::Step(0.02f);
        preparing += Engine::Renderer::Stats().prepareMilliseconds;
        calls = std::max(calls, Engine::Renderer::Stats().drawCalls);
    }
    state.counters["prepare_ms"] = preparing / static_cast<double>(state.iterations());
    state.counters["prepare_ms_limit"] = 2;
    state.counters["draw_calls"] = calls;
    state.counters["draw_calls_limit"] = 300;
}
BENCHMARK(FullShopInView)->Iterations(5);

/// A scene as its player first sees it.
void SceneInView(benchmark::State& state, const char* scene, int mostCalls) {
    const auto start = Clock::now();
    const MeasuredGame game(true, Width, Height);
    Engine::Mesh::BuildsLodsInBackground = true;  // as in a window
    Open(scene);
    Application::Step(0.02f);
    state.counters["seconds"] = SecondsSince(start);
    state.counters["seconds_limit"] = 2;
    Engine::Mesh::BuildsLodsInBackground = false;
    Application::Step(0.02f);
    double preparing = 0;
    for (auto _ : state) {
        Application::Step(0.02f);
        preparing += Engine::Renderer::Stats().prepareMilliseconds;
    }
    state.counters["prepare_ms"] = preparing / static_cast<double>(state.iterations());
    state.counters["prepare_ms_limit"] = 2;
    state.counters["draw_calls"] = Engine::Renderer::Stats().drawCalls;
    state.counters["draw_calls_limit"] = mostCalls;
}
/// The camp, with the wood all around.
BENCHMARK_CAPTURE(SceneInView, Camp, "Camp", 300)->Iterations(5);
/// A street with a hundred people and twenty cars.
BENCHMARK_CAPTURE(SceneInView, Town, "Town", 350)->Iterations(20);

/// The memory that this process has to itself. Without a graphics card, a good part of it is the driver's.
double MegabytesHeld() {
    std::ifstream status("/proc/self/status");
    std::string word;
    double held = 0;
    while (status >> word && word != "RssAnon:") continue;
    status >> held;
    return held / 1024;
}

/// At the lowest quality, which the game chooses there when it is first started.
void OnAWeakPhone(benchmark::State& state, const char* scene, int hour, double mostTriangles, double mostMegabytes) {
    // With threads of its own, the software driver falls behind and keeps in memory all that it has yet to draw: more
    // on a busy machine, and nothing that a phone would keep.
    setenv("LP_NUM_THREADS", "0", 1);
    const MeasuredGame game(true, 1280, 720);
    PrepareGame();
    const Engine::Template settings("settings", AddPlayerSettings);
    auto& runner = *settings.Make().Get<Tunewell::TunewellRunner>();
    runner.SetSettings(runner.qualitySettings.front());
    Engine::Random::Seed(1);  // the same people walk past each time
    Open(scene);
    if (hour) Trekmont::WorldManagement::WorldManager::Instance->SetHour(hour);
    if (std::string_view(scene) == "Store") FillShop();
    int triangles = 0;
    for (auto _ : state) {
        Application::Step(0.02f);
        triangles = std::max(triangles, Engine::Renderer::Stats().triangles);
    }
    state.counters["thousand_triangles"] = triangles / 1000.0;
    state.counters["thousand_triangles_limit"] = mostTriangles;
    state.counters["megabytes"] = MegabytesHeld();
    state.counters["megabytes_limit"] = mostMegabytes;
    state.counters["draw_calls"] = Engine::Renderer::Stats().drawCalls;
}
BENCHMARK_CAPTURE(OnAWeakPhone, FullShop, "Store", 0, 355, 180)->Iterations(5);
BENCHMARK_CAPTURE(OnAWeakPhone, Town, "Town", 0, 155, 250)->Iterations(5);
BENCHMARK_CAPTURE(OnAWeakPhone, TownAtNight, "Town", 21, 155, 250)->Iterations(5);
BENCHMARK_CAPTURE(OnAWeakPhone, Camp, "Camp", 0, 200, 130)->Iterations(5);

/// Processor time of all threads for one frame: without a graphics card, that is what a picture costs.
double DrawingSeconds(bool isLit) {
    Engine::Renderer::Quality().light = isLit;
    const std::clock_t start = std::clock();
    Engine::Renderer::Capture();
    return static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC;
}

/// What light and shade cost, as a multiple of the same frame in plain colours.
void LightInTheFullShop(benchmark::State& state) {
    constexpr int Rounds = 8;
    const MeasuredGame game(true);
    Open("Store");
    FillShop();
    const Engine::Template settings("settings", AddPlayerSettings);
    auto& runner = *settings.Make().Get<Tunewell::TunewellRunner>();
    struct Preset {
        const char* name;
        const Tunewell::SettingsProfile& profile;
        double limit;
    };
    for (auto _ : state) {
        for (const auto& [name, profile, limit] :
             {Preset{"low", runner.qualitySettings.front(), 2.3}, Preset{"high", runner.qualitySettings.back(), 4}}) {
            runner.SetSettings(profile);
            double plain = std::numeric_limits<double>::max(), lit = plain;
            // Alternately, so that whatever else the machine does slows both alike. The first rounds compile shaders.
            for (int i = 0; i < Rounds; ++i) {
                plain = std::min(plain, DrawingSeconds(false));
                lit = std::min(lit, DrawingSeconds(true));
            }
            const std::string counter = std::string(name) + "_to_plain";
            state.counters[counter] = lit / plain;
            state.counters[counter + "_limit"] = limit;
            state.counters[std::string(name) + "_seconds"] = lit;
        }
    }
}
BENCHMARK(LightInTheFullShop)->Iterations(1);

}  // namespace
}  // namespace Velmora
