#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine
namespace Velmora::Inputs {
class InputInfoText;
}

namespace Velmora::UI {

/// A row of the key bindings.
class KeybindUI_Template : public Engine::Component {
public:
    Engine::Ref<Engine::Label> inputNameText;
    Engine::Ref<Engine::Button> selectKeycodeButton;
    Engine::Ref<Inputs::InputInfoText> currentInputText;  // on the button
    Engine::Ref<Engine::Button> resetButton;
};

}  // namespace Velmora::UI
