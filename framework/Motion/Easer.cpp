#include "framework/Motion/Easer.h"

#include "engine/core/Math.h"

namespace Trekmont {

float Easer::Step(float deltaTime) {
    time = duration > 0 ? Engine::Clamp01(time + deltaTime / duration) : 1;
    return value = Easings::Interpolate(time, function);
}

}  // namespace Trekmont
