#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
}  // namespace Engine

namespace Velmora::Game::ProductPaint::UI {

class StickerTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Button> removeButton;  // only for the player's own
    Engine::Ref<Engine::Image> image;
};

}  // namespace Velmora::Game::ProductPaint::UI
