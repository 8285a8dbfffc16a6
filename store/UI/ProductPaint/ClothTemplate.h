#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Velmora::Data::ProductPaint {
struct PaintableProductData;
}

namespace Velmora::Game::ProductPaint::UI {

/// A garment to paint on, which may be locked.
class ClothTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> image;
    Engine::Ref<Engine::SceneObject> lockImage;
    Engine::Ref<Engine::Label> levelText;
    const Data::ProductPaint::PaintableProductData* paintableProductData = nullptr;  // owned by the studio's settings
};

}  // namespace Velmora::Game::ProductPaint::UI
