#pragma once

#include <deque>

#include "engine/core/Math.h"

namespace Trekmont {

/// Takes the jumps out of a mouse or a finger, by its last few movements.
class LookSmoother {
public:
    int m_SmoothSteps = 10;
    float m_SmoothWeight = 0.4f;  // of each movement beside the one after it

    Engine::Vec2 Smooth(Engine::Vec2 input, float deltaTime);

private:
    std::deque<Engine::Vec2> buffer;  // the newest first
    Engine::Vec2 smoothed{0};
};

}  // namespace Trekmont
