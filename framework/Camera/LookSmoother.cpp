/*
 * Queues each input as falling shares that add up to 1, and takes one entry off the front per
 * call.
 */
#include "framework/Camera/LookSmoother.h"

#include <algorithm>
#include <cmath>

namespace Trekmont {

Engine::Vec2 LookSmoother::Smooth(Engine::Vec2 input, float deltaTime) {
    if (deltaTime <= 0) return m_CurrentMouseLook;
    m_SmoothSteps = std::clamp(m_SmoothSteps, 1, 20);
    m_SmoothWeight = Engine::Clamp01(m_SmoothWeight);
    const auto steps = static_cast<std::size_t>(m_SmoothSteps);
    // Only grows, so lowering the number of steps loses nothing already queued.
    m_SmoothBuffer.resize(std::max(m_SmoothBuffer.size(), steps), Engine::Vec2(0));

    // At 30 frames a second, 0.4 becomes 0.16, the weight of two frames at 60.
    const float next = std::pow(m_SmoothWeight, deltaTime * 60);
    float share = 1, all = 0;
    for (std::size_t i = 0; i < steps; ++i, share *= next) all += share;
    share = 1 / all;
    for (std::size_t i = 0; i < steps; ++i, share *= next) m_SmoothBuffer[i] += input * share;

    m_CurrentMouseLook = m_SmoothBuffer.front();
    m_SmoothBuffer.pop_front();
    return m_CurrentMouseLook;
}

void LookSmoother::Forget() {
    m_SmoothBuffer.clear();
    m_CurrentMouseLook = Engine::Vec2(0);
}

}  // namespace Trekmont
