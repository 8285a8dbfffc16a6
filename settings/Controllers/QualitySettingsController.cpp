/*
 * Matches the pending picture settings against the presets and applies a preset when one is
 * picked. An index equal to the number of presets means that none matches, and only then does the
 * list get its extra entry.
 */
#include "settings/Controllers/QualitySettingsController.h"

#include <algorithm>

#include "settings/TunewellRunner.h"

namespace Tunewell {

int QualitySettingsController::PresetCount() const { return static_cast<int>(tunewell->GetQualitySettings().size()); }

void QualitySettingsController::Setup() { CreateOptions(tunewell->options.GetQualityOptions(index >= PresetCount())); }

void QualitySettingsController::UpdateComponent(const SettingsProfile& settings) {
    const auto& presets = tunewell->GetQualitySettings();
    // The first match wins. Without one the search ends at presets.end(): with three presets the
    // index becomes 3, the fourth entry.
    const auto same = std::ranges::find_if(
        presets, [&settings](const SettingsProfile& preset) { return preset.CompareGraphicQuality(settings); });
    index = static_cast<int>(same - presets.begin());
    SettingsComponentDropdown::UpdateComponent(settings);
}

void QualitySettingsController::OnValueChanged(int position) {
    // The extra entry lies past the presets and changes nothing when picked.
    if (position < PresetCount()) ApplyPreset(tunewell->GetQualitySettings()[position]);
    SettingsComponentDropdown::OnValueChanged(position);
}

// Writes the indices into the pending settings and also calls the setters. Fields that a preset
// doesn't cover, such as the volumes, aren't copied.
void QualitySettingsController::ApplyPreset(const SettingsProfile& preset) {
    auto& view = tunewell->GetNotAppliedSettings();
    view.antiAliasingIndex = preset.antiAliasingIndex;
    view.shadowModeIndex = preset.shadowModeIndex;
    view.shadowDistanceIndex = preset.shadowDistanceIndex;
    view.shadowResolutionIndex = preset.shadowResolutionIndex;
    view.textureResolutionIndex = preset.textureResolutionIndex;
    tunewell->SetAntiAliasing(static_cast<AntiAliasing>(preset.antiAliasingIndex));
    tunewell->SetShadowMode(static_cast<ShadowMode>(preset.shadowModeIndex));
    tunewell->SetTextureResolution(static_cast<TextureResolution>(preset.textureResolutionIndex));
    tunewell->SetShadowDistance(static_cast<ShadowDistance>(preset.shadowDistanceIndex));
    tunewell->SetShadowResolution(static_cast<ShadowResolution>(preset.shadowResolutionIndex));
    // Renderer features go through their setter alone, one call for each slot.
    for (int i = 0; i < SettingsProfile::MAX_RENDERER_FEATURES; ++i) {
        tunewell->SetRendererFeature(i, preset.rendererFeatures[i]);
    }
}

}  // namespace Tunewell
