#pragma once

#include "engine/ui/Widgets.h"

namespace Trekmont::UISystem {

/// Clicks as soon as it is pressed, and once more when it is let go.
class SimpleButtonUI : public Engine::Button {
public:
    void OnPointerDown(Engine::PointerEvent& event) override {
        Button::OnPointerDown(event);
        Click();
    }
};

}  // namespace Trekmont::UISystem
