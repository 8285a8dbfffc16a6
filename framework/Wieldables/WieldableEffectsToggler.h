#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class AudioSource;
}
namespace Trekmont {
class LightEffect;
}

namespace Trekmont::WieldableSystem {

/// Switches everything on or off that belongs to one flame.
class WieldableEffectsToggler : public Engine::Component {
public:
    std::vector<Engine::Ref<LightEffect>> m_LightEffects;
    std::vector<Engine::Ref<Engine::AudioSource>> m_AudioEffects;
    std::vector<Engine::Ref<Engine::SceneObject>> m_Particles;

    void EnableEffects();
    void DisableEffects();
};

}  // namespace Trekmont::WieldableSystem
