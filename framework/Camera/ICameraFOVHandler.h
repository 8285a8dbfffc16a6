#pragma once

#include "framework/_Core/ICharacterModule.h"

namespace Engine {
class Camera;
}

namespace Trekmont::CameraSystem {

/// How wide the character sees.
class ICameraFOVHandler : public virtual ICharacterModule {
public:
    /// Draws the world, and the hands through a lens of their own.
    virtual Engine::Camera* WorldCamera() const = 0;
    /// Of the world, and of what is in the hands.
    virtual float BaseWorldFOV() const = 0;
    virtual float BaseOverlayFOV() const = 0;
    /// A share of the usual width, for aiming, say. Speed 0 changes it at once.
    virtual void SetCustomWorldFOV(float fovMod, float setSpeed) = 0;
    virtual void ClearCustomWorldFOV(bool instantly) = 0;
    /// The same for the lens through which the hands are seen.
    virtual void SetCustomOverlayFOV(float fovMod, float setSpeed) = 0;
    virtual void ClearCustomOverlayFOV(bool instantly) = 0;
    /// In degrees, at once.
    virtual void SetCustomOverlayFOV(float fov) = 0;
};

}  // namespace Trekmont::CameraSystem
