/*
 * Runs a frame as a fixed sequence of component steps, hooks, sequences and tweens. Step first
 * sets the times, then spends the scaled time in whole fixed steps and uses what is left over for
 * interpolation. Late-frame, audio and render hooks run between Show and Restore, so they find the
 * interpolated poses. Destruction and the scene change come last, after the frame's other steps
 * have used the objects.
 */
#include "engine/scene/Loop.h"

#include <algorithm>
#include <array>
#include <vector>

#include "engine/core/Guard.h"
#include "engine/core/Static.h"
#include "engine/scene/Clock.h"
#include "engine/scene/FixedStepInterpolation.h"
#include "engine/scene/Lifecycle.h"
#include "engine/scene/LoopStages.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Sequences.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"

namespace Engine {
namespace {

using Hooks = std::vector<std::function<void()>>;

Hooks& HooksOf(Stage stage) {
    // SceneReady has to stay the last stage, as the array's size is taken from it.
    static auto* hooks = new std::array<Hooks, static_cast<std::size_t>(Stage::SceneReady) + 1>;
    return (*hooks)[static_cast<std::size_t>(stage)];
}

void RunFixedSteps(Clock& clock) {
    // A frame of two and a half steps runs two here and leaves half a step, which Show later gets
    // as 0.5.
    clock.fixedAccumulator += clock.delta;
    // During the steps delta is the length of a step; the frame's own value has to be back before
    // the frame steps run.
    const float frameDelta = clock.delta;
    clock.delta = Time::FixedDelta;
    // The small allowance keeps a frame of exactly one step from missing it by rounding.
    while (clock.fixedAccumulator >= Time::FixedDelta - 1e-5f) {
        clock.fixedAccumulator -= Time::FixedDelta;
        FixedStepInterpolation::Arrive();
        Lifecycle::StepFixed();
        RunStage(Stage::Physics);
    }
    clock.delta = frameDelta;
}

}  // namespace

Clock& Clock::Get() {
    static Clock clock;
    [[maybe_unused]] static const bool resets = (Statics::OnReset([] { clock.scale = 1; }), true);
    return clock;
}

void RunStage(Stage stage) {
    auto& hooks = HooksOf(stage);
    for (std::size_t i = 0; i < hooks.size(); ++i) Guarded(nullptr, "engine", hooks[i]);
}

void Loop::On(Stage stage, std::function<void()> step) { HooksOf(stage).push_back(std::move(step)); }

void Loop::Step(float realSeconds) {
    constexpr float LongestFrame = 0.1f;
    auto& clock = Clock::Get();
    clock.unscaledDelta = std::clamp(realSeconds, 0.0f, LongestFrame);
    clock.delta = clock.unscaledDelta * Time::Scale();
    clock.unscaledNow += clock.unscaledDelta;
    clock.now += clock.delta;
    ++clock.frame;

    Lifecycle::StepStart();
    RunStage(Stage::Input);
    RunFixedSteps(clock);
    RunStage(Stage::Navigation);

    Lifecycle::StepStart();  // for components added since this frame began
    Lifecycle::StepFrame();
    Sequences::Step();
    Tween::StepAll();
    RunStage(Stage::Frame);
    RunStage(Stage::Animation);
    FixedStepInterpolation::Show(clock.fixedAccumulator / Time::FixedDelta);
    Lifecycle::StepLateFrame();
    RunStage(Stage::LateFrame);
    RunStage(Stage::Audio);
    RunStage(Stage::Render);
    FixedStepInterpolation::Restore();

    Sequences::StepEndOfFrame();
    RunStage(Stage::EndOfFrame);
    Lifecycle::DestroyPending();
    Scenes::ChangeIfAsked();
}

void Loop::Run(float seconds, float frameSeconds) {
    // Half a frame of slack absorbs rounding in the sum: 1 s in frames of 0.02 s stops at 0.99,
    // after 50 frames.
    for (float passed = 0; passed < seconds - frameSeconds * 0.5f; passed += frameSeconds) Step(frameSeconds);
}

}  // namespace Engine
