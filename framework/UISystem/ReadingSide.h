#pragma once

#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

/// Turns everything below its object round while the player reads from the right.
class ReadingSide : public Engine::Component {
public:
    void OnEnable() override;

private:
    void Follow();
    bool turned = false;
};

}  // namespace Trekmont::UISystem
