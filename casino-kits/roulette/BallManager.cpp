/*
 * Moves the ball through three states: at rest in its pocket, running round, and dropping.
 * StartSpin sets it running and forgets the old number, so FindNumber has to come after it; until
 * then the ball keeps its launch speed. With a number it slows down, PlaceToResult begins the drop
 * near the pocket, and Rest reports the result. `spinning` stays true during the drop, so
 * OnFixedStep asks for `bouncing` second.
 */
#include "casino-kits/roulette/BallManager.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "casino-kits/roulette/Wheel.h"
#include "casino-kits/roulette/WheelNumbers.h"
#include "engine/core/Math.h"
#include "engine/scene/FixedStepInterpolation.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Casino {
namespace {

constexpr float LaunchSpeed = 5, SeekSpeed = 1.5f;  // degrees a step
constexpr float SlowSeconds = 5;                    // from one to the other
// 0.2 * 180 makes 36 degrees before the pocket.
constexpr float Near = 0.2f;                        // of half a turn
constexpr int Bounces = 5;

}  // namespace

void BallManager::StartSpin() {
    spinning = true;
    res = -1;
    angularSpeed = LaunchSpeed;
    OnLaunched();
}

// In `res`, -1 means that there is no number yet, so the double zero needs a value of its own.
void BallManager::FindNumber(int result) { res = result == -1 ? DoubleZero : result; }

float BallManager::CalculateAngleRatio() const {
    const float ahead = wheel->AngleOf(res) - angle;
    // Taking off whole turns with floor gives 0 to 360 for negative angles too: -90 becomes 270,
    // and the ratio 1.5. fmod would keep the minus sign, and a pocket just missed would pass for a
    // near one.
    return (ahead - 360 * std::floor(ahead / 360)) / 180;
}

void BallManager::OnFixedStep() {
    const Engine::FixedStepInterpolation motion(Owner());
    if (!spinning) {
        // Before the first result `res` is -1, and the ball lies in the pocket of 0.
        angle = wheel->AngleOf(std::max(res, 0));  // it turns along with its pocket
        return Place(1, 0);
    }
    if (bouncing) return Drop();
    angle = std::fmod(angle + angularSpeed, 360.0f);
    Place(0, 0);
    if (!HasNumber()) return;
    constexpr float Slower = (LaunchSpeed - SeekSpeed) / SlowSeconds;
    angularSpeed = Engine::MoveTowards(angularSpeed, SeekSpeed, Slower * Engine::Time::FixedDelta);
    // An exact comparison works because MoveTowards ends on its target and doesn't pass it. From 5
    // to 1.5 at 0.7 a second takes 5 seconds.
    const bool stopping = angularSpeed == SeekSpeed;
    if (stopping && CalculateAngleRatio() <= Near) PlaceToResult();
}

void BallManager::PlaceToResult() {
    bouncing = true;
    fallen = 0;
    OnDropped();
    StartSequence(BounceSound());
}

void BallManager::Drop() {
    constexpr float High = 0.04f;
    fallen += Engine::Time::FixedDelta;
    const float inwards = Engine::Clamp01(fallen / ballTimeSpeed), left = 1 - inwards;
    // The distance shrinks with the square: 36 degrees at the start, 9 at half time, 0 at the end.
    // The wheel's angle is read anew each step, so the ball ends in the pocket even while the
    // wheel turns.
    angle = wheel->AngleOf(res) - Near * 180 * left * left;  // the pocket comes to meet it
    // Five arches of the sine, each lower than the one before as `left` shrinks.
    Place(inwards, std::abs(std::sin(inwards * Bounces * std::numbers::pi_v<float>)) * High * left);
    if (left <= 0) Rest();
}

Engine::Sequence BallManager::BounceSound() {
    constexpr float Apart = 0.3f;
    while (bouncing) {
        co_await Engine::Seconds(Apart);
        OnBounced();
    }
}

void BallManager::Rest() {
    // Both are cleared before the event, so a listener finds the ball at rest and can start the
    // next spin. This also ends the loop in BounceSound.
    spinning = bouncing = false;
    OnResult(res);
}

void BallManager::Place(float inwards, float bounce) const {
    auto place = Engine::Lerp(originPoint, resultPoint, inwards);
    // The root brings the ball inwards sooner than down: after a quarter of the drop it is halfway
    // in, but only a quarter of the way down.
    place.z = std::lerp(originPoint.z, resultPoint.z, std::sqrt(inwards));
    place.y += bounce;
    Owner().SetLocalPosition(Engine::FromEuler({0, angle, 0}) * place);
}

}  // namespace Casino
