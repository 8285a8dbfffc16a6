#include "framework/Building/Placeables/StandingTorch.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Effects/LightEffect.h"

namespace Trekmont {

void StandingTorch::OnStart() {
    Interactable::OnStart();
    EnableFire(m_FireEnabled);
    m_AudioSource->volume = 0;
}

void StandingTorch::OnInteract(ICharacter& character) {
    Interactable::OnInteract(character);
    if (Engine::Time::Now() <= m_LastToggleTime + m_MinToggleTime) return;
    m_LastToggleTime = Engine::Time::Now();
    EnableFire(!m_FireEnabled);
}

void StandingTorch::EnableFire(bool enableFire) {
    m_FireEnabled = enableFire;
    if (enableFire) m_LightEffect->Play(true);
    else m_LightEffect->Stop(true);
    m_FireFX->SetActive(enableFire);
    SetDescriptionText(enableFire ? m_DisableFireText : m_EnableFireText);
}

/// The sound comes and goes softly.
void StandingTorch::OnFrame() {
    const float target = m_FireEnabled ? m_FireAudioVolume : 0;
    m_AudioSource->volume += (target - m_AudioSource->volume) * Engine::Clamp01(Engine::Time::Delta());
}

}  // namespace Trekmont
