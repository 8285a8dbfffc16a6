#pragma once

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class Camera;
}

namespace Hollwick {

class CameraUI;

/// The tablet's photo camera, on an object that is active while it is used.
class ScreenShotControls : public Engine::Component {
public:
    Engine::Ref<Engine::Camera> photoCamera;
    Engine::Ref<Engine::SceneObject> flashLight;
    Engine::Ref<CameraUI> cameraUI;
    Trekmont::SoundPlayer shutterSound;
    float cameraZoomSpeed = 6;  // degrees for each step of the mouse wheel

    void TakeScreenShot();

    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    void SetFlash(bool shines);
    /// The next of a few steps; after the nearest comes the widest.
    void StepZoom();
};

}  // namespace Hollwick
