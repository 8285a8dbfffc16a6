/*
 * Prepares the texts of the settings' dropdowns and hands them out. UpdateDropdownOptions fills
 * all the lists and must run before the getters are of use; the resolutions can also be refreshed
 * alone. A text's position is the index that the profile stores, so the order within each list
 * matters.
 */
#include "settings/OptionTexts.h"

#include <initializer_list>

#include "settings/ScreenSizes.h"

namespace Tunewell {
namespace {

Engine::Wording Translated(const char* entry) { return {"NewSettingsMenu", entry}; }

OptionTexts::List Translated(std::initializer_list<const char*> entries) {
    OptionTexts::List texts;
    for (const auto* entry : entries) texts.push_back(Translated(entry));
    return texts;
}

std::string Hertz(int rate) { return std::to_string(rate) + " Hz"; }

}  // namespace

void OptionTexts::UpdateDropdownOptions(const std::vector<int>& frameRates, const ScreenSizes& screens,
                                        const List& languages) {
    fpsTextOptions.clear();
    for (const int rate : frameRates) {
        // A rate of -1 stands for no limit; 60 becomes "60 FPS".
        fpsTextOptions.push_back(rate == -1 ? Translated("UnlimitedFPS")
                                            : Engine::Wording(std::to_string(rate) + " FPS"));
    }
    UpdateResolutionOptions(screens);
    languageTextOptions = languages;
    refreshRateTextOptions.clear();
    // One list for each screen size, in the same order as the sizes, because the resolution index
    // picks the list later.
    for (const auto& rates : screens.SupportedRefreshRate) {
        auto& texts = refreshRateTextOptions.emplace_back();
        for (const int rate : rates) texts.push_back(Hertz(rate));
    }
    refreshRateTextFallbackOptions = {Hertz(screens.supportedRefreshRateFallback)};
    antiAliasingOptions = {Translated("AntiAliasing_Disabled"), "2x MSAA", "4x MSAA", "8x MSAA"};
    // No shadows must stay first: the shadow dropdowns treat index 0 as off.
    shadowModeOptions = Translated({"Shadow_NoShadows", "Shadow_HardShadows", "Shadow_SoftShadows"});
    shadowDistanceOptions =
        Translated({"ShadowDistance_Low", "ShadowDistance_Medium", "ShadowDistance_High", "ShadowDistance_Ultra"});
    shadowResolutionOptions = Translated(
        {"ShadowResolution_Low", "ShadowResolution_Medium", "ShadowResolution_High", "ShadowResolution_Ultra"});
    textureResolutionOptions =
        Translated({"TextureResolution_FullResolution", "TextureResolution_HalfResolution",
                    "TextureResolution_QuarterResolution", "TextureResolution_EighthResolution"});
    // Custom must stay last, since GetQualityOptions removes the last entry to hide it.
    qualityOptions = Translated({"Low", "Medium", "High", "Custom"});
}

void OptionTexts::UpdateResolutionOptions(const ScreenSizes& screens) {
    resolutionTextOptions.clear();
    for (const auto& size : screens.SupportedScreenResolution) {
        resolutionTextOptions.push_back(std::to_string(size.width) + "x" + std::to_string(size.height));
    }
}

// Returns a reference to a stored list, which the next full update refills. An index outside the
// lists, such as -1, or a window mode other than exclusive fullscreen gives the single fallback
// rate.
const OptionTexts::List& OptionTexts::GetDropdownRefreshRateOptions(int resolutionIndex,
                                                                    Engine::WindowMode fullScreenMode) const {
    const bool known = resolutionIndex >= 0 && resolutionIndex < std::ssize(refreshRateTextOptions);
    const bool canChoose = fullScreenMode == Engine::WindowMode::ExclusiveFullscreen;
    return canChoose && known ? refreshRateTextOptions[resolutionIndex] : refreshRateTextFallbackOptions;
}

// Works on a copy, so removing the last text leaves the stored list whole. That list must already
// be filled, as pop_back needs an entry.
OptionTexts::List OptionTexts::GetQualityOptions(bool getCustom) const {
    auto texts = qualityOptions;
    if (!getCustom) texts.pop_back();
    return texts;
}

}  // namespace Tunewell
