#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class CanvasGroup;
class Image;
class Rect;
class Texture;
}  // namespace Engine
namespace Trekmont::UISystem {
class KeyboardUI_Template;
}

namespace Hollwick {

/// What is drawn over the photo camera's picture.
class CameraUI : public Engine::Component {
public:
    using Key = Engine::Ref<Trekmont::UISystem::KeyboardUI_Template>;
    Key flashText, takePhotoText, backText, zoomText;  // keys, each with its label
    Engine::Ref<Engine::CanvasGroup> takenEffect;      // covers the view, and fades
    Engine::Ref<Engine::Image> lastCameraPhotoImage;   // in a corner, once a photo has been taken
    /// Left and right of the square that a photo shows.
    std::vector<Engine::Ref<Engine::Rect>> besidePhoto;

    void PlayTakePhotoEffect(std::shared_ptr<const Engine::Texture> photo);

    void OnEnable() override;
    void OnFrame() override;
};

}  // namespace Hollwick
