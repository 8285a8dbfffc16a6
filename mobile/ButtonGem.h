#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Velmora {

/// Makes the button on its object cost gems. A player who has too few loses none.
class ButtonGem : public Engine::Component {
public:
    int currentGem = 0;

    void OnStart() override;

private:
    void GemUpdate();

    Engine::Ref<Engine::Button> addUnitButton;
};

}  // namespace Velmora
