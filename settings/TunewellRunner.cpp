/*
 * Applies the player's settings to display, renderer and audio, and keeps them between starts.
 * Controls edit viewSettings, while appliedSettings holds what is in force and gets saved. Where a
 * setting has an Apply method, its Set method calls it to store the value and pass it to the
 * engine; unless that is refused, the profile is saved and the callback runs. Screen changes are
 * first gathered in displayBuffer, so that size, rate and window mode reach the display together.
 */
#include "settings/TunewellRunner.h"

#include <algorithm>
#include <cmath>

#include "engine/audio/Audio.h"
#include "engine/input/Input.h"
#include "engine/render/Renderer.h"
#include "engine/storage/Preferences.h"
#include "settings/SettingsButton.h"
#include "settings/SettingsComponent.h"

namespace Tunewell {

using Engine::Display;
using Engine::Preferences;
using Engine::Renderer;
using Engine::RenderQuality;

namespace {

/// Parts of the picture that can be left out, in the order that PostProcessingController names.
constexpr bool RenderQuality::*RendererFeatures[] = {&RenderQuality::occlusion, &RenderQuality::effects};

// Doubles with each step: index 0 gives 1 sample and 3 gives 8. Highest (9999) counts as 3, a
// negative index as 0.
int SamplesOf(int antiAliasingIndex) { return 1 << std::clamp(antiAliasingIndex, 0, 3); }
// Index 0 gives 512, 1 gives 1024 and 3 gives 4096.
int ShadowMapSizeOf(int shadowResolutionIndex) { return 512 << std::clamp(shadowResolutionIndex, 0, 3); }

// Asks the renderer, not the profile, so choices that are still pending don't count. Shadow and
// texture indices are compared without a cap, while an antiAliasingIndex of 9999 counts as 3.
bool IsDrawnAs(const SettingsProfile& preset) {
    const auto& quality = Renderer::Quality();
    return quality.shadows == preset.shadowModeIndex && quality.textureLimit == preset.textureResolutionIndex &&
           quality.samples == SamplesOf(preset.antiAliasingIndex);
}

/// One broken control doesn't keep the others from being refreshed.
template <class Controls, class Refresh>
void RefreshEach(Controls& controls, const Refresh& refresh) {
    // References to controls that are gone are dropped first, as the loop dereferences the rest.
    std::erase_if(controls, [](const auto& control) { return !control; });
    for (const auto& control : controls) {
        Engine::Guarded(control.Get(), "settings", [&] { refresh(*control); });
    }
}

}  // namespace

// --- life -----------------------------------------------------------------------------------------------------

void TunewellRunner::OnAwake() {
    Current = this;
    Owner().KeepAcrossScenes();
    // Both profiles need values before SetSettings: ClearDisplayBuffer reads the applied one and
    // ApplyShadowMode the view. A setting that is switched off isn't stored by its Apply method
    // and stays at this default.
    appliedSettings = viewSettings = defaultSettings;
    screens.ComputeResolutions(Display::Modes(), Display::Current().rate);
    options.UpdateDropdownOptions(fpsOptions, screens, SupportedLanguages);
    SetSettings(LoadPlayerSettings());
    // Comes after the profile is applied, so that the first refresh shows the loaded values.
    // Controls that wake later register themselves.
    for (auto* component : Engine::Scenes::FindAll<SettingsComponent>()) RegisterComponent(*component);
    for (auto* button : Engine::Scenes::FindAll<SettingsButton>()) RegisterButton(*button);
    // From here on RegisterSettingsChange takes effect; reports raised during the setup above are
    // ignored.
    Initialized = true;

    constexpr const char* FirstRun = "TargetFPS_ChangedOneTime";
    // The two values below are set on the first run only; later starts return here and keep the
    // player's own choices.
    if (Preferences::Has(FirstRun)) return;
    Preferences::SetInt(FirstRun, 1);
    SetShadowResolution(ShadowResolution::High);
    SetFps(1);
}

/// The player may choose his language in the main menu as well.
void TunewellRunner::OnEnable() {
    WhileEnabled(Engine::Localisation::OnSelected, this, &TunewellRunner::UpdateUILocale);
}

// Sends the applied mixer levels once more after OnAwake, without saving or running the callback.
void TunewellRunner::OnStart() {
    for (int i = 0; i < SettingsProfile::MAX_AUDIO_MIXERS; ++i) {
        ApplyAudioMixerVolume(i, appliedSettings.audioMixerVolume[i]);
    }
}

void TunewellRunner::OnFrame() {
    // Flips the applied state; a fullscreen choice still pending in the view has no say.
    if (Engine::Input::WentDown(Engine::KeyCode::F11)) SetFullscreen(!appliedSettings.fullscreen);
}

// A save that lacks single fields is still accepted. Those fields get the initial values of
// SettingsProfile, not the ones in defaultSettings.
SettingsProfile TunewellRunner::LoadPlayerSettings() const {
    if (!Preferences::Has(DefaultSaveKey)) return defaultSettings;
    if (const auto kept = SettingsProfile::FromJson(Preferences::GetString(DefaultSaveKey))) return *kept;
    Engine::Log::Warning("The player's settings can't be read; the game starts with its own.", this);
    return defaultSettings;
}

void TunewellRunner::SavePlayerSettings(const SettingsProfile& settingsPreset) {
    Preferences::SetString(DefaultSaveKey, settingsPreset.ToJson());
    Preferences::Save();
}

// --- controls -------------------------------------------------------------------------------------------------

void TunewellRunner::RegisterComponent(SettingsComponent& component) {
    settingsComponents.push_back(component);
    // Initialize comes first, since UpdateComponent needs the widget that it looks up. Passing
    // viewSettings lets a control that appears late show choices not yet applied.
    component.Initialize(*this);
    component.UpdateComponent(viewSettings);
}

void TunewellRunner::RegisterButton(SettingsButton& button) {
    settingsButtons.push_back(button);
    button.Initialize(*this);
    button.UpdateButton();
}

void TunewellRunner::UpdateComponents() {
    RefreshEach(settingsComponents, [this](SettingsComponent& component) { component.UpdateComponent(viewSettings); });
}

void TunewellRunner::UpdateButtons() {
    RefreshEach(settingsButtons, [](SettingsButton& button) { button.UpdateButton(); });
}

void TunewellRunner::UpdateUI() {
    UpdateComponents();
    UpdateButtons();
}

void TunewellRunner::Changed() {
    UpdateUI();
    ChangedQuietly();
}

// Leaves the controls alone, so that a run of float values doesn't rebuild the dropdowns at each
// step. Pending choices aren't saved, as only the applied profile is written.
void TunewellRunner::ChangedQuietly() {
    SavePlayerSettings(appliedSettings);
    CallApplySettingsCallback();
}

// Follows a control's edit of viewSettings. The refresh lets other controls and the buttons react,
// while nothing is applied or saved yet.
void TunewellRunner::RegisterSettingsChange() {
    if (!Initialized) return;
    isDirty = true;
    UpdateUI();
}

// --- all settings ---------------------------------------------------------------------------------------------

void TunewellRunner::SetSettings(SettingsProfile profile) {
    // The order matters. ApplyFullscreen rebuilds the list of sizes in which ApplyResolution looks
    // up its index, and ApplyRefreshRate needs the resolution stored before it. Shadow distance
    // and resolution follow the mode because they reach the renderer only while shadows are on.
    // The profile is taken by value, so a caller can pass one of the runner's own profiles
    // although the steps below overwrite it.
    ClearDisplayBuffer();
    ApplyBrightness(profile.brightness);
    ApplyFps(profile.fpsIndex);
    ApplyFullscreen(profile.fullscreen);
    ApplyResolution(profile.resolutionIndex);
    ApplyVsync(profile.vsync);
    ApplyRefreshRate(profile.refreshRateIndex);
    ApplyAntiAliasing(profile.antiAliasingIndex);
    ApplyShadowMode(profile.shadowModeIndex);
    ApplyShadowDistance(profile.shadowDistanceIndex);
    ApplyShadowResolution(profile.shadowResolutionIndex);
    ApplyTextureResolution(profile.textureResolutionIndex);
    for (int i = 0; i < SettingsProfile::MAX_RENDERER_FEATURES; ++i) {
        ApplyRendererFeature(i, profile.rendererFeatures[i]);
    }
    ApplyMasterVolume(profile.masterVolume);
    Store(&SettingsProfile::ambientVolume, profile.ambientVolume);
    Store(&SettingsProfile::footstepsVolumeMultiplier, profile.footstepsVolumeMultiplier);
    Store(&SettingsProfile::useProductFillOutlineHelper, profile.useProductFillOutlineHelper);
    for (int i = 0; i < SettingsProfile::MAX_AUDIO_MIXERS; ++i) ApplyAudioMixerVolume(i, profile.audioMixerVolume[i]);
    Store(&SettingsProfile::customFloat, profile.customFloat);
    Store(&SettingsProfile::customBoolean, profile.customBoolean);
    Store(&SettingsProfile::customInteger, profile.customInteger);
    Store(&SettingsProfile::mouseSensivity, profile.mouseSensivity);
    ApplyDisplayBuffer();
    // Cleared before Changed, so that buttons refreshed there find nothing pending.
    isDirty = false;
    Changed();
}

// Only the view goes back. Pending choices never reached the engine or the save, so neither needs
// a change.
void TunewellRunner::UndoSettings() {
    viewSettings = appliedSettings;
    isDirty = false;
    UpdateUI();
}

// --- single settings ------------------------------------------------------------------------------------------

void TunewellRunner::SetFps(int index) {
    // A false result means that the setting is switched off, and then nothing is saved or
    // announced.
    if (ApplyFps(index)) Changed();
}
void TunewellRunner::SetResolution(int index) { SetOnScreen(&TunewellRunner::ApplyResolution, index); }
void TunewellRunner::SetRefreshRate(int index) { SetOnScreen(&TunewellRunner::ApplyRefreshRate, index); }
void TunewellRunner::SetFullscreen(bool value) { SetOnScreen(&TunewellRunner::ApplyFullscreen, value); }
void TunewellRunner::SetVsync(bool value) {
    if (ApplyVsync(value)) Changed();
}
void TunewellRunner::SetAntiAliasing(AntiAliasing value) {
    if (ApplyAntiAliasing(static_cast<int>(value))) Changed();
}
void TunewellRunner::SetShadowMode(ShadowMode value) {
    if (ApplyShadowMode(static_cast<int>(value))) Changed();
}
void TunewellRunner::SetShadowDistance(ShadowDistance value) {
    if (ApplyShadowDistance(static_cast<int>(value))) Changed();
}
void TunewellRunner::SetShadowResolution(ShadowResolution value) {
    if (ApplyShadowResolution(static_cast<int>(value))) Changed();
}
void TunewellRunner::SetTextureResolution(TextureResolution value) {
    if (ApplyTextureResolution(static_cast<int>(value))) Changed();
}
void TunewellRunner::SetRendererFeature(int index, bool value) {
    if (ApplyRendererFeature(index, value)) Changed();
}
void TunewellRunner::SetProductOutlineScreen(bool value) {
    // No switch guards this setting, so Changed follows without a condition.
    Store(&SettingsProfile::useProductFillOutlineHelper, value);
    Changed();
}
void TunewellRunner::SetCustomBoolean(int id, bool value) {
    if (StoreAt(&SettingsProfile::customBoolean, id, value)) Changed();
}
void TunewellRunner::SetCustomInteger(int id, int value) {
    if (StoreAt(&SettingsProfile::customInteger, id, value)) Changed();
}

void TunewellRunner::SetBrightness(float value) {
    if (ApplyBrightness(value)) ChangedQuietly();
}
void TunewellRunner::SetMasterVolume(float value) {
    if (ApplyMasterVolume(value)) ChangedQuietly();
}
void TunewellRunner::SetAudioMixerVolume(int id, float value) {
    if (ApplyAudioMixerVolume(id, value)) ChangedQuietly();
}
void TunewellRunner::SetCustomFloat(int id, float value) {
    if (StoreAt(&SettingsProfile::customFloat, id, value)) ChangedQuietly();
}
void TunewellRunner::SetAmbientVolume(float value) {
    Store(&SettingsProfile::ambientVolume, value);
    ChangedQuietly();
}
void TunewellRunner::SetFootstepsVolume(float value) {
    Store(&SettingsProfile::footstepsVolumeMultiplier, value);
    ChangedQuietly();
}
void TunewellRunner::SetMouseSensivity(float value) {
    Store(&SettingsProfile::mouseSensivity, value);
    ChangedQuietly();
}

// --- the screen -----------------------------------------------------------------------------------------------

template <class T>
void TunewellRunner::SetOnScreen(bool (TunewellRunner::*rule)(T), T value) {
    // The buffer starts from the present display, so the rule alters just its own part. If the
    // rule refuses, the display hasn't been touched.
    ClearDisplayBuffer();
    if (!(this->*rule)(value)) return;
    ApplyDisplayBuffer();
    Changed();
}

// Takes the present mode as a base and puts the chosen size over it. With an index such as 9999,
// which names no size, the present one remains.
void TunewellRunner::ClearDisplayBuffer() {
    displayBuffer = {Display::Current(), Display::Mode()};
    // A full screen keeps its own size, whatever the player chose.
    BufferSize(appliedSettings.resolutionIndex);
}

// Catches a switch made outside the settings. A maximised window counts as windowed. True means
// that the profile has changed and the caller must report it.
bool TunewellRunner::FixExternalChanges() {
    const bool isFull =
        Display::Mode() != Engine::WindowMode::Windowed && Display::Mode() != Engine::WindowMode::Maximised;
    if (isFull == appliedSettings.fullscreen || !ApplyFullscreen(isFull)) return false;
    ClearDisplayBuffer();  // the window keeps the mode that the desktop gave it
    ApplyDisplayBuffer();
    return true;
}

// Runs without end and looks about once a second; it saves only when the window mode had changed.
Engine::Sequence TunewellRunner::FollowTheWindow() {
    while (true) {
        if (FixExternalChanges()) Changed();
        co_await Engine::Seconds(1);
    }
}

void TunewellRunner::BufferSize(int resolutionIndex) {
    if (const auto* size = screens.Find(resolutionIndex)) {
        displayBuffer.size.width = size->width;
        displayBuffer.size.height = size->height;
    }
}

void TunewellRunner::ApplyDisplayBuffer() {
    Display::Set(displayBuffer.size, displayBuffer.fullScreenMode);
    // On a full screen the shop is drawn at the chosen size and stretched; texts stay sharp.
    const bool stretches =
        displayBuffer.fullScreenMode == Engine::WindowMode::Fullscreen && screens.Find(appliedSettings.resolutionIndex);
    // Kept at 1 or more because it is a divisor below.
    const auto height = static_cast<float>(std::max(1, Display::Current().height));
    // A chosen height of 1080 on a display of 2160 gives 0.5, and a choice above the display's
    // height stays at 1.
    Renderer::Quality().resolutionScale =
        stretches ? std::min(1.0f, static_cast<float>(displayBuffer.size.height) / height) : 1;
}

// Fills the buffer only; the caller sends it to the display. The sizes are read again, and the
// options are rebuilt so that their indices match the new list.
bool TunewellRunner::ApplyFullscreen(bool value) {
    if (!enableFullscreen) return false;
    Store(&SettingsProfile::fullscreen, value);
    displayBuffer.fullScreenMode = appliedSettings.GetFullScreenMode();
    screens.ComputeResolutions(Display::Modes(), Display::Current().rate);
    options.UpdateResolutionOptions(screens);
    return true;
}

// The index isn't capped, so Highest (9999) is stored as it is and the buffer keeps its size.
bool TunewellRunner::ApplyResolution(int value) {
    if (!enableResolution) return false;
    Store(&SettingsProfile::resolutionIndex, value);
    BufferSize(value);
    return true;
}

bool TunewellRunner::ApplyRefreshRate(int value) {
    if (!enableRefreshRate) return false;
    Store(&SettingsProfile::refreshRateIndex, value);
    // The rates belong to the applied resolution. If that names no listed size, the fallback is
    // the display's rate at the last reading of the sizes.
    displayBuffer.size.rate = screens.GetRefreshRateFromIndex(appliedSettings.resolutionIndex, value);
    return true;
}

bool TunewellRunner::ApplyFps(int value) {
    if (!enableFps) return false;
    Store(&SettingsProfile::fpsIndex, value);
    LimitFrameRate();
    return true;
}

bool TunewellRunner::ApplyVsync(bool value) {
    if (!enableVsync) return false;
    Store(&SettingsProfile::vsync, value);
    Display::SetVerticalSync(value ? 1 : 0);
    // The frame limit depends on vsync too, so it is worked out anew.
    LimitFrameRate();
    return true;
}

/// With vertical sync the screen sets the pace.
void TunewellRunner::LimitFrameRate() const {
    if (!enableFps) return;
    // With three options, 9999 becomes 2, the last one. An empty list gives -1, which is caught
    // below before fpsOptions is read.
    const int index = std::min(appliedSettings.fpsIndex, static_cast<int>(fpsOptions.size()) - 1);
    Display::SetFrameRate(appliedSettings.vsync || index < 0 ? -1 : fpsOptions[index]);
}

// --- the picture ----------------------------------------------------------------------------------------------

bool TunewellRunner::ApplyBrightness(float value) {
    if (!enableBrightness) return false;
    Store(&SettingsProfile::brightness, value);
    // Brightness 0 gives -2, 0.5 gives 0 and 1 gives 2. Only the exposure is clamped; Store
    // receives the value as passed.
    Renderer::Quality().exposure = std::clamp(value, 0.0f, 1.0f) * 4 - 2;
    return true;
}

// Highest (9999) becomes 3 before it is stored, hence 8 samples. A negative index is stored
// unchanged but drawn with 1 sample.
bool TunewellRunner::ApplyAntiAliasing(int value) {
    if (!enableAntiAliasing) return false;
    const int index = std::min(value, static_cast<int>(AntiAliasing::MSAA_8x));
    Store(&SettingsProfile::antiAliasingIndex, index);
    Renderer::Quality().samples = SamplesOf(index);
    return true;
}

// A negative index leaves the renderer's shadows as they were. Distance and resolution are applied
// again from the view, and their results don't affect the one returned here.
bool TunewellRunner::ApplyShadowMode(int value) {
    if (!enableShadow) return false;
    const int index = std::min(value, static_cast<int>(ShadowMode::SoftShadows));
    Store(&SettingsProfile::shadowModeIndex, index);
    if (index >= 0) Renderer::Quality().shadows = index;
    // These had no effect while there were no shadows.
    ApplyShadowDistance(viewSettings.shadowDistanceIndex);
    ApplyShadowResolution(viewSettings.shadowResolutionIndex);
    return true;
}

// The choice is stored even while there are no shadows, so that it isn't lost until they return.
// Index 9999 becomes 3, which means 150 metres with 2 cascades.
bool TunewellRunner::ApplyShadowDistance(int value) {
    struct Reach {
        float metres;
        int cascades;
    };
    // One entry for each ShadowDistance, in the same order; a new value there needs an entry here.
    constexpr Reach Reaches[] = {{50, 1}, {75, 2}, {75, 2}, {150, 2}};
    if (!enableShadowDistance) return false;
    const int index = std::min(value, static_cast<int>(ShadowDistance::Ultra));
    Store(&SettingsProfile::shadowDistanceIndex, index);
    // Must stay ahead of the table lookup, as a negative index isn't raised to 0.
    if (appliedSettings.shadowModeIndex == 0 || index < 0) return true;
    Renderer::Quality().shadowDistance = Reaches[index].metres;
    Renderer::Quality().shadowCascades = Reaches[index].cascades;
    return true;
}

// Stored in any case like the distance, but sent only while shadows are on. Index 2 gives a map
// size of 2048.
bool TunewellRunner::ApplyShadowResolution(int value) {
    if (!enableShadowResolution) return false;
    const int index = std::min(value, static_cast<int>(ShadowResolution::Ultra));
    Store(&SettingsProfile::shadowResolutionIndex, index);
    if (appliedSettings.shadowModeIndex != 0 && index >= 0) Renderer::Quality().shadowMapSize = ShadowMapSizeOf(index);
    return true;
}

// A higher index means smaller textures here: 0 is full size, and 9999 ends at Eighth.
bool TunewellRunner::ApplyTextureResolution(int value) {
    if (!enableTextureResolution) return false;
    const int index = std::min(value, static_cast<int>(TextureResolution::Eighth));
    Store(&SettingsProfile::textureResolutionIndex, index);
    Renderer::Quality().textureLimit = std::max(index, 0);
    return true;
}

// The profile has 30 slots, but RendererFeatures names two, so indices from 2 up are turned away.
// StoreAt has to accept the index before the table is read, because a negative one passes the
// first check.
bool TunewellRunner::ApplyRendererFeature(int index, bool value) {
    if (!enableRenderFeature || index >= std::ssize(RendererFeatures)) return false;
    if (!StoreAt(&SettingsProfile::rendererFeatures, index, value)) return false;
    Renderer::Quality().*RendererFeatures[index] = value;
    return true;
}

bool TunewellRunner::IsLow() const { return !qualitySettings.empty() && IsDrawnAs(qualitySettings[0]); }

// Compares with preset 1 and, unlike IsLow, also checks the shadow map size, which is 1024 for
// index 1.
bool TunewellRunner::IsMedium() const {
    if (qualitySettings.size() < 2) return false;
    const auto& preset = qualitySettings[1];
    return IsDrawnAs(preset) && Renderer::Quality().shadowMapSize == ShadowMapSizeOf(preset.shadowResolutionIndex);
}

// --- the sound ------------------------------------------------------------------------------------------------

bool TunewellRunner::ApplyMasterVolume(float value) {
    if (!enableMasterVolume) return false;
    Store(&SettingsProfile::masterVolume, value);
    Engine::Audio::SetVolume(value);
    return true;
}

bool TunewellRunner::ApplyAudioMixerVolume(int id, float value) {
    // SetSettings tries all 10 ids, so those without a config end here.
    if (!enableAudioMixerVolume || id >= std::ssize(audioMixerConfigs)) return false;
    if (!StoreAt(&SettingsProfile::audioMixerVolume, id, value)) return false;
    constexpr float Hardly = 0.0001f;  // silence is -80 dB
    const auto& group = audioMixerConfigs[id];
    // Turns a linear volume into decibels: 1 gives about 0, 0.5 about -6 and 0 gives -80. The
    // small addend keeps log10 away from 0. For a group without a name the value is just stored.
    if (!group.empty()) Engine::Audio::SetGroupLevel(group, 20 * std::log10(std::max(value, 0.0f) + Hardly));
    return true;
}

}  // namespace Tunewell
