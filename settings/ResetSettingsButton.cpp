/*
 * Passes a click on to the runner that Initialize stored earlier.
 */
#include "settings/ResetSettingsButton.h"

#include "settings/TunewellRunner.h"

namespace Tunewell {

void ResetSettingsButton::OnClick() { tunewell->ResetSettings(); }

}  // namespace Tunewell
