/*
 * Turns impacts into sounds, louder the harder they are. A collision must be faster than the
 * minimum speed, come after the pause that follows the last sound, and fit within the play limit;
 * those turned away don't count towards it.
 */
#include "framework/Audio/CollisionAudioHandler.h"

#include <algorithm>

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Trekmont {

void CollisionAudioHandler::OnWake() {
    if (m_AudioSource) return;
    m_AudioSource = Owner().GetInChildren<Engine::AudioSource>();
    if (m_AudioSource) m_AudioSource->spatialBlend = 1;
}

void CollisionAudioHandler::OnCollisionEnter(const Engine::Contact& contact) {
    const float speed = glm::length(contact.relativeVelocity);
    const bool mayPlay = m_MaxPlayCount <= 0 || m_CollisionsCount < m_MaxPlayCount;
    if (!mayPlay || speed <= m_MinSpeed || Engine::Time::Now() <= m_NextTimeCanPlayAudio) return;

    // With a minimum speed of 2, an impact at 3 gives 9 / 2 / 10 = 0.45, while one at 5 gives 1.25
    // and is capped at 1.
    const float volume = std::clamp(speed * speed / m_MinSpeed / 10, 0.2f, 1.0f);
    if (m_AudioSource) m_Audio.Play(m_AudioSource.Get(), volume);
    else m_Audio.PlayAtPosition(Owner().Position(), volume);
    m_NextTimeCanPlayAudio = Engine::Time::Now() + m_MinTimeThreshold;
    ++m_CollisionsCount;
}

}  // namespace Trekmont
