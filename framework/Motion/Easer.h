#pragma once

#include "engine/scene/Tween.h"

namespace Trekmont {

/// Runs from 0 to 1 along a curve, step by step.
class Easer {
public:
    Easer(Engine::Ease function, float duration) : function(function), duration(duration) {}
    float InterpolatedValue() const { return value; }
    void Reset() { time = value = 0; }
    float Step(float deltaTime);

private:
    Engine::Ease function;
    float duration;
    float time = 0;
    float value = 0;
};

}  // namespace Trekmont
