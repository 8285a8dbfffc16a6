/*
 * Measures the painting studio: opening it, painting with a finger and buying the result. The same
 * pointer path is played twice, first with the finger up and then with it down, and the difference
 * in frame time is the cost of painting. Opening and buying are timed as single calls, without the
 * frames that follow them.
 */
#include <benchmark/benchmark.h>

#include <cmath>

#include "benchmarks/MeasuredGame.h"
#include "content/Game.h"
#include "engine/core/ThreadTime.h"
#include "engine/input/Input.h"
#include "engine/scene/Scenes.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "store/Game/ProductPaint/PaintingHand.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora::Game {
namespace {

using Engine::MillisecondsOf;
using Engine::Vec2;
using ProductPaint::PaintScene;

/// How much longer frames take while a finger paints on a shirt, and the hitches of opening the studio and of buying.
void PaintingFollowsTheFinger(benchmark::State& state) {
    const MeasuredGame game(true);
    PrepareGame();
    Engine::Scenes::Load("Store");
    const auto step = [] { Engine::Application::Step(0.02f); };
    for (int i = 0; i < 50; ++i) step();
    PlayerDatabase::Instance()->BeginWith(1000);

    constexpr int Frames = 60;
    double opening = 0, resting = 0, painting = 0, buying = 0;
    for (auto _ : state) {
        auto& studio = *PaintScene::Instance;
        opening = MillisecondsOf([&] { studio.ActiveProductPaintAre(0, [] {}); });
        // Lets the studio settle, so that the cost of opening doesn't leak into the resting
        // frames.
        for (int i = 0; i < 20; ++i) step();
        studio.hand->brush.radius = 0.03f;
        const Vec2 screen = Engine::Application::ScreenPixels();
        const auto draw = [&](bool down) {
            double total = 0;
            for (int i = 0; i < Frames; ++i) {
                const float turn = static_cast<float>(i) * 0.4f;
                // A small ellipse around (0.4, 0.5) in shares of the screen, starting at (0.45,
                // 0.5). At 0.4 radians a frame, 60 frames go round almost four times.
                Engine::Input::FeedPointer(
                    1, screen * Vec2(0.4f + 0.05f * std::cos(turn), 0.5f + 0.1f * std::sin(turn)), down);
                total += MillisecondsOf(step);
            }
            return total / Frames;
        };
        resting = draw(false);
        painting = draw(true);
        // Lifts the finger and lets a frame see it, so that the stroke is over before the purchase
        // is timed.
        Engine::Input::FeedPointer(1, screen * 0.5f, false);
        step();
        buying = MillisecondsOf([&] { studio.BuyPaintTexture(); });
    }
    state.counters["open_ms"] = opening;
    state.counters["open_ms_limit"] = 100;
    // Resting frames of 9 ms and painting frames of 14 give 5.
    state.counters["paint_ms_a_frame"] = painting - resting;
    state.counters["paint_ms_a_frame_limit"] = 8;
    state.counters["buy_ms"] = buying;
    state.counters["buy_ms_limit"] = 100;
}
BENCHMARK(PaintingFollowsTheFinger)->Iterations(1);

}  // namespace
}  // namespace Velmora::Game
