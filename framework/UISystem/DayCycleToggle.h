#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Toggle;
}

namespace Trekmont::UISystem {

/// How long the days of a new game are.
class DayCycleToggle : public Engine::Component {
public:
    Engine::Ref<Engine::Toggle> shortToggle, normalToggle, longToggle;

    void OnWake() override;
};

}  // namespace Trekmont::UISystem
