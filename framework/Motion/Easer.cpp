#include "framework/Motion/Easer.h"

#include "engine/core/Math.h"

namespace Trekmont {

float Easer::Step(float deltaTime) {
    m_Time = m_Duration > 0 ? Engine::Clamp01(m_Time + deltaTime / m_Duration) : 1;
    return value = Easings::Interpolate(m_Time, m_Function);
}

}  // namespace Trekmont
