#pragma once

#include "engine/scene/Component.h"
#include "store/Game/Input/InputKeyType.h"

namespace Engine {
class Button;
}

namespace Velmora {

/// Gives a button the key that the player has chosen.
class BoundKey : public Engine::Component {
public:
    Inputs::InputKeyType binding{};
    bool isOther = false;  // an additional key, beside the button's first one

    static void Bind(Engine::Button& button, Inputs::InputKeyType binding, bool isOther = false);
    void OnEnable() override;

private:
    void Read();
};

}  // namespace Velmora
