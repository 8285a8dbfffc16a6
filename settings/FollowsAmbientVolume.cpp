/*
 * Copies the applied ambient volume to the sound on this object, once on enabling and again after
 * each change of the settings.
 */
#include "settings/FollowsAmbientVolume.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "framework/World/AmbienceController.h"
#include "settings/IAppliedSettings.h"

namespace Tunewell {

void FollowsAmbientVolume::OnEnable() {
    WhileEnabled(IAppliedSettings::onApplySettings, this, &FollowsAmbientVolume::Follow);
    // Changes made while this was disabled weren't heard, so it catches up here.
    Follow();
}

void FollowsAmbientVolume::Follow() {
    const auto& settings = IAppliedSettings::Current;
    if (!settings) return;
    const float volume = settings->AmbientVolume();
    if (auto* ambience = Owner().Get<Trekmont::WorldManagement::AmbienceController>()) ambience->UpdateVolume(volume);
    else Owner().Get<Engine::AudioSource>()->volume = volume;
}

}  // namespace Tunewell
