/*
 * Moves the slider by a fixed notch on each frame in which the wheel turns. Only the direction
 * counts, not how far it turned.
 */
#include "framework/UISystem/SliderRotationInput.h"

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Trekmont::UISystem {

void SliderRotationInput::OnFrame() {
    constexpr float Notch = 20;
    auto* slider = Owner().Get<Engine::Slider>();
    const float turned = Engine::Input::Scroll();
    if (slider && turned != 0) slider->Set(slider->Value() + (turned > 0 ? Notch : -Notch));
}

}  // namespace Trekmont::UISystem
