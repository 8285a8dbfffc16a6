#pragma once

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class Button;
class Camera;
class CanvasGroup;
}  // namespace Engine

namespace Hollwick {

/// The tablet's photo camera, on an object that is active while it is used.
class ScreenShotControls : public Engine::Component {
public:
    Engine::Ref<Engine::Camera> photoCamera;
    Engine::Ref<Engine::SceneObject> flashLight;
    Engine::Ref<Engine::CanvasGroup> takenEffect;  // covers the view, and fades
    Engine::Ref<Engine::Button> takePhotoButton, flashButton, zoomButton;
    Trekmont::SoundPlayer shutterSound;
    float cameraZoomSpeed = 6;  // degrees for each step of the mouse wheel

    void TakeScreenShot();

    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    void PlayTakePhotoEffect();
    void ToggleFlash();
    /// The next of a few steps, and from the nearest back to the widest.
    void StepZoom();
};

}  // namespace Hollwick
