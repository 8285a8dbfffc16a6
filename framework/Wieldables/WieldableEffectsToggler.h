#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Trekmont {
class AudioEffect;
class DancingFlames;
class LightEffect;
}  // namespace Trekmont

namespace Trekmont::WieldableSystem {

/// Switches everything on or off that belongs to one flame.
class WieldableEffectsToggler : public Engine::Component {
public:
    std::vector<Engine::Ref<LightEffect>> m_LightEffects;
    std::vector<Engine::Ref<AudioEffect>> m_AudioEffects;
    std::vector<Engine::Ref<DancingFlames>> m_Particles;

    void EnableEffects();
    void DisableEffects(bool fadeOut = true);
};

}  // namespace Trekmont::WieldableSystem
