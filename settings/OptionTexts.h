#pragma once

#include <vector>

#include "engine/text/Wording.h"

namespace Tunewell {

struct ScreenSizes;

/// What the settings' dropdowns offer.
class OptionTexts {
public:
    using List = std::vector<Engine::Wording>;

    void UpdateDropdownOptions(const std::vector<int>& frameRates, const ScreenSizes& screens, const List& languages);
    void UpdateResolutionOptions(const ScreenSizes& screens);

    const List& GetDropdownFpsOptions() const { return fpsTextOptions; }
    const List& GetDropdownResolutionOptions() const { return resolutionTextOptions; }
    const List& GetDropdownLanguageOptions() const { return languageTextOptions; }
    const List& GetDropdownAntiAliasingOptions() const { return antiAliasingOptions; }
    const List& GetDropdownShadowModeOptions() const { return shadowModeOptions; }
    const List& GetDropdownShadowDistanceOptions() const { return shadowDistanceOptions; }
    const List& GetDropdownShadowResolutionOptions() const { return shadowResolutionOptions; }
    const List& GetDropdownTextureResolutionOptions() const { return textureResolutionOptions; }
    /// A window can only have the screen's rate.
    const List& GetDropdownRefreshRateOptions(int resolutionIndex, bool fullscreen) const;
    /// With or without the last one, which stands for the player's own combination of settings.
    List GetQualityOptions(bool getCustom) const;

private:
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
};

}  // namespace Tunewell
