#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
}  // namespace Engine
namespace Velmora::Data::ProductPaint {
struct PaintableShoppingBagData;
}

namespace Velmora::Game::ProductPaint::UI {

/// A bag to paint on.
class ShoppingBagTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> image;
    const Data::ProductPaint::PaintableShoppingBagData* ShoppingBagData = nullptr;  // owned by the studio's settings
};

}  // namespace Velmora::Game::ProductPaint::UI
