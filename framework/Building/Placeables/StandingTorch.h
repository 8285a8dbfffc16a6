/*
 * Declares a torch that is lit or put out by use, with one flag as its saved state and effects
 * that follow it.
 */
#pragma once

#include "framework/Interaction/Interactable.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class AudioSource;
}

namespace Trekmont {

class DancingFlames;
class LightEffect;

/// Using it lights it, or puts it out.
class StandingTorch : public Interactable, public ISaveableComponent {
public:
    // Seconds that must pass after one toggle by use before the next; EnableFire itself has no
    // such limit.
    float m_MinToggleTime = 0.5f;
    // The texts name what the next use will do, so this one shows while the torch is out.
    Engine::Wording m_EnableFireText{"General1", "Ignite Torch"};
    Engine::Wording m_DisableFireText{"General1", "Extinguish Torch"};
    Engine::Ref<DancingFlames> m_FireFX;
    Engine::Ref<LightEffect> m_LightEffect;
    Engine::Ref<Engine::AudioSource> m_AudioSource;  // a loop
    float m_FireAudioVolume = 1;

    void EnableFire(bool enableFire);

    void OnWake() override;
    void OnStart() override;
    void OnInteract(ICharacter& character) override;
    Engine::ValueList SaveMembers() override { return {m_FireEnabled}; }
    void LoadMembers(const Engine::ValueList& members) override { EnableFire(members.at(0).As<bool>()); }

private:
    /// Fades to that volume.
    Engine::Sequence C_SetAudioVolume(float volume);

    Engine::SequenceHandle m_VolumeSetter;
    bool m_FireEnabled = false;
    float m_LastToggleTime = 0;
};

}  // namespace Trekmont
