/*
 * Fades a source by moving a weight between 0 and 1 and scaling the volume with it. Play and Stop
 * only set the goal, and OnFrame does the moving; a stop without a fade silences the source at
 * once.
 */
#include "framework/Audio/AudioEffect.h"

#include <algorithm>
#include <limits>

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Trekmont {

using Engine::Time;

void AudioEffect::OnWake() {
    m_IsPlaying = m_IsPlaying || m_PlayOnAwake;
    m_AudioSource = Owner().Get<Engine::AudioSource>();
}

void AudioEffect::Stop(bool fadeOut) {
    m_IsPlaying = false;
    if (fadeOut) return;
    m_Weight = 0;
    m_AudioSource->volume = 0;
}

void AudioEffect::OnFrame() {
    // Keeps the division below defined when the fade duration is 0.
    const float fade = std::max(m_FadeDuration, std::numeric_limits<float>::min());
    m_Weight = Engine::MoveTowards(m_Weight, m_IsPlaying ? 1.0f : 0.0f, Time::Delta() / fade);
    m_AudioSource->volume = m_Weight * m_Volume * (1 + m_Noise.Now());
}

}  // namespace Trekmont
