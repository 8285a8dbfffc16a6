/*
 * Does for lists in the profile what ProfileController does for single fields: one class serves
 * every entry, and the id picks the one that it shows, edits and applies. The setter receives the
 * id along with the value.
 */
#pragma once

#include "settings/SettingsComponentDropdown.h"
#include "settings/SettingsComponentSlider.h"
#include "settings/SettingsComponentToggle.h"
#include "settings/TunewellRunner.h"

namespace Tunewell {

/// The control of one entry in a list of the profile.
template <class Control, auto List, auto Set>
class SlotController : public Control {
public:
    using Value = typename std::remove_reference_t<decltype(std::declval<SettingsProfile&>().*List)>::value_type;

    // Must be a valid index into the list before the value is first read.
    int id = 0;

    // A negative id turns into a huge index, so the check in at() refuses it too.
    Value& SettingsValue() override {
        return (this->tunewell->GetNotAppliedSettings().*List).at(static_cast<std::size_t>(id));
    }
    void AutoApply() override { (*this->tunewell.*Set)(id, SettingsValue()); }
};

using AudioMixerVolumeController =
    SlotController<SettingsComponentSlider, &SettingsProfile::audioMixerVolume, &TunewellRunner::SetAudioMixerVolume>;
using CustomFloatController =
    SlotController<SettingsComponentSlider, &SettingsProfile::customFloat, &TunewellRunner::SetCustomFloat>;
using CustomBooleanController =
    SlotController<SettingsComponentToggle, &SettingsProfile::customBoolean, &TunewellRunner::SetCustomBoolean>;
using RendererFeatureController =
    SlotController<SettingsComponentToggle, &SettingsProfile::rendererFeatures, &TunewellRunner::SetRendererFeature>;

class CustomIntegerController : public SlotController<SettingsComponentDropdown, &SettingsProfile::customInteger,
                                                      &TunewellRunner::SetCustomInteger> {
public:
    // Custom integers have no texts in OptionTexts, so each control brings its own.
    std::vector<Engine::Wording> options;

    void Setup() override { CreateOptions(options); }
};

}  // namespace Tunewell
