#pragma once

#include <string>
#include <vector>

#include "engine/text/Localisation.h"
#include "framework/Utilities/Singleton.h"
#include "settings/IAppliedSettings.h"
#include "settings/OptionTexts.h"
#include "settings/ScreenSizes.h"
#include "settings/SettingsProfile.h"

namespace Tunewell {

class SettingsButton;
class SettingsComponent;

/// The game's settings, from the first scene to the end of the run. It puts each into effect, saves them on the device,
/// and keeps the controls of the settings screens up to date.
///
///     if (auto* settings = TunewellRunner::Instance()) volume *= settings->GetAppliedSettings().ambientVolume;
class TunewellRunner : public Trekmont::Singleton<TunewellRunner>, public IAppliedSettings {
public:
    static constexpr int WakePriority = -40;  // before everything that reads settings
    static constexpr const char* DefaultSaveKey = "Tunewell::Player";

    // --- authored ---------------------------------------------------------------------------------------------
    SettingsProfile defaultSettings;
    std::vector<SettingsProfile> qualitySettings;  // the lowest first
    std::vector<int> fpsOptions{30, 60, 120, 240, -1};
    std::vector<std::string> audioMixerConfigs;  // the mixer group of each volume; empty: the game handles it
    std::vector<Engine::Wording> SupportedLanguages;
    // What is off is neither applied nor saved.
    bool enableBrightness = true, enableFps = true, enableFullscreen = true, enableResolution = true,
         enableRefreshRate = true, enableVsync = true, enableAntiAliasing = true, enableShadow = true,
         enableShadowDistance = true, enableShadowResolution = true, enableTextureResolution = true,
         enableRenderFeature = true, enableMasterVolume = true, enableAudioMixerVolume = true;

    // --- state ------------------------------------------------------------------------------------------------
    ScreenSizes screens;
    OptionTexts options;
    /// The controls show something that isn't applied yet.
    bool IsDirty() const { return isDirty; }
    /// What is in force.
    const SettingsProfile& GetAppliedSettings() const { return appliedSettings; }
    /// As the controls show and edit it; it may wait for the apply button.
    SettingsProfile& GetNotAppliedSettings() { return viewSettings; }
    const std::vector<SettingsProfile>& GetQualitySettings() const { return qualitySettings; }

    // --- what is in force -------------------------------------------------------------------------------------
    int GetFps() const { return appliedSettings.fpsIndex; }
    int GetResolution() const { return appliedSettings.resolutionIndex; }
    int GetRefreshRate() const { return appliedSettings.refreshRateIndex; }
    bool GetVsync() const { return appliedSettings.vsync; }
    bool GetFullscreen() const { return appliedSettings.fullscreen; }
    float GetBrightness() const { return appliedSettings.brightness; }
    AntiAliasing GetAntiAliasing() const { return static_cast<AntiAliasing>(appliedSettings.antiAliasingIndex); }
    ShadowMode GetShadowMode() const { return static_cast<ShadowMode>(appliedSettings.shadowModeIndex); }
    ShadowDistance GetShadowDistance() const {
        return static_cast<ShadowDistance>(appliedSettings.shadowDistanceIndex);
    }
    ShadowResolution GetShadowResolution() const {
        return static_cast<ShadowResolution>(appliedSettings.shadowResolutionIndex);
    }
    TextureResolution GetTextureResolution() const {
        return static_cast<TextureResolution>(appliedSettings.textureResolutionIndex);
    }
    float GetMasterVolume() const { return appliedSettings.masterVolume; }
    // By index; a wrong one throws.
    bool GetRendererFeature(int index) const { return appliedSettings.rendererFeatures.at(index); }
    float GetAudioMixerVolume(int id) const { return appliedSettings.audioMixerVolume.at(id); }
    bool GetCustomBoolean(int id) const { return appliedSettings.customBoolean.at(id); }
    float GetCustomFloat(int id) const { return appliedSettings.customFloat.at(id); }
    int GetCustomInteger(int id) const { return appliedSettings.customInteger.at(id); }

