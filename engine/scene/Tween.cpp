/*
 * Changes values over time. Start puts a shared State into one list, StepAll advances each entry,
 * and Advance turns the elapsed time into a share from 0 to 1, eases it and passes it to the apply
 * callback. The kinds of tween differ mainly in their two callbacks: begin reads the start value
 * once the delay has passed, apply writes the mix. Handles point to the same State as the list, so
 * settings and Kill act on it directly, and ended entries are removed at the end of a step.
 */
#include "engine/scene/Tween.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <tuple>
#include <vector>

#include "engine/core/Guard.h"
#include "engine/core/Ref.h"
#include "engine/scene/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Engine {

struct Tween::State {
    Ref<const Object> target;
    std::function<void()> begin;       // reads the start value
    std::function<void(float)> apply;  // takes the eased share
    float seconds = 0;
    float delay = 0;
    // Counts the delay too; Advance subtracts it.
    double elapsed = 0;
    int loops = 1;
    Loops loopKind = Loops::Restart;
    Ease ease = Ease::QuadOut;
    bool unscaled = false;
    bool begun = false;
    // Set when it ends, is killed, loses its target or a callback fails. StepAll then drops it
    // from the list.
    bool over = false;
    bool waiting = false;  // for another one to complete
    int madeIn = 0;
    Id id;
    std::vector<std::function<void()>> onComplete;
};

namespace {

constexpr float Pi = std::numbers::pi_v<float>;

// Four parabolas, each moved along by shifting t before it is squared. At t = 0.5 the second
// applies: t becomes about -0.045, giving 0.0156 + 0.75 = 0.7656. At t = 1 the last gives 0.0156 +
// 0.9844 = 1.
float BounceOut(float t) {
    constexpr float n = 7.5625f, d = 2.75f;
    if (t < 1 / d) return n * t * t;
    if (t < 2 / d) return t -= 1.5f / d, n * t * t + 0.75f;
    if (t < 2.5f / d) return t -= 2.25f / d, n * t * t + 0.9375f;
    return t -= 2.625f / d, n * t * t + 0.984375f;
}

/// Each family is written once, as its ease-in; out and in-out follow from it.
float EaseIn(Ease family, float t) {
    switch (family) {
        case Ease::SineIn: return 1 - std::cos(t * Pi / 2);
        case Ease::QuadIn: return t * t;
        case Ease::CubicIn: return t * t * t;
        case Ease::QuartIn: return t * t * t * t;
        case Ease::QuintIn: return t * t * t * t * t;
        // The power alone would give about 0.001 at t = 0, so the start is set to exactly 0.
        case Ease::ExpoIn: return t <= 0 ? 0 : std::pow(2.0f, 10 * t - 10);
        // Keeps the root's argument from going below zero.
        case Ease::CircIn: return 1 - std::sqrt(std::max(0.0f, 1 - t * t));
        // Dips below 0 before it rises: at t = 0.5 it is about -0.088.
        case Ease::BackIn: return t * t * (2.70158f * t - 1.70158f);
        case Ease::ElasticIn:
            return t <= 0 || t >= 1 ? t : -std::pow(2.0f, 10 * t - 10) * std::sin((t * 10 - 10.75f) * 2 * Pi / 3);
        default: return 1 - BounceOut(1 - t);
    }
}

}  // namespace

float Evaluate(Ease ease, float progress) {
    const float t = Clamp01(progress);
    if (ease == Ease::Linear) return t;
    // Relies on the enum's order: Linear first, then each family as in, out, in and out. QuadOut
    // thus gives way 1 and the family QuadIn.
    const int way = (static_cast<int>(ease) - 1) % 3;  // in, out, in and out
    const auto family = static_cast<Ease>(static_cast<int>(ease) - way);
    switch (way) {
        case 0: return EaseIn(family, t);
        // The ease-in turned around: QuadOut at 0.25 is 1 - 0.75 * 0.75 = 0.4375.
        case 1: return 1 - EaseIn(family, 1 - t);
        // Two half-size copies that meet at 0.5. For the quadratic family, 0.25 gives 0.25 / 2 =
        // 0.125 and 0.75 gives 1 - 0.125 = 0.875.
        default: return t < 0.5f ? EaseIn(family, 2 * t) / 2 : 1 - EaseIn(family, 2 - 2 * t) / 2;
    }
}

