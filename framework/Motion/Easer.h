#pragma once

#include "framework/Motion/Easings.h"

namespace Trekmont {

/// Runs from 0 to 1 along a curve, step by step.
class Easer {
public:
    Easings::Function Function;
    float Duration;  // seconds

    Easer(Easings::Function function, float duration) : Function(function), Duration(duration) {}
    float InterpolatedValue() const { return value; }
    void Reset() { m_Time = value = 0; }
    float Step(float deltaTime);

private:
    float m_Time = 0;
    float value = 0;
};

}  // namespace Trekmont