    // --- one setting, at once ---------------------------------------------------------------------------------
    void SetFps(int index);
    void SetResolution(int index);
    void SetRefreshRate(int refreshRateIndex);
    void SetFullscreen(bool value);
    void SetVsync(bool value);
    void SetAntiAliasing(AntiAliasing value);
    void SetShadowMode(ShadowMode value);
    void SetShadowDistance(ShadowDistance value);
    void SetShadowResolution(ShadowResolution value);
    void SetTextureResolution(TextureResolution value);
    void SetRendererFeature(int index, bool value);
    void SetProductOutlineScreen(bool value);
    void SetCustomBoolean(int id, bool value);
    void SetCustomInteger(int id, int value);
    // These are set by dragging, so the other controls aren't refreshed.
    void SetBrightness(float value);
    void SetMasterVolume(float value);
    void SetAudioMixerVolume(int id, float value);
    void SetCustomFloat(int id, float value);
    void SetAmbientVolume(float value);
    void SetFootstepsVolume(float value);
    void SetMouseSensivity(float value);

    // --- all of them ------------------------------------------------------------------------------------------
    void SetSettings(SettingsProfile profile);
    void ApplySettings() { SetSettings(viewSettings); }
    void ResetSettings() { SetSettings(defaultSettings); }
    void UndoSettings();
    /// The player changed something that waits for the apply button.
    void RegisterSettingsChange();

    /// The window can also be made full-screen or small from outside the game: the profile follows that from now on.
    void UpdateSettings() { StartSequence(FollowTheWindow()); }
    /// True when the window had changed.
    bool FixExternalChanges();

    void RegisterComponent(SettingsComponent& component);
    void RegisterButton(SettingsButton& button);
    /// Makes all controls and buttons show the current settings.
    void UpdateUI();
    /// The player may have chosen another language elsewhere. The options' texts follow it by themselves.
    void UpdateUILocale(const Engine::Locale&) { UpdateUI(); }
    static void CallApplySettingsCallback() { onApplySettings(); }

    /// Whether the picture is drawn as in the lowest preset, or as in the one above.
    bool IsLow() const;
    bool IsMedium() const;

    bool UseProductFillOutlineHelper() const override { return appliedSettings.useProductFillOutlineHelper; }
    float MouseSensivity() const override { return appliedSettings.mouseSensivity; }
    float FootstepsVolumeMultiplier() const override { return appliedSettings.footstepsVolumeMultiplier; }
    float AmbientVolume() const override { return appliedSettings.ambientVolume; }

    void OnEnable() override;
    void OnStart() override;
    void OnFrame() override;

protected:
    void OnAwake() override;

private:
    SettingsProfile LoadPlayerSettings() const;
    static void SavePlayerSettings(const SettingsProfile& settingsPreset);
    Engine::Sequence FollowTheWindow();
    void UpdateComponents();
    void UpdateButtons();
    void Changed();
    void ChangedQuietly();

    /// Puts a single setting into effect. False when it can't be set.
    bool ApplyBrightness(float value);
    bool ApplyFps(int value);
    bool ApplyFullscreen(bool value);
    bool ApplyResolution(int value);
    bool ApplyVsync(bool value);
    bool ApplyRefreshRate(int value);
    bool ApplyAntiAliasing(int value);
    bool ApplyShadowMode(int value);
    bool ApplyShadowDistance(int value);
    bool ApplyShadowResolution(int value);
    bool ApplyTextureResolution(int value);
    bool ApplyRendererFeature(int index, bool value);
    bool ApplyMasterVolume(float value);
    bool ApplyAudioMixerVolume(int id, float value);
    void LimitFrameRate() const;

    /// Changes of the screen are collected, so that it only flickers once.
    struct DisplayBuffer {
        Engine::DisplayMode size;
        Engine::WindowMode fullScreenMode = Engine::WindowMode::Windowed;
    };
    void ClearDisplayBuffer();
    void BufferSize(int resolutionIndex);
    void ApplyDisplayBuffer();
    template <class T>
    void SetOnScreen(bool (TunewellRunner::*rule)(T), T value);

    template <class T, class Value>
    void Store(T SettingsProfile::*field, Value value) {
        viewSettings.*field = appliedSettings.*field = value;
    }
    /// False when there is no such index.
    template <class List, class Value>
    bool StoreAt(List SettingsProfile::*list, int index, Value value) {
        if (index < 0 || index >= std::ssize(viewSettings.*list)) return false;
        (viewSettings.*list)[index] = (appliedSettings.*list)[index] = value;
        return true;
    }

    std::vector<Engine::Ref<SettingsComponent>> settingsComponents;
    std::vector<Engine::Ref<SettingsButton>> settingsButtons;
    SettingsProfile appliedSettings, viewSettings;
    DisplayBuffer displayBuffer;
    bool Initialized = false;
    bool isDirty = false;
};

}  // namespace Tunewell
