/*
 * Declares the sounds a body makes, grouped by what causes them, and the little state that keeps
 * loops from overlapping. The listeners are bound once in OnInitialized, so entries put into
 * m_Motions after that have no effect.
 */
#pragma once

#include <memory>
#include <vector>

#include "framework/Movement/MotionStateType.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

class IAudioPlayer;
class IHealthManager;
class ISound;

/// The sounds of a body: heavy breathing when exhausted, a heartbeat when hurt. Any of them may be none.
class HumanSoundsManager : public CharacterBehaviour {
public:
    using Sound = std::shared_ptr<ISound>;
    struct MotionStateAudio {
        MotionStateType StateType;
        Sound EnterAudio;
        Sound ExitAudio;
        Sound LoopAudio;
    };
    std::vector<MotionStateAudio> m_Motions;

    struct DamageAudio {
        // The loss must be greater than this: losing exactly 1 makes no sound.
        float DamageAmountThreshold = 1;
        Sound GenericDamageAudio;
        float FallDamageSpeedThreshold = 9;
        Sound FallDamageAudio;
        Sound DeathAudio;
        // The heartbeat starts below this value and stops above it; at exactly 35 it stays as it
        // was.
        float HeartbeatHealthThreshold = 35;
        Sound HeartbeatAudio;
    } m_Damage;

    struct StaminaAudio {
        float BreathingHeavyDuration = 5;
        Sound BreathingHeavyAudio;
    } m_Stamina;

protected:
    void OnInitialized() override;

private:
    void CreateMotionAudioEvents();
    void OnFallImpact(float impactSpeed);
    void OnHealthChanged(float health);
    void OnStaminaChanged(float stamina);
    void Play(const Sound& sound) const;

    Engine::Ref<IAudioPlayer> m_AudioPlayer;
    // Empty for a character without health, who then gets no damage, fall, death or heartbeat
    // sounds.
    Engine::Ref<IHealthManager> m_HealthManager;
    bool m_HeartbeatActive = false;
    // Far enough in the past for exhaustion right at the start to be heard; with 0, breathing
    // would count as under way for the first 5 seconds.
    float m_LastHeavyBreathTime = -1000;
};

}  // namespace Trekmont
