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

/// Edits the letters on the office's sign, which change at once. If the player leaves without buying, the old ones
/// return.
class OfficeSignTextUI : public Engine::Component {
public:
    Engine::Ref<Velmora::Game::TextInputTutorial> typing;
    Engine::Ref<Engine::Slider> textSpaceSlider, textSizeSlider;
    Engine::Ref<Engine::ColourPicker> colorPicker;
    Engine::Ref<Engine::Button> tableBuyButton;  // shown only after a change

    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    void ClickedTableBuyButton();
};

}  // namespace Hollwick
