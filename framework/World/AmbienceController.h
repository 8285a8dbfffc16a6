#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class AudioSource;
}

namespace Trekmont::WorldManagement {

/// The sounds from outside: by day loudest at noon, and those of the night from evening to morning.
class AmbienceController : public Engine::Component {
public:
    float m_TickRate = 1;      // seconds
    float m_FadeDuration = 2;  // from nothing to the loudest: the hour may jump
    Engine::Ref<Engine::AudioSource> m_DayAudioSrc, m_NightAudioSrc;
    float m_PeakDayVolume = 0.7f;
    float m_PeakNightVolume = 0.7f;

    /// The player's choice; heard at the next tick.
    void UpdateVolume(float ambientVolume) { m_PeakDayVolume = m_PeakNightVolume = ambientVolume; }

    /// How far into the night it is: 1 at midnight, 0 from `minTime` to `maxTime`.
    static float GetVolumeAtTime(float time, float minTime, float maxTime);

    void OnStart() override;
    void OnFrame() override;

private:
    Engine::Sequence FollowTheClock();
    void ChooseVolumes(float time);
    void Fade(float step) const;

    float m_DayVolume = 1, m_NightVolume = 1;
};

}  // namespace Trekmont::WorldManagement
