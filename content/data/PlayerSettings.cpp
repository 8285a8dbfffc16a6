/*
 * Sets up the settings runner with three quality presets, the first-start profile, the mixer
 * groups and the language names. The presets are ordered from low to high, and the code below
 * relies on that when it takes the front or the back one as the default.
 */
#include "content/data/PlayerSettings.h"

#include "engine/render/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Localisation.h"
#include "engine/text/TextShaping.h"
#include "settings/Controllers/PostProcessingController.h"
#include "settings/TunewellRunner.h"

namespace Velmora {

using Tunewell::SettingsProfile;

void AddPlayerSettings(Engine::SceneObject& object) {
    const auto preset = [](int antiAliasing, int shadows, int distance, int resolution, int textures, bool effects) {
        SettingsProfile profile;
        profile.antiAliasingIndex = antiAliasing;
        profile.shadowModeIndex = shadows;
        profile.shadowDistanceIndex = distance;
        profile.shadowResolutionIndex = resolution;
        profile.textureResolutionIndex = textures;
        using Features = Tunewell::PostProcessingController;
        // Both features are switched together: off in the low preset, on in the other two.
        profile.rendererFeatures[Features::Contacts] = profile.rendererFeatures[Features::Look] = effects;
        return profile;
    };
    auto& runner = object.Add<Tunewell::TunewellRunner>();
    // Low has no shadows, but names the shadow resolution of the first start, so that this still counts as low.
    runner.qualitySettings = {preset(0, 0, 0, 2, 1, false), preset(1, 1, 1, 1, 0, true), preset(2, 2, 2, 2, 0, true)};
    const auto& best = runner.qualitySettings.back();
    // This copies the preset, so the mouse setting below goes into the default alone and leaves
    // the presets as they are.
    runner.defaultSettings = Engine::Renderer::HasGraphicsCard() ? best : runner.qualitySettings.front();
    runner.defaultSettings.mouseSensivity = 0.5f;
    // Must keep the order of MixerSlot, where Effects is 0, Music 1 and Interface 2.
    runner.audioMixerConfigs = {"Effects", "Music", "Interface"};
    for (const auto& locale : Engine::Localisation::Available()) {
        // Names are added in the order of Available(), so a place in one list is the same place in
        // the other.
        runner.SupportedLanguages.push_back(Engine::TextShaping::ToVisual(locale.name));
    }
}

}  // namespace Velmora
