#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Button;
}  // namespace Engine
namespace Velmora::Data::ProductPaint {
struct ClothTexturesData;
}

namespace Velmora::Game::ProductPaint::UI {

/// A colour for the cloth.
class ClothTextureTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Box> iconImage;
    const Data::ProductPaint::ClothTexturesData* ClothTextureData = nullptr;  // owned by the studio's settings
};

}  // namespace Velmora::Game::ProductPaint::UI
