#pragma once

#include "engine/core/Math.h"
#include "framework/Motion/SpringForce.h"
#include "framework/Movement/MotionStateType.h"

namespace Trekmont {

/// How something held before the eyes, or the view itself, lags behind the body.
struct SwayMotionModule {
    float MaxLookSway = 4;
    Engine::Vec3 LookPositionSway{0};
    Engine::Vec3 LookRotationSway{0};
    float MaxStrafeSway = 5;  // of what is held
    Engine::Vec3 StrafePositionSway{0};
    Engine::Vec3 StrafeRotationSway{0};
    float MaxFallSway = 8;
    Engine::Vec2 FallSway{0};
};

/// What a landing does.
struct FallImpactMotionModule {
    Engine::Vec2 FallImpactRange{2, 12};  // the lowest speed that is felt, and the speed of the full force
    SpringForce PositionForce;
    SpringForce RotationForce;
};

struct StepMotionModule;

struct ForceMotionModule {
    SpringForce PositionForce;
    SpringForce RotationForce;

    /// The same push for each step in that way of moving.
    StepMotionModule GetClone(MotionStateType type) const;
};

/// What each step does in one way of moving.
struct StepMotionModule : ForceMotionModule {
    MotionStateType StateType = MotionStateType::Idle;
};
inline StepMotionModule ForceMotionModule::GetClone(MotionStateType type) const { return {*this, type}; }

/// Pulls back the thing in hand when something is close in front of it.
struct RetractionMotionModule : ForceMotionModule {
    float RetractionDistance = 0.55f;
};

/// The slight unrest of a living body.
struct NoiseMotionModule {
    bool Enabled = false;
    float MaxJitter = 0;
    float NoiseSpeed = 1;
    Engine::Vec3 PositionAmplitude{0};
    Engine::Vec3 RotationAmplitude{0};

    /// Each axis separately, up to a half either way.
    Engine::Vec3 Now() const;
};

}  // namespace Trekmont
