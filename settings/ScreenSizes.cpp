/*
 * Groups the display's modes by size and answers lookups by index. The two lists run in parallel:
 * entry i of the rates belongs to entry i of the sizes, so one check in Find covers both.
 */
#include "settings/ScreenSizes.h"

#include <algorithm>

namespace Tunewell {

void ScreenSizes::ComputeResolutions(const std::vector<Engine::DisplayMode>& modes, int currentRate) {
    SupportedScreenResolution.clear();
    SupportedRefreshRate.clear();
    supportedRefreshRateFallback = currentRate;
    for (const auto& mode : modes) {
        const auto known = std::ranges::find_if(SupportedScreenResolution, [&mode](const auto& other) {
            return other.width == mode.width && other.height == mode.height;
        });
        // Taken before push_back, which invalidates the iterator. For a new size it equals the old
        // length, which is where the new entry lands.
        const auto index = known - SupportedScreenResolution.begin();
        if (known == SupportedScreenResolution.end()) {
            SupportedScreenResolution.push_back(mode);
            SupportedRefreshRate.emplace_back();
        }
        SupportedRefreshRate[index].push_back(mode.rate);
    }
}

const Engine::DisplayMode* ScreenSizes::Find(int resolutionIndex) const {
    const bool known = resolutionIndex >= 0 && resolutionIndex < std::ssize(SupportedScreenResolution);
    return known ? &SupportedScreenResolution[resolutionIndex] : nullptr;
}

int ScreenSizes::GetRefreshRateFromIndex(int resolutionIndex, int refreshRateIndex) const {
    if (!Find(resolutionIndex)) return supportedRefreshRateFallback;
    const auto& rates = SupportedRefreshRate[resolutionIndex];
    const bool known = refreshRateIndex >= 0 && refreshRateIndex < std::ssize(rates);
    // Counts from the end: with rates 60 and 144, index 0 gives 144, 1 gives 60 and 2 the
    // fallback.
    return known ? rates[rates.size() - 1 - refreshRateIndex] : supportedRefreshRateFallback;
}

}  // namespace Tunewell