std::vector<std::shared_ptr<Tween::State>>& Tween::All() {
    static auto* all = new std::vector<std::shared_ptr<State>>;
    return *all;
}

// Nothing runs here. The first step that counts is in a later frame, so settings chained onto the
// result are in place before any callback is called. A negative duration becomes 0.
Tween Tween::Start(const Object& target, float seconds, Course course) {
    auto state = std::make_shared<State>();
    state->target = &target;
    state->seconds = std::max(0.0f, seconds);
    std::tie(state->apply, state->begin) = std::move(course);
    state->madeIn = Clock::Get().frame;
    All().push_back(state);
    return Tween(std::move(state));
}

void Tween::StepAll() {
    auto& all = All();
    // Tweens that callbacks add during the loop lie beyond this count and are left for the next
    // step.
    const auto count = all.size();
    for (std::size_t i = 0; i < count; ++i) {
        const auto state = all[i];  // held: a callback may grow the list
        if (!state->over && !state->waiting) Advance(*state);
    }
    // One that waits is also over when the one before it was killed: nothing else refers to it any more.
    std::erase_if(all, [](const auto& state) { return state->over || (state->waiting && state.use_count() == 1); });
}

void Tween::Advance(State& state) {
    const auto& clock = Clock::Get();
    // Without its target a tween ends silently: neither apply nor the completion callbacks run.
    if (!state.target) {
        state.over = true;
        return;
    }
    // One that was made in this very frame, before or during this step, waits for the next: it never ends inline.
    if (state.madeIn == clock.frame) return;
    state.elapsed += state.unscaled ? clock.unscaledDelta : clock.delta;
    const double since = state.elapsed - state.delay;
    constexpr double Rounding = 1e-6;
    // Still in the delay, or game time stands still. The second check keeps even a tween of zero
    // length from ending during a pause, unless it is unscaled.
    if (since < -Rounding || (Time::Scale() == 0 && !state.unscaled)) return;

    const auto* context = state.target.Get();
    // The start value is read only now, after the delay, so the tween sets out from wherever
    // things are at this moment. If reading it fails, the value is never applied.
    if (!state.begun) {
        state.begun = true;
        if (state.begin && !Guarded(context, "tween", state.begin)) state.over = true;
    }
    // With 0.5 seconds, 3 loops and 1.2 seconds gone, rounds is 2.4: two rounds are complete and
    // the share of the third is 0.4. A duration of 0 counts as all loops done.
    const double rounds = state.seconds > 0 ? (since + Rounding) / state.seconds : state.loops;
    const bool ends = state.loops >= 0 && rounds >= state.loops;
    const double whole = std::floor(rounds);
    // At the end the fraction would be 0 and throw the value back to its start, so the share is
    // set to 1 and the round to the last one.
    float share = ends ? 1.0f : static_cast<float>(rounds - whole);
    const int round = ends ? state.loops - 1 : ToInt(whole);
    // Odd rounds run backwards: 0.4 becomes 0.6. With 2 loops the last round is odd, so the tween
    // finishes at its start value.
    if (state.loopKind == Loops::Yoyo && round % 2 == 1) share = 1 - share;

    const float eased = Evaluate(state.ease, share);
    if (!state.over && state.apply && !Guarded(context, "tween", [&] { state.apply(eased); })) state.over = true;
    // Also left here when apply killed the tween: a killed one doesn't report completion.
    if (!ends || state.over) return;
    state.over = true;
    // Guarded one by one, so a callback that throws doesn't keep the others from running.
    for (const auto& complete : state.onComplete) Guarded(context, "tween end", complete);
}

// --- kinds ----------------------------------------------------------------------------------------------------

