/*
 * Connects a control to the runner and reports the player's edits. An edit either takes effect at
 * once or is marked as pending in the runner, which then refreshes its controls.
 */
#include "settings/SettingsComponent.h"

#include "settings/TunewellRunner.h"

namespace Tunewell {

void SettingsComponent::OnWake() {
    if (tunewell) return;  // the runner woke later, and found it
    if (auto* runner = TunewellRunner::Instance()) runner->RegisterComponent(*this);
}

void SettingsComponent::Initialize(TunewellRunner& runner) { tunewell = runner; }

void SettingsComponent::TakeOver() {
    if (autoApply) AutoApply();
    else tunewell->RegisterSettingsChange();
}

}  // namespace Tunewell
