#include "settings/ApplySettingsButton.h"

#include "engine/ui/Widgets.h"
#include "settings/TunewellRunner.h"

namespace Tunewell {

void ApplySettingsButton::UpdateButton() { button->SetInteractable(tunewell->IsDirty()); }
void ApplySettingsButton::OnClick() { tunewell->ApplySettings(); }

}  // namespace Tunewell
