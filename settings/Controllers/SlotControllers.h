#pragma once

#include "settings/SettingsComponentSlider.h"
#include "settings/SettingsComponentToggle.h"
#include "settings/TunewellRunner.h"

namespace Tunewell {

/// The control of one place in a list of the profile.
template <class Control, auto List, auto Set>
class SlotController : public Control {
public:
    using Value = typename std::remove_reference_t<decltype(std::declval<SettingsProfile&>().*List)>::value_type;

    int id = 0;

    Value& SettingsValue() override { return (this->tunewell->viewSettings.*List).at(static_cast<std::size_t>(id)); }
    void AutoApply() override { (*this->tunewell.*Set)(id, SettingsValue()); }
};

using AudioMixerVolumeController =
    SlotController<SettingsComponentSlider, &SettingsProfile::audioMixerVolume, &TunewellRunner::SetAudioMixerVolume>;
using RendererFeatureController =
    SlotController<SettingsComponentToggle, &SettingsProfile::rendererFeatures, &TunewellRunner::SetRendererFeature>;

}  // namespace Tunewell
