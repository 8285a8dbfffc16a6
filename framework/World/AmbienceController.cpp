#include "framework/World/AmbienceController.h"

#include <algorithm>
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
    m_NightAudioSrc->volume = std::max({0.0f, 1 - 4 * time, 4 * (time - 0.75f)}) * m_PeakNightVolume;
}

}  // namespace Trekmont::WorldManagement
