/*
 * Draws the photo camera's overlay. A photo sets the flash to full and shows the picture in its
 * corner, and OnFrame then fades the flash and fits the strips at the sides to the screen.
 */
#include "legacy/Game/Computer/CameraUI.h"

#include <algorithm>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"

namespace Hollwick {

void CameraUI::OnEnable() {
    takenEffect->alpha = 0;
    lastCameraPhotoImage->Owner().SetActive(false);
}

/// If nothing is drawn there is no photo, only the flash.
void CameraUI::PlayTakePhotoEffect(std::shared_ptr<const Engine::Texture> photo) {
    takenEffect->alpha = 1;
    lastCameraPhotoImage->Owner().SetActive(photo != nullptr);
    lastCameraPhotoImage->texture = std::move(photo);
}

void CameraUI::OnFrame() {
    constexpr float Fading = 3;
    const auto screen = Engine::Canvas::ScreenSize();
    // Worked out in every frame, so a resized window is followed: 1920 by 1080 gives -540.
    for (const auto& strip : besidePhoto) strip->size.x = -std::min(screen.x, screen.y) / 2;
    // At 3 per second a full flash is gone after a third of a second, and it stops at 0.
    takenEffect->alpha = std::max(0.0f, takenEffect->alpha - Fading * Engine::Time::Delta());
}

}  // namespace Hollwick
