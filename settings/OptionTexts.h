#pragma once

#include <vector>

#include "engine/text/Wording.h"

namespace Tunewell {

struct ScreenSizes;

/// What the settings' dropdowns offer.
struct OptionTexts {
    using List = std::vector<Engine::Wording>;

    List fpsTextOptions;
    List resolutionTextOptions;
    List languageTextOptions;
    std::vector<List> refreshRateTextOptions;  // for each screen size
    List refreshRateTextFallbackOptions;
    List antiAliasingOptions;
    List shadowModeOptions;
    List shadowDistanceOptions;
    List shadowResolutionOptions;
    List textureResolutionOptions;
    List qualityOptions;

    void UpdateDropdownOptions(const std::vector<int>& frameRates, const ScreenSizes& screens, const List& languages);
    void UpdateResolutionOptions(const ScreenSizes& screens);

    /// A window has the screen's rate and no other.
    const List& GetDropdownRefreshRateOptions(int resolutionIndex, bool fullscreen) const;
    /// With or without the last one, which stands for a mixture of the player's own.
    List GetQualityOptions(bool getCustom) const;
};

}  // namespace Tunewell
