#pragma once

#include "framework/Camera/CameraEffectSettings.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Engine {
class PostVolume;
}

namespace Trekmont {
struct DamageInfo;
}

namespace Trekmont::CameraSystem {

/// Lets the player see what happens to him.
class CameraEffectsHandler : public CharacterBehaviour {
public:
    Engine::Ref<Engine::PostVolume> m_Volume;  // its own
    CameraEffectSettings m_HitEffect;

    /// Takes over from the one before.
    void DoAnimationEffect(const CameraEffectSettings& settings);

protected:
    void OnInitialized() override;

private:
    Engine::Sequence Animate(CameraEffectSettings settings);

    Engine::SequenceHandle m_AnimationCoroutine;
};

}  // namespace Trekmont::CameraSystem
