#pragma once

#include "engine/scene/Component.h"
#include "store/Game/Input/InputKeyType.h"

namespace Engine {
class Button;
}

namespace Velmora {

/// A button's key is the player's choice.
class BoundKey : public Engine::Component {
public:
    Inputs::InputKeyType binding{};
    bool isOther = false;  // it does the same as the button's first key

    static void Bind(Engine::Button& button, Inputs::InputKeyType binding, bool isOther = false);
    void OnEnable() override;

private:
    void Read();
};

}  // namespace Velmora
