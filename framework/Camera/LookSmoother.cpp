#include "framework/Camera/LookSmoother.h"

#include <algorithm>

namespace Trekmont {

Engine::Vec2 LookSmoother::Smooth(Engine::Vec2 input, float deltaTime) {
    if (deltaTime <= 0) return smoothed;
    while (static_cast<int>(buffer.size()) > m_SmoothSteps) buffer.pop_back();
    buffer.push_front(input);

    Engine::Vec2 sum{0};
    float share = 1, shares = 0;
    for (std::size_t i = 0; i + 1 < buffer.size(); ++i) {
        sum += buffer[i] * share;
        shares += share;
        share *= m_SmoothWeight / (deltaTime * 60);
    }
    return smoothed = sum / std::max(shares, 1.0f);
}

}  // namespace Trekmont
