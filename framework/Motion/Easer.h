#pragma once

#include "framework/Motion/Easings.h"

namespace Trekmont {

/// Runs from 0 to 1 along a curve, step by step.
class Easer {
public:
    Easer(Easings::Function function, float duration) : m_Function(function), m_Duration(duration) {}
    float InterpolatedValue() const { return value; }
    void Reset() { m_Time = value = 0; }
    float Step(float deltaTime);

private:
    Easings::Function m_Function;
    float m_Duration;
    float m_Time = 0;
    float value = 0;
};

}  // namespace Trekmont
