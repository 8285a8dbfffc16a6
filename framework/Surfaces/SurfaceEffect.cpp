/*
 * Prepares a sound source and a visual copy on waking, then plays both on demand, as often as
 * wanted. m_Effect has to be set before waking: without it nothing is made.
 */
#include "framework/Surfaces/SurfaceEffect.h"

#include "engine/audio/AudioSource.h"
#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Audio/AudioManager.h"

namespace Trekmont::Surfaces {

void SurfaceEffect::OnWake() {
    if (!m_Effect) return;
    m_AudioSource = AudioManager::CreateAudioSource(Owner());
    m_AudioSource->spatialize = m_SpatializeAudio;
    if (m_Effect->VisualEffect) m_Visual = m_Effect->VisualEffect->Make(&Owner());
}

void SurfaceEffect::Play(float audioVolume) {
    // The sound source doubles as the sign that waking found an effect.
    if (!m_AudioSource) return Engine::Log::Error("Trying to play a surface effect, but it's not initialized!", this);
    m_Effect->AudioEffect.Play(m_AudioSource.Get(), audioVolume);
    // A pair may have sound alone.
    if (!m_Visual) return;
    m_Visual->SetActive(false);  // a visual effect starts over whenever it is switched on
    m_Visual->SetActive(true);
}

}  // namespace Trekmont::Surfaces
