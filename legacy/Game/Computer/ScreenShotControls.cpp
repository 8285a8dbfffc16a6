#include "legacy/Game/Computer/ScreenShotControls.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/House/HousePhoto.h"
#include "legacy/Utility/ScreenShotUtility.h"

namespace Hollwick {
namespace {

constexpr float Widest = 85, Nearest = 22;  // degrees

}  // namespace

void ScreenShotControls::OnWake() {
    takePhotoButton->OnClick.Add(this, &ScreenShotControls::TakeScreenShot);
    flashButton->OnClick.Add(this, &ScreenShotControls::ToggleFlash);
    zoomButton->OnClick.Add(this, &ScreenShotControls::StepZoom);
}

void ScreenShotControls::OnEnable() {
    photoCamera->fieldOfView = Widest;
    flashLight->SetActive(false);
    flashButton->SetSelected(false);
    takenEffect->alpha = 0;
}

void ScreenShotControls::OnFrame() {
    constexpr float Fading = 3;
    takenEffect->alpha = std::max(0.0f, takenEffect->alpha - Fading * Engine::Time::Delta());
    const float turned = photoCamera->fieldOfView - Engine::Input::Scroll() * cameraZoomSpeed;
    photoCamera->fieldOfView = std::clamp(turned, Nearest, Widest);
}

void ScreenShotControls::TakeScreenShot() {
    if (const auto photo = Velmora::ScreenShotUtility::TakeScreenShot(*photoCamera)) {
        Velmora::ScreenShotUtility::SaveTextureToFile(*photo);
        HousePhoto::Keep(*photo, *photoCamera);
    }
    PlayTakePhotoEffect();
}

void ScreenShotControls::PlayTakePhotoEffect() {
    takenEffect->alpha = 1;
    shutterSound.Play2D();
}

void ScreenShotControls::ToggleFlash() {
    const bool shines = !flashLight->ActiveSelf();
    flashLight->SetActive(shines);
    flashButton->SetSelected(shines);
}

void ScreenShotControls::StepZoom() {
    const float nearer = photoCamera->fieldOfView * 0.6f;
    photoCamera->fieldOfView = nearer < Nearest ? Widest : nearer;
}

}  // namespace Hollwick
