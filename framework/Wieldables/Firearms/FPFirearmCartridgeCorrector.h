#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Trekmont::WieldableSystem {

class Firearm;

/// Shows as many rounds as there are: the arrow on a bow, the pellets in a magazine. In a reload the hand brings the
/// new ones a moment after it began.
class FPFirearmCartridgeCorrector : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::SceneObject>> m_Cartridges;  // the last one is spent first
    float m_ReloadUpdateDelay = 0.5f;

    void OnWake() override;
    void OnLateFrame() override;

private:
    std::size_t VisibleAmmo() const;

    Engine::Ref<Firearm> m_Firearm;
};

}  // namespace Trekmont::WieldableSystem
