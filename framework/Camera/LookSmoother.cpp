#include "framework/Camera/LookSmoother.h"

#include <algorithm>

namespace Trekmont {

Engine::Vec2 LookSmoother::Smooth(Engine::Vec2 input, float deltaTime) {
    if (deltaTime <= 0) return m_CurrentMouseLook;
    m_SmoothSteps = std::clamp(m_SmoothSteps, 1, 20);
    m_SmoothWeight = Engine::Clamp01(m_SmoothWeight);
    while (static_cast<int>(m_SmoothBuffer.size()) > m_SmoothSteps) m_SmoothBuffer.pop_back();
    m_SmoothBuffer.push_front(input);

    Engine::Vec2 sum{0};
    float share = 1, shares = 0;
    for (std::size_t i = 0; i + 1 < m_SmoothBuffer.size(); ++i) {
        sum += m_SmoothBuffer[i] * share;
        shares += share;
        share *= m_SmoothWeight / (deltaTime * 60);
    }
    return m_CurrentMouseLook = sum / std::max(shares, 1.0f);
}

}  // namespace Trekmont
