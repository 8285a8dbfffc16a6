#pragma once

#include <deque>

#include "engine/core/Math.h"

namespace Trekmont {

/// Takes the jumps out of a mouse or a finger: each movement is dealt out over this frame and the next few. However
/// uneven they are, none of it is lost, and none comes twice.
class LookSmoother {
public:
    int m_SmoothSteps = 10;       // frames, 1 to 20
    float m_SmoothWeight = 0.4f;  // of each share beside the one before it, at 60 frames a second; 0 to 1

    Engine::Vec2 Smooth(Engine::Vec2 input, float deltaTime);
    /// What is still to come would turn the view by itself after a rest.
    void Forget();

private:
    std::deque<Engine::Vec2> m_SmoothBuffer;  // what comes in this frame, and in those after it
    Engine::Vec2 m_CurrentMouseLook{0};
};

}  // namespace Trekmont
