#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"

namespace Engine {
class Button;
}

namespace Hollwick {

/// A thing beside a model that works like a button of the screen below. Its canvas receives the click.
class HologramCloseObject : public Engine::Component, public Engine::IPointerListener {
public:
    Engine::Ref<Engine::Button> closeButton;

    void OnPointerClick(Engine::PointerEvent& event) override;
};

}  // namespace Hollwick
