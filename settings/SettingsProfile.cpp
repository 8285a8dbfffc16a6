/*
 * Turns a profile into JSON and back, and compares picture quality. VisitFields is the one list of
 * names and fields that both directions use, so they can't drift apart. Reading starts from a
 * fresh profile and overwrites just the fields whose entries have a fitting type.
 */
#include "settings/SettingsProfile.h"

#include <nlohmann/json.hpp>
#include <tuple>

#include "engine/core/Math.h"
#include "engine/storage/JsonNesting.h"

namespace Tunewell {
namespace {

using Json = nlohmann::ordered_json;

void Read(const Json& from, bool& into) {
    if (from.is_boolean()) into = from.get<bool>();
}
void Read(const Json& from, int& into) {
    // Any JSON number is accepted, so 3.0 will do for an integer field.
    if (from.is_number()) into = Engine::ToInt(from.get<double>());
}
void Read(const Json& from, float& into) {
    if (from.is_number()) into = from.get<float>();
}
/// In a list of another length, nothing tells which entry was which.
template <class T, std::size_t Count>
void Read(const Json& from, std::array<T, Count>& into) {
    // The scalar overloads must stand above this template, or the call in the loop won't find
    // them. A single entry of the wrong type is skipped, and the rest are still read.
    if (!from.is_array() || from.size() != Count) return;
    for (std::size_t i = 0; i < Count; ++i) Read(from[i], into[i]);
}

/// The names are used in players' saved settings.
template <class Profile, class Visitor>
void VisitFields(Profile& profile, const Visitor& visit) {
    // Profile is const when writing and mutable when reading. A renamed key isn't found in earlier
    // saves, and its field then keeps the initial value.
    visit("fpsIndex", profile.fpsIndex);
    visit("resolutionIndex", profile.resolutionIndex);
    visit("refreshRateIndex", profile.refreshRateIndex);
    visit("antiAliasingIndex", profile.antiAliasingIndex);
    visit("shadowModeIndex", profile.shadowModeIndex);
    visit("shadowDistanceIndex", profile.shadowDistanceIndex);
    visit("shadowResolutionIndex", profile.shadowResolutionIndex);
    visit("textureResolutionIndex", profile.textureResolutionIndex);
    visit("mouseSensivity", profile.mouseSensivity);
    visit("brightness", profile.brightness);
    visit("fullscreen", profile.fullscreen);
    visit("vsync", profile.vsync);
    visit("useProductFillOutlineHelper", profile.useProductFillOutlineHelper);
    visit("rendererFeatures", profile.rendererFeatures);
    visit("masterVolume", profile.masterVolume);
    visit("audioMixerVolume", profile.audioMixerVolume);
    visit("footstepsVolumeMultiplier", profile.footstepsVolumeMultiplier);
    visit("ambientVolume", profile.ambientVolume);
    visit("customBoolean", profile.customBoolean);
    visit("customFloat", profile.customFloat);
    visit("customInteger", profile.customInteger);
}

}  // namespace

// Indices are compared as stored: 9999 and 3 count as different, even where both end up at the
// same level.
bool SettingsProfile::CompareGraphicQuality(const SettingsProfile& other) const {
    const auto graphics = [](const SettingsProfile& profile) {
        return std::tie(profile.antiAliasingIndex, profile.shadowModeIndex, profile.shadowDistanceIndex,
                        profile.shadowResolutionIndex, profile.textureResolutionIndex, profile.rendererFeatures);
    };
    return graphics(*this) == graphics(other);
}

std::string SettingsProfile::ToJson() const {
    Json json;
    VisitFields(*this, [&json](const char* name, const auto& field) { json[name] = field; });
    return json.dump();
}

std::optional<SettingsProfile> SettingsProfile::FromJson(std::string_view text) {
    if (Engine::JsonNesting::IsTooDeep(text)) return std::nullopt;
    // With exceptions turned off, broken text yields a discarded value, which the object check
    // below turns away together with lists and plain numbers.
    const auto json = Json::parse(text, nullptr, false);
    if (!json.is_object()) return std::nullopt;
    SettingsProfile profile;
    VisitFields(profile, [&json](const char* name, auto& field) {
        if (const auto found = json.find(name); found != json.end()) Read(*found, field);
    });
    return profile;
}

}  // namespace Tunewell
