#include "framework/World/AmbienceController.h"

#include <cmath>

#include "engine/audio/AudioSource.h"
#include "framework/World/WorldManager.h"

namespace Trekmont::WorldManagement {

Engine::Sequence AmbienceController::FollowTheClock() {
    while (true) {
        if (const auto* clock = WorldManager::Instance.Get()) SetVolumes(clock->GetNormalizedTime());
        co_await Engine::Seconds(m_TickRate);
    }
}

void AmbienceController::SetVolumes(float time) const {
    const float sinceMidnight = time - std::floor(time);
    m_DayAudioSrc->volume = (0.5f - std::abs(sinceMidnight - 0.5f)) * 2 * m_PeakDayVolume;
    m_NightAudioSrc->volume = GetVolumeAtTime(time, 0.25f, 0.75f) * m_PeakNightVolume;
}

float AmbienceController::GetVolumeAtTime(float time, float minTime, float maxTime) {
    if (time <= minTime) return 1 - time / minTime;
    return time >= maxTime ? (time - maxTime) / minTime : 0;
}

}  // namespace Trekmont::WorldManagement
