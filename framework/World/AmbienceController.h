#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class AudioSource;
}

namespace Trekmont::WorldManagement {

/// What is heard from outside: loudest at noon by day, and the night from evening to morning.
class AmbienceController : public Engine::Component {
public:
    float m_TickRate = 1;  // seconds
    Engine::Ref<Engine::AudioSource> m_DayAudioSrc, m_NightAudioSrc;
    float m_PeakDayVolume = 0.7f;
    float m_PeakNightVolume = 0.7f;

    /// The player's choice; heard at the next tick.
    void UpdateVolume(float ambientVolume) { m_PeakDayVolume = m_PeakNightVolume = ambientVolume; }

    /// How far into the night it is: 1 at midnight, 0 from `minTime` to `maxTime`.
    static float GetVolumeAtTime(float time, float minTime, float maxTime);

    void OnStart() override { StartSequence(FollowTheClock()); }

private:
    Engine::Sequence FollowTheClock();
    void SetVolumes(float time) const;
};

}  // namespace Trekmont::WorldManagement
