/*
 * Offers the refresh rates for the current screen size and window mode. Both can change, so every
 * update builds the list anew, and the dropdown is active only with vsync.
 */
#include "settings/Controllers/RefreshRateController.h"

#include "settings/TunewellRunner.h"

namespace Tunewell {

int& RefreshRateController::SettingsValue() { return tunewell->GetNotAppliedSettings().refreshRateIndex; }

void RefreshRateController::UpdateComponent(const SettingsProfile& settings) {
    CreateOptions(
        tunewell->options.GetDropdownRefreshRateOptions(settings.resolutionIndex, settings.GetFullScreenMode()));
    SetDropdownActive(settings.vsync);
    SettingsComponentDropdown::UpdateComponent(settings);
}

void RefreshRateController::AutoApply() { tunewell->SetRefreshRate(SettingsValue()); }

}  // namespace Tunewell