namespace {

/// Goes from what `get` says at the start to `to`. The callbacks may use `object`, since Tween checks that its target
/// still exists.
template <class T, class Mix>
auto Between(SceneObject& object, T (SceneObject::*get)() const, void (SceneObject::*set)(T), T to, Mix mix) {
    // On the heap, because the two callbacks are separate copies and have to see the same value:
    // the second returned one writes it, the first reads it.
    auto from = std::make_shared<T>();
    return std::pair<std::function<void(float)>, std::function<void()>>{
        [=, &object](float share) { (object.*set)(mix(*from, to, share)); }, [=, &object] { *from = (object.*get)(); }};
}

// Unclamped on purpose: back and elastic eases overshoot.
Vec3 Straight(Vec3 from, Vec3 to, float share) { return from + (to - from) * share; }
Quat ShortWay(Quat from, Quat to, float share) { return glm::slerp(from, to, share); }

auto Arcs(float height, int count) {
    count = std::max(1, count);
    return [=](Vec3 from, Vec3 to, float share) {
        const float progress = share * count;
        // With 2 hops and a share of 0.75, progress is 1.5 and within is 0.5, the top of the
        // second hop. At share 1 the cap keeps it in the last hop with within at 1, so it lands at
        // height 0.
        const float within = progress - std::min(std::floor(progress), count - 1.0f);
        return Straight(from, to, share) + Vec3(0, 4 * height * within * (1 - within), 0);
    };
}

}  // namespace

Tween Tween::Move(SceneObject& object, Vec3 to, float seconds) {
    return Start(object, seconds, Between(object, &SceneObject::Position, &SceneObject::SetPosition, to, Straight));
}
Tween Tween::MoveLocal(SceneObject& object, Vec3 to, float seconds) {
    return Start(object, seconds,
                 Between(object, &SceneObject::LocalPosition, &SceneObject::SetLocalPosition, to, Straight));
}
Tween Tween::Rotate(SceneObject& object, Quat to, float seconds) {
    return Start(object, seconds, Between(object, &SceneObject::Rotation, &SceneObject::SetRotation, to, ShortWay));
}
Tween Tween::RotateLocal(SceneObject& object, Quat to, float seconds) {
    return Start(object, seconds,
                 Between(object, &SceneObject::LocalRotation, &SceneObject::SetLocalRotation, to, ShortWay));
}
Tween Tween::Spin(SceneObject& object, Vec3 byDegrees, float seconds) {
    // Scales the angles instead of blending two rotations, so full turns work: 360 degrees is at
    // 180 halfway, where a blend would see no difference between start and end. The target
    // rotation that Between passes is ignored.
    const auto turn = [byDegrees](Quat from, Quat, float share) { return from * FromEuler(byDegrees * share); };
    return Start(object, seconds,
                 Between(object, &SceneObject::LocalRotation, &SceneObject::SetLocalRotation, NoRotation, turn));
}
Tween Tween::Scale(SceneObject& object, Vec3 to, float seconds) {
    return Start(object, seconds,
                 Between<Vec3>(object, &SceneObject::LocalScale, &SceneObject::SetLocalScale, to, Straight));
}
Tween Tween::Jump(SceneObject& object, Vec3 to, float height, int count, float seconds) {
    return Start(object, seconds,
                 Between(object, &SceneObject::Position, &SceneObject::SetPosition, to, Arcs(height, count)));
}
Tween Tween::JumpLocal(SceneObject& object, Vec3 to, float height, int count, float seconds) {
    return Start(object, seconds,
                 Between(object, &SceneObject::LocalPosition, &SceneObject::SetLocalPosition, to, Arcs(height, count)));
}
Tween Tween::Path(SceneObject& object, std::vector<Vec3> points, float seconds, float lookAhead) {
    // Finds places by length along the line, so the speed is even however far apart the points
    // are. With reached at 0, 2 and 6, a share of 0.5 is length 3, a quarter of the way from the
    // second point to the third.
    struct Way {
        std::vector<Vec3> points;
        std::vector<float> reached;  // the length up to each point
        Vec3 At(float share) const {
            const float length = Clamp01(share) * reached.back();
            const auto next = std::ranges::lower_bound(reached, length) - reached.begin();
            // Length 0 has no point before it to blend from.
            if (next == 0) return points.front();
            return Lerp(points[next - 1], points[next], InverseLerp(reached[next - 1], reached[next], length));
        }
    };
    auto way = std::make_shared<Way>();
    const auto begin = [way, &object, points = std::move(points)] {
        // The route begins where the object is when the tween begins, not where it was when Path
        // was called.
        way->points = {object.Position()};
        way->points.insert(way->points.end(), points.begin(), points.end());
        way->reached = {0};
        for (std::size_t i = 1; i < way->points.size(); ++i)
            way->reached.push_back(way->reached.back() + glm::distance(way->points[i - 1], way->points[i]));
    };
    const auto apply = [way, &object, lookAhead](float share) {
        const Vec3 place = way->At(share);
        const Vec3 ahead = way->At(share + lookAhead) - place;
        object.SetPosition(place);
        // At the end both places meet and there is no direction left, so the object keeps its last
        // rotation. A lookAhead of 0 never turns it.
        if (!Approximately(ahead, Vec3(0))) object.SetRotation(LookRotation(ahead));
    };
    return Start(object, seconds, {apply, begin}).SetEase(Ease::Linear);
}
Tween Tween::Punch(SceneObject& object, Vec3 by, float seconds, int vibrato, float elasticity) {
    const auto swing = [=](Vec3 from, Vec3, float share) {
        // With vibrato 3, elasticity 0.5 and a share of 0.5, the wave is -1, softened to -0.5 and
        // faded by half: the scale is off by -0.25 times by. The fade reaches 0 at the end, which
        // restores the start scale.
        const float wave = std::sin(share * Pi * static_cast<float>(std::max(1, vibrato)));
        return from + by * (wave < 0 ? wave * elasticity : wave) * (1 - share);
    };
    return Start(object, seconds,
                 Between<Vec3>(object, &SceneObject::LocalScale, &SceneObject::SetLocalScale, by, swing))
        .SetEase(Ease::Linear);
}

