/*
 * Turns elapsed seconds into progress along a curve, with the time held within 0 to 1.
 */
#include "framework/Motion/Easer.h"

#include "engine/core/Math.h"

namespace Trekmont {

float Easer::Step(float deltaTime) {
    // Without a length it is finished at once.
    m_Time = Duration > 0 ? Engine::Clamp01(m_Time + deltaTime / Duration) : 1;
    return value = Easings::Interpolate(m_Time, Function);
}

}  // namespace Trekmont
