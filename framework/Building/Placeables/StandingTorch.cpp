/*
 * Switches the flames, light, text and sound of a torch together. OnStart, use and loading all go
 * through EnableFire, which stores the state, sets the effects and starts a volume fade. OnWake
 * has to come before OnStart, which needs the audio source.
 */
#include "framework/Building/Placeables/StandingTorch.h"

#include <cmath>

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Effects/DancingFlames.h"
#include "framework/Effects/LightEffect.h"

namespace Trekmont {

void StandingTorch::OnWake() {
    if (m_AudioSource) return;
    m_AudioSource = Owner().Add<Engine::AudioSource>();
    m_AudioSource->spatialBlend = 1;
}

void StandingTorch::OnStart() {
    Interactable::OnStart();
    m_AudioSource->volume = 0;
    EnableFire(m_FireEnabled);
    if (!m_FireEnabled) m_FireFX->Stop(false);
}

void StandingTorch::OnInteract(ICharacter& character) {
    Interactable::OnInteract(character);
    if (Engine::Time::Now() <= m_LastToggleTime + m_MinToggleTime) return;
    m_LastToggleTime = Engine::Time::Now();
    EnableFire(!m_FireEnabled);
}

void StandingTorch::EnableFire(bool enableFire) {
    m_FireEnabled = enableFire;
    if (enableFire) {
        m_LightEffect->Play(true);
        m_FireFX->Play();
    } else {
        m_LightEffect->Stop(true);
        m_FireFX->Stop();
    }
    SetDescriptionText(enableFire ? m_DisableFireText : m_EnableFireText);
    // Two fades at once would pull the volume in different directions.
    StopSequence(m_VolumeSetter);
    m_VolumeSetter = StartSequence(C_SetAudioVolume(enableFire ? m_FireAudioVolume : 0));
}

Engine::Sequence StandingTorch::C_SetAudioVolume(float volume) {
    constexpr float Unheard = 0.001f;
    while (std::abs(m_AudioSource->volume - volume) > Unheard) {
        // At 0.02 seconds a frame, 2 percent of the gap closes each time, so a fade from 0 to 1
        // takes about 7 seconds. The clamp keeps a frame longer than a second from overshooting.
        m_AudioSource->volume += (volume - m_AudioSource->volume) * Engine::Clamp01(Engine::Time::Delta());
        co_await Engine::NextFrame();
    }
    m_AudioSource->volume = volume;
}

}  // namespace Trekmont
