#include "settings/FollowsAmbientVolume.h"

#include "engine/scene/SceneObject.h"
#include "framework/World/AmbienceController.h"
#include "settings/IAppliedSettings.h"

namespace Tunewell {

void FollowsAmbientVolume::OnEnable() {
    WhileEnabled(IAppliedSettings::onApplySettings, this, &FollowsAmbientVolume::Follow);
    Follow();
}

void FollowsAmbientVolume::Follow() {
    const auto& settings = IAppliedSettings::Current;
    if (settings) Owner().Get<Trekmont::WorldManagement::AmbienceController>()->UpdateVolume(settings->AmbientVolume());
}

}  // namespace Tunewell
