/*
 * Passes the player's choices on to the character when enabled and after each change. They come
 * from two sources, the applied settings and the headbob preference, and either event refreshes
 * everything.
 */
#include "settings/FollowsFeelSettings.h"

#include "engine/scene/SceneObject.h"
#include "framework/Audio/FootstepsManager.h"
#include "framework/Camera/CameraMotionHandler.h"
#include "framework/Camera/PlayerLookHandler.h"
#include "settings/HeadbobSettingsToggle.h"
#include "settings/IAppliedSettings.h"

namespace Tunewell {

void FollowsFeelSettings::OnEnable() {
    WhileEnabled(IAppliedSettings::onApplySettings, this, &FollowsFeelSettings::Follow);
    WhileEnabled(HeadbobSettingsToggle::headBobSettingsToggleOnChanged, [this](bool) { Follow(); });
    Follow();
}

void FollowsFeelSettings::Follow() {
    // Comes before the check below, because the swaying is kept in the preferences and doesn't
    // need any applied settings.
    Owner().GetInChildren<Trekmont::CameraSystem::CameraMotionHandler>()->UpdateHeadbobStatus(
        HeadbobSettingsToggle::IsOn());
    const auto& settings = IAppliedSettings::Current;
    if (!settings) return;
    Owner().Get<Trekmont::PlayerLookHandler>()->UpdateSensitivity(settings->MouseSensivity());
    Owner().Get<Trekmont::FootstepsManager>()->footstepsVolumeMultiplier = settings->FootstepsVolumeMultiplier();
}

}  // namespace Tunewell
