/*
 * Turns pointer enter and exit events into a change of the label's colour and back.
 */
#pragma once

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"

namespace Engine {
class Label;
}

namespace Trekmont::UISystem {

/// A button's words change colour under the pointer.
class ButtonTextChangerOnHover : public Engine::Component, public Engine::IPointerListener {
public:
    Engine::Colour color;
    // Must be set before waking, which reads its colour.
    Engine::Ref<Engine::Label> buttonText;

    void OnPointerEnter(Engine::PointerEvent&) override { ButtonHoverActive(); }
    void OnPointerExit(Engine::PointerEvent&) override { ButtonHoverDisabled(); }
    void OnWake() override;

private:
    void ButtonHoverActive();
    void ButtonHoverDisabled();

    // Taken once in OnWake; the pointer's exit restores it.
    Engine::Colour startColor;
};

}  // namespace Trekmont::UISystem
