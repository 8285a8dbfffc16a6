/*
 * Links a toggle to a boolean field of the profile, with no conversion either way. A refresh
 * copies the field to the toggle; a choice is written to the field before TakeOver applies or
 * reports it.
 */
#include "settings/SettingsComponentToggle.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Tunewell {

void SettingsComponentToggle::Initialize(TunewellRunner& runner) {
    SettingsComponent::Initialize(runner);
    toggle = Owner().Get<Engine::Toggle>();
    toggle->OnChanged.Add(this, &SettingsComponentToggle::OnValueChanged);
}

void SettingsComponentToggle::UpdateComponent(const SettingsProfile&) { toggle->SetQuietly(SettingsValue()); }

void SettingsComponentToggle::OnValueChanged(bool value) {
    SettingsValue() = value;
    TakeOver();
}

void SettingsComponentToggle::SetToggleActive(bool value) { toggle->SetInteractable(value); }

}  // namespace Tunewell
