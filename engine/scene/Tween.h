#pragma once

#include <functional>
#include <memory>
#include <string>
#include <utility>
#include <variant>
#include <vector>

#include "engine/core/Math.h"
#include "engine/core/Object.h"

namespace Engine {

class SceneObject;

enum class Ease {
    Linear,
    SineIn,
    SineOut,
    SineInOut,
    QuadIn,
    QuadOut,
    QuadInOut,
    CubicIn,
    CubicOut,
    CubicInOut,
    QuartIn,
    QuartOut,
    QuartInOut,
    QuintIn,
    QuintOut,
    QuintInOut,
    ExpoIn,
    ExpoOut,
    ExpoInOut,
    CircIn,
    CircOut,
    CircInOut,
    BackIn,
    BackOut,
    BackInOut,
    ElasticIn,
    ElasticOut,
    ElasticInOut,
    BounceIn,
    BounceOut,
    BounceInOut,
};
float Evaluate(Ease ease, float progress);

enum class Loops { Restart, Yoyo };

/// A change over time. It goes on while its object is inactive, and ends silently when its target is destroyed. It
/// reads its start value when it first runs, and never completes before the next frame.
///
///     Tween::Move(box, shelf.Position(), 0.4f).SetEase(Ease::BackOut).OnComplete([this] { Placed(); });
class Tween {
public:
    /// Text and numbers never match each other.
    using Id = std::variant<std::monostate, std::string, int>;

    static Tween Move(SceneObject& object, Vec3 to, float seconds);
    static Tween MoveLocal(SceneObject& object, Vec3 to, float seconds);
    /// The short way round.
    static Tween Rotate(SceneObject& object, Quat to, float seconds);
    static Tween RotateLocal(SceneObject& object, Quat to, float seconds);
    /// Turns by as many degrees as given, about its own axes, more than once round if need be.
    static Tween Spin(SceneObject& object, Vec3 byDegrees, float seconds);
    static Tween Scale(SceneObject& object, Vec3 to, float seconds);
    /// Moves in `count` arcs of that height.
    static Tween Jump(SceneObject& object, Vec3 to, float height, int count, float seconds);
    static Tween JumpLocal(SceneObject& object, Vec3 to, float height, int count, float seconds);
    /// From where it is along the points, at an even pace, facing the point `lookAhead` (a share of the way) ahead of
    /// it.
    static Tween Path(SceneObject& object, std::vector<Vec3> points, float seconds, float lookAhead = 0.01f);
    /// Swings the scale out by `by` and back, `vibrato` times, weaker each time.
    static Tween Punch(SceneObject& object, Vec3 by, float seconds, int vibrato = 10, float elasticity = 1);
    /// Anything else: `get` is called once, when the tween first runs.
    static Tween Value(const Object& target, std::function<float()> get, std::function<void(float)> set, float to,
                       float seconds);
    /// Only waits, then completes.
    static Tween After(const Object& target, float seconds, std::function<void()> call);

    Tween& SetEase(Ease ease);  // quadratic-out unless set
    Tween& SetDelay(float seconds);
    Tween& SetId(Id id);
    Tween& SetLoops(int count, Loops kind = Loops::Restart);  // -1: for ever
    Tween& Unscaled();                                        // goes on while the game is paused
    Tween& OnComplete(std::function<void()> call);
    /// Begins when the other one has completed.
    Tween& Then(Tween next);

    /// Stopped tweens don't complete.
    void Kill();
    static void Kill(const Id& id);
    static void KillAll(const Object& target);

    /// Once a frame.
    static void StepAll();

private:
    struct State;
    explicit Tween(std::shared_ptr<State> state) : state(std::move(state)) {}
    /// What takes the eased share, and what reads the start value before that.
    using Course = std::pair<std::function<void(float)>, std::function<void()>>;
    static Tween Start(const Object& target, float seconds, Course course);
    static void Advance(State& state);
    static std::vector<std::shared_ptr<State>>& All();
    std::shared_ptr<State> state;
};

}  // namespace Engine
