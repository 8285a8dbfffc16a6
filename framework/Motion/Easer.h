#pragma once

#include "framework/Motion/Easings.h"

namespace Trekmont {

/// Runs from 0 to 1 along a curve, step by step.
class Easer {
public:
    Easer(Easings::Function function, float duration) : function(function), duration(duration) {}
    float InterpolatedValue() const { return value; }
    void Reset() { time = value = 0; }
    float Step(float deltaTime);

private:
    Easings::Function function;
    float duration;
    float time = 0;
    float value = 0;
};

}  // namespace Trekmont
