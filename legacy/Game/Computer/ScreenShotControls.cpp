/*
 * Works the photo camera: zoom by wheel or button, the flash light and taking pictures. The
 * buttons of CameraUI are connected once in OnWake, while OnEnable resets zoom and flash each time
 * the camera is taken out. A picture goes to a file, to HousePhoto and to the overlay.
 */
#include "legacy/Game/Computer/ScreenShotControls.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Computer/CameraUI.h"
#include "legacy/Game/House/HousePhoto.h"
#include "legacy/Utility/ScreenShotUtility.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Hollwick {
namespace {

// Limits of the field of view, where a smaller angle means a nearer picture.
constexpr float Widest = 85, Nearest = 22;  // degrees

}  // namespace

void ScreenShotControls::OnWake() {
    cameraUI->takePhotoText->button->OnClick.Add(this, &ScreenShotControls::TakeScreenShot);
    cameraUI->flashText->button->OnClick.Add(this, [this] { SetFlash(!flashLight->ActiveSelf()); });
    cameraUI->zoomText->button->OnClick.Add(this, &ScreenShotControls::StepZoom);
}

void ScreenShotControls::OnEnable() {
    photoCamera->fieldOfView = Widest;
    SetFlash(false);
}

void ScreenShotControls::OnFrame() {
    // A positive scroll narrows the view. With a speed of 6, one step from 85 gives 79, and from
    // 25 it stops at 22 rather than 19.
    const float turned = photoCamera->fieldOfView - Engine::Input::Scroll() * cameraZoomSpeed;
    photoCamera->fieldOfView = std::clamp(turned, Nearest, Widest);
}

void ScreenShotControls::TakeScreenShot() {
    const auto photo = Velmora::ScreenShotUtility::TakeScreenShot(*photoCamera);
    // Without a picture nothing is saved, but the shutter and the flash still answer the button.
    if (photo) {
        Velmora::ScreenShotUtility::SaveTextureToFile(*photo);
        HousePhoto::Keep(*photo, *photoCamera);
    }
    shutterSound.Play2D();
    cameraUI->PlayTakePhotoEffect(photo);
}

void ScreenShotControls::SetFlash(bool shines) {
    flashLight->SetActive(shines);
    cameraUI->flashText->button->SetSelected(shines);
}

void ScreenShotControls::StepZoom() {
    // Each press takes 0.6 of the angle: 85, 51, 30.6, and then 18.36 would be below 22, so it
    // starts again at 85.
    const float nearer = photoCamera->fieldOfView * 0.6f;
    photoCamera->fieldOfView = nearer < Nearest ? Widest : nearer;
}

}  // namespace Hollwick
