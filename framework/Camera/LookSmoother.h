#pragma once

#include <deque>

#include "engine/core/Math.h"

namespace Trekmont {

/// Smooths the jumps of a mouse or a finger: each movement is spread over this frame and the next few. However uneven
/// they are, nothing is lost or counted twice.
class LookSmoother {
public:
    int m_SmoothSteps = 10;       // frames, 1 to 20
    float m_SmoothWeight = 0.4f;  // weight of each share relative to the one before it, at 60 frames a second; 0 to 1

    Engine::Vec2 Smooth(Engine::Vec2 input, float deltaTime);
    /// Drops what is still to come: after a pause, it would turn the view by itself.
    void Forget();

private:
    std::deque<Engine::Vec2> m_SmoothBuffer;  // what comes in this frame, and in those after it
    Engine::Vec2 m_CurrentMouseLook{0};
};

}  // namespace Trekmont
