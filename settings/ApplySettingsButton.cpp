/*
 * Lights up and enables the button only while the runner has unapplied changes, and hands a click
 * on to the runner.
 */
#include "settings/ApplySettingsButton.h"

#include "engine/ui/Widgets.h"
#include "settings/TunewellRunner.h"

namespace Tunewell {

void ApplySettingsButton::UpdateButton() {
    const bool useful = tunewell->IsDirty();
    button->SetInteractable(useful);
    button->style = useful ? Engine::ControlStyle::Primary : Engine::ControlStyle::Dark;  // it lights up
}
void ApplySettingsButton::OnClick() { tunewell->ApplySettings(); }

}  // namespace Tunewell
