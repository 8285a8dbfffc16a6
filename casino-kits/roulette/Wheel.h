#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Casino {

struct WheelNumbers;

/// The wheel, which always turns, and the ball, which runs against it until it lies in the pocket that was drawn.
/// Everything goes by fixed steps, so a run looks the same at any frame rate.
class Wheel : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> rotor;  // the zero pocket lies behind it
    Engine::Ref<Engine::SceneObject> ball;
    const WheelNumbers* numbers = nullptr;
    float trackRadius = 0.36f, trackHeight = 0.095f;     // where the ball runs
    float pocketRadius = 0.215f, pocketHeight = 0.036f;  // where it rests

    /// With the number, once the ball lies still.
    Engine::Event<int> OnResult;
    Engine::Event<> OnLaunched, OnDropped;
    Engine::Event<> OnBounced;  // again and again, until it lies

    bool IsSpinning() const { return state != State::Resting; }
    void Spin();
    /// At once, for who doesn't stay to watch.
    void Finish();

    void OnWake() override { PlaceBall(); }
    void OnFixedStep() override;

private:
    enum class State { Resting, Running, Slowing, Seeking, Dropping };
    void Run();
    /// Degrees that the ball still has to go to the drawn pocket.
    float Ahead() const;
    void PlaceBall();

    State state = State::Resting;
    float turned = 0;     // the rotor, degrees
    float ballAngle = 0;  // degrees; against the rotor's
    float angularSpeed = 0;
    float seconds = 0;  // in this state
    int result = 0;
    int bounces = 0;
};

}  // namespace Casino
