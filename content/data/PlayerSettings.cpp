#include "content/data/PlayerSettings.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/Localisation.h"
#include "engine/text/TextShaping.h"
#include "settings/TunewellRunner.h"

namespace Velmora {

using Tunewell::SettingsProfile;

void AddPlayerSettings(Engine::SceneObject& object) {
    const auto preset = [](int antiAliasing, int shadows, int distance, int resolution, int textures) {
        SettingsProfile profile;
        profile.antiAliasingIndex = antiAliasing;
        profile.shadowModeIndex = shadows;
        profile.shadowDistanceIndex = distance;
        profile.shadowResolutionIndex = resolution;
        profile.textureResolutionIndex = textures;
        return profile;
    };
    auto& runner = object.Add<Tunewell::TunewellRunner>();
    runner.qualitySettings = {preset(0, 0, 0, 0, 1), preset(1, 1, 1, 1, 0), preset(2, 2, 2, 2, 0)};
    runner.defaultSettings = runner.qualitySettings.back();
    runner.defaultSettings.mouseSensivity = 0.5f;
    runner.audioMixerConfigs = {"Effects", "Music", "Interface"};
    for (const auto& locale : Engine::Localisation::Available()) {
        runner.SupportedLanguages.push_back(Engine::TextShaping::ToVisual(locale.name));
    }
}

}  // namespace Velmora
