#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Slider;
}  // namespace Engine
namespace Velmora::Game::ProductPaint {
class PaintingHand;
}

namespace Velmora::Game::ProductPaint::UI {

/// Turns the model all the way round; the button shows its front again.
class RotateSlider : public Engine::Component {
public:
    Engine::Ref<PaintingHand> hand;
    Engine::Ref<Engine::Slider> slider;
    Engine::Ref<Engine::Button> front;

    void OnWake() override;
};

}  // namespace Velmora::Game::ProductPaint::UI