Tween Tween::Value(const Object& target, std::function<float()> get, std::function<void(float)> set, float to,
                   float seconds) {
    auto from = std::make_shared<float>();
    return Start(target, seconds, {[=](float share) { set(*from + (to - *from) * share); }, [=] { *from = get(); }});
}

Tween Tween::After(const Object& target, float seconds, std::function<void()> call) {
    // An empty tween of zero length whose delay does the waiting. The call is dropped if the
    // target goes away first.
    return Start(target, 0, {}).SetDelay(seconds).OnComplete(std::move(call));
}

// --- settings -------------------------------------------------------------------------------------------------

Tween& Tween::SetEase(Ease ease) { return state->ease = ease, *this; }
Tween& Tween::SetDelay(float seconds) { return state->delay = seconds, *this; }
Tween& Tween::SetId(Id id) { return state->id = std::move(id), *this; }
Tween& Tween::SetLoops(int count, Loops kind) {
    state->loops = count;
    state->loopKind = kind;
    return *this;
}
Tween& Tween::Unscaled() { return state->unscaled = true, *this; }
Tween& Tween::OnComplete(std::function<void()> call) { return state->onComplete.push_back(std::move(call)), *this; }

// The next tween is already in the list, and the flag keeps StepAll from advancing it. Once
// released it counts as made in that frame, so it begins in a later one. The result is this tween,
// not the next: a.Then(b).Then(c) starts b and c together after a.
Tween& Tween::Then(Tween next) {
    next.state->waiting = true;
    return OnComplete([waiting = next.state] {
        waiting->waiting = false;
        waiting->madeIn = Clock::Get().frame;
    });
}

// Leaves the value where it is and skips the completion callbacks.
void Tween::Kill() { state->over = true; }

void Tween::Kill(const Id& id) {
    // Tweens without an id all hold this empty value, so an empty id would otherwise kill every
    // one of them.
    if (std::holds_alternative<std::monostate>(id)) return;
    for (const auto& state : All()) {
        if (state->id == id) state->over = true;
    }
}

void Tween::KillAll(const Object& target) {
    for (const auto& state : All()) {
        if (state->target == &target) state->over = true;
    }
}

}  // namespace Engine
