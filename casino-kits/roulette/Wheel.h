#pragma once

#include "casino-kits/roulette/WheelNumbers.h"
#include "engine/scene/Component.h"

namespace Casino {

class BallManager;

/// The wheel, which always turns, and draws a number for its ball.
class Wheel : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> rotor;  // the first pocket is at its back
    Engine::Ref<BallManager> ball;
    const WheelNumbers* numbers = &EuropeanWheel();
    float speed = 1.25f;  // degrees a step

    void Spin();
    /// Ends the spin at once when the player doesn't stay to watch. Returns whether the ball was still rolling.
    bool Finish();
    /// Where that number's pocket is now: degrees about the wheel's axis.
    float AngleOf(int number) const;

    void OnFixedStep() override;

private:
    Engine::Sequence Draw();

    Engine::SequenceHandle drawing;
    float turned = 0;  // degrees
};

}  // namespace Casino
