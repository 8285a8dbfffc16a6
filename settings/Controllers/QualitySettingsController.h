#pragma once

#include "settings/SettingsComponentDropdown.h"

namespace Tunewell {

/// Sets how fine the picture is as a whole. A mixture of the player's own shows as one more choice.
class QualitySettingsController : public SettingsComponentDropdown {
public:
    QualitySettingsController() { autoApply = true; }

    int& SettingsValue() override { return index; }
    void Setup() override;
    void UpdateComponent(const SettingsProfile& settings) override;
    void OnValueChanged(int position) override;
    void AutoApply() override {}  // it is applied by then

private:
    int PresetCount() const;
    void ApplyPreset(const SettingsProfile& preset);

    int index = 0;
};

}  // namespace Tunewell
