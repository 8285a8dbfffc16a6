#pragma once

#include "engine/core/Gradient.h"
#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Trekmont::UISystem {

/// Shows on its object's label how many frames are drawn in a second.
class FPSCounterUI : public Engine::Component {
public:
    float m_RequiredFPS = 60;
    Engine::Gradient m_ColorGradient;  // up to the required rate

    void OnStart() override;
    void OnFrame() override;

private:
    Engine::Ref<Engine::Label> m_Text;
    int m_FpsAccumulator = 0;
    float m_FpsNextPeriod = 0;
};

}  // namespace Trekmont::UISystem
