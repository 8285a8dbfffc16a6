#pragma once

#include <vector>

#include "engine/app/Display.h"

namespace Tunewell {

/// What the player's screen can show: each size once, with its refresh rates.
struct ScreenSizes {
    std::vector<Engine::DisplayMode> SupportedScreenResolution;
    std::vector<std::vector<int>> SupportedRefreshRate;  // in Hz, for each size
    int supportedRefreshRateFallback = 60;

    void ComputeResolutions(const std::vector<Engine::DisplayMode>& modes, int currentRate);
    /// None for an index that stands for no size in particular.
    const Engine::DisplayMode* Find(int resolutionIndex) const;
    /// Index 0 is the last rate that the screen lists.
    int GetRefreshRateFromIndex(int resolutionIndex, int refreshRateIndex) const;
};

}  // namespace Tunewell
