/*
 * Subscribes to movement, health and stamina events and answers them with sounds on the
 * character's audio player. One-off sounds go through Play, which skips those that are none; loops
 * are checked where they are started and stopped. A flag for the heartbeat and a time stamp for
 * the breathing keep repeated events from piling up loops.
 */
#include "framework/Audio/HumanSoundsManager.h"

#include <cmath>

#include "engine/scene/Time.h"
#include "framework/Audio/IAudioPlayer.h"
#include "framework/Audio/ISound.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/IMotionController.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/Vitals/IStaminaController.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

void HumanSoundsManager::OnInitialized() {
    m_AudioPlayer = GetModule<IAudioPlayer>();
    CreateMotionAudioEvents();
    m_HealthManager = GetModule<IHealthManager>();
    // A character may have no health or stamina. The fall listener belongs in this branch because
    // OnFallImpact reads the health manager without a check.
    if (m_HealthManager) {
        m_HealthManager->onDeath.Add(this, [this] { Play(m_Damage.DeathAudio); });
        m_HealthManager->onHealthChanged.Add(this, &HumanSoundsManager::OnHealthChanged);
        Module<ICharacterMotor>().onFallImpact.Add(this, &HumanSoundsManager::OnFallImpact);
    }
    if (auto* stamina = GetModule<IStaminaController>()) {
        stamina->onStaminaChanged.Add(this, &HumanSoundsManager::OnStaminaChanged);
    }
}

void HumanSoundsManager::Play(const Sound& sound) const {
    if (sound) m_AudioPlayer->PlaySound(sound);
}

void HumanSoundsManager::CreateMotionAudioEvents() {
    constexpr float FadeAfter = 0.1f;
    auto& motion = Module<IMotionController>();
    for (const auto& audio : m_Motions) {
        // The entry is captured by value, so the listeners don't depend on the vector staying as
        // it is. The copies share the same sound objects, which lets the exit listener stop the
        // very loop that the enter listener started.
        motion.AddStateEnterListener(audio.StateType, this, [this, audio] {
            Play(audio.EnterAudio);
            if (audio.LoopAudio) m_AudioPlayer->LoopSound(audio.LoopAudio, 0);
        });
        motion.AddStateExitListener(audio.StateType, this, [this, audio] {
            Play(audio.ExitAudio);
            if (audio.LoopAudio) m_AudioPlayer->StopLoopingSound(audio.LoopAudio, FadeAfter);
        });
    }
}

void HumanSoundsManager::OnFallImpact(float impactSpeed) {
    // The damage of a landing must already be in the health when this runs, or it isn't noticed
    // here.
    const bool hurt = m_HealthManager->Health() < m_HealthManager->PrevHealth();
    if (std::abs(impactSpeed) >= m_Damage.FallDamageSpeedThreshold && hurt) Play(m_Damage.FallDamageAudio);
}

void HumanSoundsManager::OnHealthChanged(float health) {
    constexpr float Long = 1000, FadeAfter = 0.5f;
    // Positive after damage and negative after healing: from 50 to 30 it is 20.
    const float lost = m_HealthManager->PrevHealth() - health;
    if (lost > m_Damage.DamageAmountThreshold) Play(m_Damage.GenericDamageAudio);
    if (!m_Damage.HeartbeatAudio) return;
    // A fall from 50 to 30 ends below the threshold of 35 and starts the heartbeat; a further hit
    // to 20 finds the flag set and adds no second loop. Healing to 30 isn't enough to stop it, but
    // healing to 40 is.
    if (lost > 0 && !m_HeartbeatActive && health < m_Damage.HeartbeatHealthThreshold) {
        m_AudioPlayer->LoopSound(m_Damage.HeartbeatAudio, Long);
        m_HeartbeatActive = true;
    } else if (lost <= 0 && m_HeartbeatActive && health > m_Damage.HeartbeatHealthThreshold) {
        m_AudioPlayer->StopLoopingSound(m_Damage.HeartbeatAudio, FadeAfter);
        m_HeartbeatActive = false;
    }
}

void HumanSoundsManager::OnStaminaChanged(float stamina) {
    constexpr float Spent = 0.01f;
    const float now = Engine::Time::Now();
    // With a duration of 5, breathing that began at 20 blocks a new start up to and including 25,
    // however often stamina changes in between.
    const bool isHeard = now <= m_LastHeavyBreathTime + m_Stamina.BreathingHeavyDuration;  // from the last time
    if (stamina >= Spent || isHeard || !m_Stamina.BreathingHeavyAudio) return;
    m_AudioPlayer->LoopSound(m_Stamina.BreathingHeavyAudio, m_Stamina.BreathingHeavyDuration);
    m_LastHeavyBreathTime = now;
}

}  // namespace Trekmont
