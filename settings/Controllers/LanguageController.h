#pragma once

#include "settings/SettingsComponentDropdown.h"

namespace Tunewell {

/// The player's language, the same choice as in the main menu. It isn't part of the profile, so it takes effect at
/// once.
class LanguageController : public SettingsComponentDropdown {
public:
    LanguageController() { autoApply = true; }

    int& SettingsValue() override { return index; }
    void Setup() override;
    void UpdateComponent(const SettingsProfile& settings) override;
    void AutoApply() override;

private:
    int index = 0;
};

}  // namespace Tunewell
