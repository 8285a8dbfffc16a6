#pragma once

#include <deque>

#include "engine/core/Math.h"

namespace Trekmont {

/// Takes the jumps out of a mouse or a finger, by its last few movements.
class LookSmoother {
public:
    int m_SmoothSteps = 10;       // 1 to 20
    float m_SmoothWeight = 0.4f;  // of each movement beside the one after it, 0 to 1

    Engine::Vec2 Smooth(Engine::Vec2 input, float deltaTime);

private:
    std::deque<Engine::Vec2> m_SmoothBuffer;  // the newest first
    Engine::Vec2 m_CurrentMouseLook{0};
};

}  // namespace Trekmont
