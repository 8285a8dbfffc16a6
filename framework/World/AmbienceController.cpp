/*
 * Follows the hour through two target volumes. FollowTheClock sets the targets every m_TickRate
 * seconds, and OnFrame moves what is heard towards them. Without a WorldManager the targets stay
 * as they are.
 */
#include "framework/World/AmbienceController.h"

#include <cmath>

#include "engine/audio/AudioSource.h"
#include "engine/scene/Time.h"
#include "framework/World/WorldManager.h"

namespace Trekmont::WorldManagement {

void AmbienceController::OnStart() {
    StartSequence(FollowTheClock());
    Fade(1);
}

void AmbienceController::OnFrame() { Fade(Engine::Time::Delta() / m_FadeDuration); }

void AmbienceController::Fade(float step) const {
    m_DayAudioSrc->volume = Engine::MoveTowards(m_DayAudioSrc->volume, m_DayVolume, step);
    m_NightAudioSrc->volume = Engine::MoveTowards(m_NightAudioSrc->volume, m_NightVolume, step);
}

Engine::Sequence AmbienceController::FollowTheClock() {
    while (true) {
        if (const auto* clock = WorldManager::Instance.Get()) ChooseVolumes(clock->GetNormalizedTime());
        co_await Engine::Seconds(m_TickRate);
    }
}

void AmbienceController::ChooseVolumes(float time) {
    const float sinceMidnight = time - std::floor(time);
    // A straight rise from 0 at midnight to the peak at noon: at 0.25 it is half the peak.
    m_DayVolume = (0.5f - std::abs(sinceMidnight - 0.5f)) * 2 * m_PeakDayVolume;
    m_NightVolume = GetVolumeAtTime(time, 0.25f, 0.75f) * m_PeakNightVolume;
}

float AmbienceController::GetVolumeAtTime(float time, float minTime, float maxTime) {
    // Both slopes divide by minTime, which fits hours that mirror each other, as 0.25 and 0.75 do:
    // 0.875 gives 0.5.
    if (time <= minTime) return 1 - time / minTime;
    return time >= maxTime ? (time - maxTime) / minTime : 0;
}

}  // namespace Trekmont::WorldManagement
