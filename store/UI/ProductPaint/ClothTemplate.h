#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Button;
class Image;
class Label;
}  // namespace Engine

namespace Velmora::Game::ProductPaint::UI {

/// One choice in the studio: a picture that may be locked, or a colour.
class ClothTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> image;
    Engine::Ref<Engine::Box> swatch;
    Engine::Ref<Engine::SceneObject> lock;
    Engine::Ref<Engine::Label> levelText;
};

}  // namespace Velmora::Game::ProductPaint::UI
