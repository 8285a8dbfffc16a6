#pragma once

#include <array>
#include <optional>
#include <string>
#include <string_view>

#include "engine/app/Display.h"

namespace Tunewell {

// What the indices of a profile stand for, from the least to the most.
enum class AntiAliasing { Disabled, MSAA_2x, MSAA_4x, MSAA_8x };
enum class ShadowMode { NoShadows, HardShadows, SoftShadows };
enum class ShadowDistance { Low, Medium, High, Ultra };
enum class ShadowResolution { Low, Medium, High, Ultra };
enum class TextureResolution { Full, Half, Quarter, Eighth };

namespace Detail {
template <std::size_t Count, class T>
constexpr std::array<T, Count> Filled(T value) {
    std::array<T, Count> all{};
    all.fill(value);
    return all;
}
}  // namespace Detail

/// All that a player can choose about picture, sound and controls. A new field also needs a line in VisitFields and in
/// TunewellRunner::SetSettings, or the player's choice is lost at the next start.
struct SettingsProfile {
    static constexpr int MAX_RENDERER_FEATURES = 30;
    static constexpr int MAX_AUDIO_MIXERS = 10;
    static constexpr int MAX_CUSTOM_BOOLEAN = 10;
    static constexpr int MAX_CUSTOM_FLOAT = 10;
    static constexpr int MAX_CUSTOM_INTEGER = 10;
    /// The best there is, on whatever device.
    static constexpr int Highest = 9999;

    int fpsIndex = Highest;
    int resolutionIndex = Highest;
    int refreshRateIndex = 0;  // counted from the end of the list
    int antiAliasingIndex = Highest;
    int shadowModeIndex = Highest;
    int shadowDistanceIndex = Highest;
    int shadowResolutionIndex = Highest;
    int textureResolutionIndex = 0;
    float mouseSensivity = 0;
    float brightness = 0.5f;  // neutral
    bool fullscreen = true;
    bool vsync = false;
    bool useProductFillOutlineHelper = true;
    std::array<bool, MAX_RENDERER_FEATURES> rendererFeatures = Detail::Filled<MAX_RENDERER_FEATURES>(true);
    float masterVolume = 1;
    std::array<float, MAX_AUDIO_MIXERS> audioMixerVolume = Detail::Filled<MAX_AUDIO_MIXERS>(1.0f);
    float footstepsVolumeMultiplier = 1;
    float ambientVolume = 1;
    // Free for the game.
    std::array<bool, MAX_CUSTOM_BOOLEAN> customBoolean{};
    std::array<float, MAX_CUSTOM_FLOAT> customFloat{};
    std::array<int, MAX_CUSTOM_INTEGER> customInteger{};

    Engine::WindowMode GetFullScreenMode() const {
        return fullscreen ? Engine::WindowMode::Fullscreen : Engine::WindowMode::Windowed;
    }
    /// Whether both have the same picture quality; screen, frame rate and sound don't count.
    bool CompareGraphicQuality(const SettingsProfile& other) const;

    std::string ToJson() const;
    /// What is missing or damaged keeps its initial value. None when the text as a whole can't be read.
    static std::optional<SettingsProfile> FromJson(std::string_view text);

    bool operator==(const SettingsProfile&) const = default;
};

}  // namespace Tunewell
