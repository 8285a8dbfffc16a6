#pragma once

#include <vector>

#include "engine/app/Display.h"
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
    /// Only an exclusive full screen can have another rate than the desktop.
    const List& GetDropdownRefreshRateOptions(int resolutionIndex, Engine::WindowMode fullScreenMode) const;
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
