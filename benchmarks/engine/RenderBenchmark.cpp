/*
 * Measures the processor's share in drawing a full store: 75 shelves with 40 products each and 100
 * animated shoppers. The scene is built once from a fixed seed; after that each iteration steps
 * the game, draws a frame and reads the renderer's statistics, in that order, because the figures
 * belong to the frame just drawn. The reported time is the renderer's preparation alone, not the
 * whole iteration.
 */
#include <benchmark/benchmark.h>

#include <algorithm>
#include <vector>

#include "engine/animation/Animator.h"
#include "engine/app/Window.h"
#include "engine/core/Random.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"

namespace Engine {
namespace {

// Makes a new material on each call: the shoppers get one for each of their five parts, 500 in
// all, while the 3,000 products share 60.
std::shared_ptr<Material> RandomDye() {
    auto dye = std::make_shared<Material>("dye");
    const auto bright = [] { return Random::Range(0.2f, 1.0f); };
    for (auto& slot : dye->slots) slot = {bright(), bright(), bright()};
    return dye;
}

void Fill(SceneObject& shelf, int row, const std::vector<std::shared_ptr<Material>>& dyes) {
    static const std::vector<std::string> goods = {
        "goods_tshirt/folded", "goods_pants/folded", "goods_shirt/folded", "goods_sweater/folded", "goods_skirt/folded",
        "goods_sneakers",      "goods_boots",        "goods_hat_cap",      "goods_hat_brim",       "goods_handbag"};
    // Five boards of eight items, four side by side and two deep. Item 13 lies on board 1: 13 % 8
    // / 2 = 2 gives x = 0.56 - 0.42 = 0.14, y is 0.12 + 0.37 = 0.49, and being odd it gets z =
    // 0.1.
    for (int i = 0; i < 40; ++i) {
        auto& item = shelf.AddChild("item");
        const int board = i / 8;
        item.SetLocalPosition({static_cast<float>(i % 8 / 2) * 0.28f - 0.42f, 0.12f + static_cast<float>(board) * 0.37f,
                               static_cast<float>(i % 2) * 0.1f});
        auto& renderer = item.Add<MeshRenderer>();
        // One kind of goods per board: row 9 and board 4 give 13 % 10 = 3, the sweater.
        renderer.mesh = Model::LoadMesh(goods[(row + board) % goods.size()]);
        renderer.SetSharedMaterial(dyes[Random::Range(0, static_cast<int>(dyes.size()))]);
    }
}

void AddShopper(Vec3 place) {
    const auto model = Model::Load(Random::Range(0, 2) ? "man" : "woman");
    auto& shopper = Scenes::Add("shopper");
    shopper.SetPose(place, FromEuler({0, Random::Range(0.0f, 360.0f), 0}));
    auto& animator = shopper.Add<Animator>();
    animator.model = model;
    // A random start puts the shoppers at different points of the walk, so that they don't all
    // share one pose.
    animator.Play("Walk", Random::Range(0.0f, 1.0f));
    for (const auto* part : {"head", "top_tee", "bottom_jeans", "shoes_sneakers", "hair_afro"}) {
        auto& renderer = shopper.AddChild(part).Add<MeshRenderer>();
        renderer.mesh = Model::LoadMesh(model->name + "/" + part);
        renderer.SetSharedMaterial(RandomDye());
    }
}

/// 3,000 products on display and 100 shoppers, all before the eye.
void FullStoreIsDrawn(benchmark::State& state) {
    constexpr int Width = 160, Height = 90;  // the figures are the processor's; pixels would only take time
    // Ends as an error rather than a quick success, and before the renderer is started, so there
    // is nothing to stop.
    if (!Window::Open("benchmark", Width, Height, false)) return state.SkipWithError("no OpenGL ES 3");
    Renderer::Start();
    Random::Seed(1);
    std::vector<std::shared_ptr<Material>> dyes;
    for (int i = 0; i < 60; ++i) dyes.push_back(RandomDye());
    for (int i = 0; i < 75; ++i) {
        auto& shelf = Scenes::Add("shelf");
        const int row = i / 8;
        shelf.SetPose({static_cast<float>(i % 8) * 1.25f - 4.4f, 0, static_cast<float>(row) * 2.4f + 7},
                      FromEuler({0, 180, 0}));
        shelf.Add<MeshRenderer>().mesh = Model::LoadMesh("shelf");
        Fill(shelf, row, dyes);
    }
    for (int i = 0; i < 100; ++i) {
        // The first row of shelves stands at 7 and the rows are 2.4 apart, so starting at 5.8 puts
        // the shoppers midway between rows.
        AddShopper({Random::Range(-4.0f, 4.0f), 0, static_cast<float>(i % 10) * 2.4f + 5.8f});
    }
    auto& eye = Scenes::Add("eye");
    eye.SetPose({0, 3, 0}, FromEuler({10, 0, 0}));
    eye.Add<Camera>();

    std::vector<double> preparing;
    int calls = 0;
    for (auto _ : state) {
        Loop::Step(0.02f);
        Renderer::DrawFrame(Width, Height);
        preparing.push_back(Renderer::Stats().prepareMilliseconds);
        calls = std::max(calls, Renderer::Stats().drawCalls);
        state.SetIterationTime(preparing.back() * 1e-3);
    }
    // The median: what else the machine does meanwhile doesn't count.
    std::nth_element(preparing.begin(), preparing.begin() + preparing.size() / 2, preparing.end());
    state.counters["draw_calls"] = calls;
    state.counters["draw_calls_limit"] = 300;
    // Only this element is sure to be in its sorted place after nth_element; of 60 values it is
    // the one at index 30.
    state.counters["prepare_ms"] = preparing[preparing.size() / 2];
    state.counters["prepare_ms_limit"] = 2;
    Scenes::Shutdown();
    Renderer::Stop();
    Window::Close();
}
BENCHMARK(FullStoreIsDrawn)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(60);

}  // namespace
}  // namespace Engine
