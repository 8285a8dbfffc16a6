#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class ColourPicker;
class Slider;
struct Colour;
}  // namespace Engine

namespace Velmora::Game::ProductPaint {
class PaintingHand;
}

namespace Velmora::Game::ProductPaint::UI {

/// The brush's colour and size. The eraser uses the same page, without colours.
class BrushOptions : public Engine::Component {
public:
    Engine::Ref<PaintingHand> hand;
    Engine::Ref<Engine::ColourPicker> picker;
    std::vector<Engine::Ref<Engine::Button>> swatches;
    std::vector<Engine::Colour> colours;  // of the swatches
    Engine::Ref<Engine::Slider> size;     // millimetres
    Engine::Ref<Engine::Button> fill;

    void OnWake() override;
    void OnEnable() override;

private:
    void Take(const Engine::Colour& colour);
};

}  // namespace Velmora::Game::ProductPaint::UI
