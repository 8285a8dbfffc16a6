#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Casino {

/// Shows how long a frame takes, averaged over the last few.
class FPSDisplay : public Engine::Component {
public:
    Engine::Ref<Engine::Label> display;

    void OnLateFrame() override;

private:
    float deltaTime = 0;
};

}  // namespace Casino
