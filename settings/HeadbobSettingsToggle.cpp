/*
 * Keeps the headbob choice in the preferences and announces each change.
 */
#include "settings/HeadbobSettingsToggle.h"

#include "engine/scene/SceneObject.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/Widgets.h"

namespace Tunewell {
namespace {

using Engine::Preferences;

constexpr const char* Preference = "HeadbobToggle";
// The stored number runs against the toggle: on is kept as 0, off as 1. Reordering would flip
// saved choices.
enum Kept { Sways, Still };

void Keep(Kept value) {
    Preferences::SetInt(Preference, value);
    Preferences::Save();
}

}  // namespace

bool HeadbobSettingsToggle::IsOn() { return Preferences::GetInt(Preference, Sways) != Still; }

void HeadbobSettingsToggle::OnWake() {
    if (!Preferences::Has(Preference)) Keep(Sways);
    auto& toggle = *Owner().Get<Engine::Toggle>();
    // Set before subscribing, so showing the stored choice isn't taken for a change.
    toggle.SetQuietly(IsOn());
    toggle.OnChanged.Add(this, &HeadbobSettingsToggle::UpdateHeadBob);
}

void HeadbobSettingsToggle::UpdateHeadBob(bool isOn) {
    Keep(isOn ? Sways : Still);
    headBobSettingsToggleOnChanged(isOn);
}

}  // namespace Tunewell
