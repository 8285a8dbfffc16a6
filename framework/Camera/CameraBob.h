#pragma once

#include "engine/core/Math.h"

namespace Trekmont::CameraSystem {

/// How the view goes up and down, and to the sides, with each step.
struct CameraBob {
    float BobSpeed = 2;  // for bobs that don't follow the steps
    Engine::Vec3 PositionAmplitude{0};
    Engine::Vec3 RotationAmplitude{0};
};

}  // namespace Trekmont::CameraSystem
