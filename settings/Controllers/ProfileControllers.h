/*
 * Builds most of the settings controls from templates instead of separate classes. Each control is
 * given a profile field and the runner's setter for it: the field supplies the value to show and
 * edit, and the setter puts it into force. Dropdowns also name their source of texts and, if
 * needed, a condition on the profile that makes them usable. The aliases at the end bind these
 * parts together, so a plain new setting needs only an alias there.
 */
#pragma once

#include "settings/SettingsComponentDropdown.h"
#include "settings/SettingsComponentSlider.h"
#include "settings/SettingsComponentToggle.h"
#include "settings/TunewellRunner.h"

namespace Tunewell {

/// The control of one field of the profile, and how the runner sets it at once.
template <class Control, auto Field, auto Set>
class ProfileController : public Control {
public:
    using Value = std::remove_reference_t<decltype(std::declval<SettingsProfile&>().*Field)>;

    // A reference into the profile that isn't applied yet, so writing through it changes the
    // pending settings. The base depends on a template parameter, hence the explicit this.
    Value& SettingsValue() override { return this->tunewell->GetNotAppliedSettings().*Field; }
    void AutoApply() override { Apply(Set); }

private:
    // Takes the parameter type from the setter itself. A setter that takes an enum thus gets the
    // dropdown's index cast to that enum, and the order of the enum must match the order of the
    // texts.
    template <class Choice>
    void Apply(void (TunewellRunner::*set)(Choice)) {
        (*this->tunewell.*set)(static_cast<Choice>(SettingsValue()));
    }
};

// The default condition, for dropdowns that don't depend on another setting.
inline bool Always(const SettingsProfile&) { return true; }
// The opposite of the condition in RefreshRateController: of the two dropdowns, one is active at a
// time.
inline bool WithoutVsync(const SettingsProfile& settings) { return !settings.vsync; }
// Index 0 is the text for no shadows, so distance and resolution are active from index 1 on.
inline bool WithShadows(const SettingsProfile& settings) { return settings.shadowModeIndex > 0; }

/// The same with a list of choices, which can be used while `Usable` says so.
template <auto Field, auto Set, auto Options, auto Usable = Always>
class ProfileDropdown : public ProfileController<SettingsComponentDropdown, Field, Set> {
public:
    // Reads the texts that OptionTexts holds at this moment; they must have been filled by then.
    void Setup() override { this->CreateOptions((this->tunewell->options.*Options)()); }
    // The condition is checked on every update, so a change of vsync or shadow mode in the given
    // settings also reaches the dropdowns that depend on it.
    void UpdateComponent(const SettingsProfile& settings) override {
        this->SetDropdownActive(Usable(settings));
        SettingsComponentDropdown::UpdateComponent(settings);
    }
};
template <auto Field, auto Set>
using ProfileSlider = ProfileController<SettingsComponentSlider, Field, Set>;
template <auto Field, auto Set>
using ProfileToggle = ProfileController<SettingsComponentToggle, Field, Set>;

using AntiAliasingController = ProfileDropdown<&SettingsProfile::antiAliasingIndex, &TunewellRunner::SetAntiAliasing,
                                               &OptionTexts::GetDropdownAntiAliasingOptions>;
using FpsController = ProfileDropdown<&SettingsProfile::fpsIndex, &TunewellRunner::SetFps,
                                      &OptionTexts::GetDropdownFpsOptions, WithoutVsync>;
using ResolutionController = ProfileDropdown<&SettingsProfile::resolutionIndex, &TunewellRunner::SetResolution,
                                             &OptionTexts::GetDropdownResolutionOptions>;
using ShadowModeController = ProfileDropdown<&SettingsProfile::shadowModeIndex, &TunewellRunner::SetShadowMode,
                                             &OptionTexts::GetDropdownShadowModeOptions>;
using ShadowDistanceController =
    ProfileDropdown<&SettingsProfile::shadowDistanceIndex, &TunewellRunner::SetShadowDistance,
                    &OptionTexts::GetDropdownShadowDistanceOptions, WithShadows>;
using ShadowResolutionController =
    ProfileDropdown<&SettingsProfile::shadowResolutionIndex, &TunewellRunner::SetShadowResolution,
                    &OptionTexts::GetDropdownShadowResolutionOptions, WithShadows>;
using TextureResolutionController =
    ProfileDropdown<&SettingsProfile::textureResolutionIndex, &TunewellRunner::SetTextureResolution,
                    &OptionTexts::GetDropdownTextureResolutionOptions>;

using AmbientVolumeController = ProfileSlider<&SettingsProfile::ambientVolume, &TunewellRunner::SetAmbientVolume>;
using BrightnessController = ProfileSlider<&SettingsProfile::brightness, &TunewellRunner::SetBrightness>;
using FootstepsVolumeController =
    ProfileSlider<&SettingsProfile::footstepsVolumeMultiplier, &TunewellRunner::SetFootstepsVolume>;
using MasterVolumeController = ProfileSlider<&SettingsProfile::masterVolume, &TunewellRunner::SetMasterVolume>;
using MouseSensivityController = ProfileSlider<&SettingsProfile::mouseSensivity, &TunewellRunner::SetMouseSensivity>;

using FullscreenController = ProfileToggle<&SettingsProfile::fullscreen, &TunewellRunner::SetFullscreen>;
using ProductHelperOutlineToogleController =
    ProfileToggle<&SettingsProfile::useProductFillOutlineHelper, &TunewellRunner::SetProductOutlineScreen>;
using VsyncController = ProfileToggle<&SettingsProfile::vsync, &TunewellRunner::SetVsync>;

}  // namespace Tunewell
