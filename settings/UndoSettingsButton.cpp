/*
 * Lets itself be pressed only while tunewell has unapplied changes; a click calls its
 * UndoSettings.
 */
#include "settings/UndoSettingsButton.h"

#include "engine/ui/Widgets.h"
#include "settings/TunewellRunner.h"

namespace Tunewell {

void UndoSettingsButton::UpdateButton() { button->SetInteractable(tunewell->IsDirty()); }
void UndoSettingsButton::OnClick() { tunewell->UndoSettings(); }

}  // namespace Tunewell
