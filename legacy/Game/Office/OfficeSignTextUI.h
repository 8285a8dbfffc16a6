#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class ColourPicker;
class Slider;
}  // namespace Engine
namespace Velmora::Game {
class TextInputTutorial;
}

namespace Hollwick {

/// The letters on the office's sign, which follow at once. Who leaves without buying finds the old ones again.
class OfficeSignTextUI : public Engine::Component {
public:
    Engine::Ref<Velmora::Game::TextInputTutorial> typing;
    Engine::Ref<Engine::Slider> textSpaceSlider, textSizeSlider;
    Engine::Ref<Engine::ColourPicker> colorPicker;
    Engine::Ref<Engine::Button> tableBuyButton;  // there while something has changed

    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    void ClickedTableBuyButton();
};

}  // namespace Hollwick
