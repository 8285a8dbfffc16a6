#include "casino-kits/roulette/Wheel.h"

#include <cmath>

#include "casino-kits/roulette/WheelNumbers.h"
#include "engine/core/Math.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Casino {
namespace {

constexpr float WheelSpeed = 1.25f;                 // degrees a step
constexpr float LaunchSpeed = 5, SeekSpeed = 1.5f;  // degrees a step
constexpr float RunSeconds = 5, SlowSeconds = 5, DropSeconds = 1.3f;
constexpr float DropAhead = 36;  // degrees before the pocket
constexpr int Bounces = 5;
constexpr float BounceHeight = 0.04f;

float Wrap(float degrees) { return degrees - 360 * std::floor(degrees / 360); }

}  // namespace

void Wheel::Spin() {
    if (IsSpinning()) return;
    state = State::Running;
    seconds = 0;
    angularSpeed = LaunchSpeed;
    OnLaunched();
}

void Wheel::Finish() {
    if (!IsSpinning()) return;
    if (state == State::Running) result = numbers->Draw();
    ballAngle += Ahead();
    state = State::Resting;
    OnResult(result);
}

void Wheel::OnFixedStep() {
    turned = Wrap(turned - WheelSpeed);
    rotor->SetLocalEuler({0, turned, 0});
    seconds += Engine::Time::FixedDelta;
    Run();
    PlaceBall();
}

float Wheel::Ahead() const {
    constexpr float BehindTheRotor = 180;
    return Wrap(turned + BehindTheRotor + numbers->AngleOf(result) - ballAngle);
}

void Wheel::Run() {
    const auto enter = [this](State next) {
        state = next;
        seconds = 0;
    };
    switch (state) {
        case State::Resting: ballAngle -= WheelSpeed; return;  // it turns along with its pocket
        case State::Running:
            ballAngle = Wrap(ballAngle + angularSpeed);
            if (seconds < RunSeconds) return;
            result = numbers->Draw();
            return enter(State::Slowing);
        case State::Slowing:
            angularSpeed = std::lerp(LaunchSpeed, SeekSpeed, Engine::Clamp01(seconds / SlowSeconds));
            ballAngle = Wrap(ballAngle + angularSpeed);
            if (seconds >= SlowSeconds) enter(State::Seeking);
            return;
        case State::Seeking:
            ballAngle = Wrap(ballAngle + angularSpeed);
            if (Ahead() > DropAhead) return;
            bounces = 0;
            OnDropped();
            return enter(State::Dropping);
        case State::Dropping: {
            if (seconds > static_cast<float>(bounces) * DropSeconds / Bounces) {
                ++bounces;
                OnBounced();
            }
            // The pocket comes to meet it.
            const float left = Engine::Clamp01(1 - seconds / DropSeconds);
            ballAngle = Wrap(ballAngle + Ahead() - DropAhead * left * left);
            if (left > 0) return;
            state = State::Resting;
            OnResult(result);
        }
    }
}

void Wheel::PlaceBall() {
    const bool isDropping = state == State::Dropping;
    const float inwards = state == State::Resting ? 1 : isDropping ? Engine::Clamp01(seconds / DropSeconds) : 0;
    const float bounce =
        isDropping ? std::abs(std::sin(inwards * Bounces * 3.14159f)) * BounceHeight * (1 - inwards) : 0;
    const float radius = std::lerp(trackRadius, pocketRadius, std::sqrt(inwards));
    const float height = std::lerp(trackHeight, pocketHeight, inwards) + bounce;
    ball->SetLocalPosition(Engine::FromEuler({0, ballAngle, 0}) * Engine::Vec3(0, 0, radius) +
                           Engine::Vec3(0, height, 0));
}

}  // namespace Casino
