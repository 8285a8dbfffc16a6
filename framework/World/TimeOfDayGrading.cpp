/*
 * Blends the grading of the world volume between moods set for certain hours. Each frame it finds
 * the moods around the current hour and mixes their four values, leaving the rest of the look
 * alone.
 */
#include "framework/World/TimeOfDayGrading.h"

#include <algorithm>
#include <iterator>

#include "engine/render/PostVolume.h"
#include "framework/World/PostProcessingManager.h"
#include "framework/World/WorldManager.h"

namespace Trekmont::WorldManagement {
namespace {

struct Mood {
    float hour;
    Engine::Vec3 filter;
    float saturation, contrast, vignette;
};
// Must stay sorted by hour, as upper_bound relies on it.
constexpr Mood Moods[] = {
    {8, {0.97f, 1.00f, 1.04f}, 0.02f, 0.02f, 0.12f},  {11, {1.00f, 1.00f, 1.01f}, 0.05f, 0.03f, 0.10f},
    {15, {1.01f, 1.00f, 0.98f}, 0.06f, 0.03f, 0.12f}, {18.5f, {1.01f, 1.00f, 0.98f}, 0.06f, 0.04f, 0.20f},
    {21, {1.01f, 1.00f, 0.98f}, 0.06f, 0.05f, 0.28f},
};

}  // namespace

void TimeOfDayGrading::OnFrame() {
    const auto* clock = WorldManager::Instance.Get();
    auto* volume = PostProcessingManager::WorldVolume();
    if (!clock || !volume) return;
    const float hour = clock->GetNormalizedTime() * 24;
    const auto* next = std::ranges::upper_bound(Moods, hour, {}, &Mood::hour);
    // Before 8 both ends are the first mood and from 21 on both are the last, so nothing is
    // blended over midnight.
    const auto& to = next == std::end(Moods) ? *std::prev(next) : *next;
    const auto& from = next == std::begin(Moods) ? to : *std::prev(next);
    // At 13 the neighbours are 11 and 15, so the share is 0.5.
    const float share = Engine::InverseLerp(from.hour, to.hour, hour);
    auto& look = volume->look;
    look.filter = glm::mix(from.filter, to.filter, share);
    look.saturation = glm::mix(from.saturation, to.saturation, share);
    look.contrast = glm::mix(from.contrast, to.contrast, share);
    look.vignette = glm::mix(from.vignette, to.vignette, share);
}

}  // namespace Trekmont::WorldManagement
