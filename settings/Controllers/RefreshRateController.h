#pragma once

#include "settings/SettingsComponentDropdown.h"

namespace Tunewell {

/// What it offers depends on the chosen screen size. It only matters with vertical sync.
class RefreshRateController : public SettingsComponentDropdown {
public:
    int& SettingsValue() override;
    void Setup() override { invertedIndex = true; }
    void UpdateComponent(const SettingsProfile& settings) override;
    void AutoApply() override;
};

}  // namespace Tunewell
