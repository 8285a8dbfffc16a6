#pragma once

#include "engine/scene/Component.h"
#include "framework/Surfaces/SurfaceInfo.h"

namespace Trekmont::Surfaces {

/// One footstep or hit, heard and seen where it happens.
class SurfaceEffect : public Engine::Component {
public:
    std::shared_ptr<EffectPair> m_Effect;  // one for all copies, so that none repeats what another has just played
    bool m_SpatializeAudio = false;

    void Play(float audioVolume);

    void OnWake() override;

private:
    Engine::Ref<Engine::AudioSource> m_AudioSource;
    Engine::Ref<Engine::SceneObject> m_Visual;
};

}  // namespace Trekmont::Surfaces
