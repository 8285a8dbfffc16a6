#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Hollwick {

/// The first letter of the player's name.
class UserIconText : public Engine::Component {
public:
    Engine::Ref<Engine::Label> userIconText;

    void OnEnable() override;
};

}  // namespace Hollwick
