#pragma once

#include "framework/Camera/CameraBob.h"
#include "framework/Motion/MotionModules.h"
#include "framework/Motion/Spring.h"
#include "framework/Movement/MotionStateType.h"

namespace Trekmont::CameraSystem {

/// How the view moves during one way of moving.
struct CameraMotionState {
    MotionStateType StateType = MotionStateType::Idle;
    Spring::Settings PositionSpring;
    Spring::Settings RotationSpring;
    CameraBob Headbob;
    NoiseMotionModule Noise;
    SpringForce EnterForce;
    SpringForce ExitForce;
};

}  // namespace Trekmont::CameraSystem
