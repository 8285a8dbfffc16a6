#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Casino {

class Wheel;

/// The ball, which runs against its wheel until it lies in the pocket that was drawn. It moves in fixed steps, so a run
/// looks the same at any frame rate.
class BallManager : public Engine::Component {
public:
    Engine::Ref<Wheel> wheel;
    // Where it runs and where it rests: height, and distance from the middle.
    Engine::Vec3 originPoint{0, 0.095f, 0.36f}, resultPoint{0, 0.036f, 0.215f};
    float ballTimeSpeed = 1.3f;  // seconds from there into the pocket

    Engine::Event<> OnLaunched, OnDropped;
    Engine::Event<> OnBounced;  // again and again, until it lies still
    /// With the number, once it lies still.
    Engine::Event<int> OnResult;

    bool IsSpinning() const { return spinning; }
    bool HasNumber() const { return res >= 0; }
    void StartSpin();
    /// It slows down, and looks for that pocket. -1 stands for the double zero too.
    void FindNumber(int result);
    /// Puts the ball at rest at once.
    void Rest();

    void OnFixedStep() override;

private:
    /// 0 over the pocket, 1 when it is opposite, nearly 2 when it has just been missed.
    float CalculateAngleRatio() const;
    void PlaceToResult();
    void Drop();
    Engine::Sequence BounceSound();
    void Place(float inwards, float bounce) const;

    bool spinning = false, bouncing = false;
    int res = -1;                       // the number; -1 while the ball only runs
    float angle = 0, angularSpeed = 0;  // degrees, and degrees a step
    float fallen = 0;                   // seconds
};

}  // namespace Casino
