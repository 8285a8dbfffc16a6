#pragma once

#include <optional>

#include "framework/Camera/CameraMotionState.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont::CameraSystem {

/// Moves the view as the body does. What is held in the hands can add to it.
class ICameraMotionHandler : public virtual ICharacterModule {
public:
    /// For recoil, say.
    virtual void AddRotationForce(const SpringForce& force) = 0;
    virtual void SetCustomForceSpringSettings(const Spring::Settings& settings) = 0;
    virtual void ClearCustomForceSpringSettings() = 0;
    /// Added to that of the steps; none lets it fade.
    virtual void SetCustomHeadbob(std::optional<CameraBob> bob) = 0;
    /// Replaces the one for the current way of moving.
    virtual void SetCustomState(const CameraMotionState& state) = 0;
    virtual void ClearCustomState() = 0;
    /// Without it the view only recoils.
    virtual void UpdateHeadbobStatus(bool active) = 0;
};

}  // namespace Trekmont::CameraSystem
