/*
 * Links the dropdown to the choice kept by LanguageLoad. Each update reads the index from there,
 * and AutoApply writes it back, so the settings profile isn't involved.
 */
#include "settings/Controllers/LanguageController.h"

#include "settings/TunewellRunner.h"
#include "store/UI/MainMenu/LanguageLoad.h"

namespace Tunewell {

using Velmora::UI::LanguageLoad;

void LanguageController::Setup() { CreateOptions(tunewell->options.GetDropdownLanguageOptions()); }

void LanguageController::UpdateComponent(const SettingsProfile& settings) {
    index = LanguageLoad::Chosen();
    SettingsComponentDropdown::UpdateComponent(settings);
}

void LanguageController::AutoApply() { LanguageLoad::Choose(index); }

}  // namespace Tunewell
