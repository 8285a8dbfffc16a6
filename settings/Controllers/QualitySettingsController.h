#pragma once

#include "settings/SettingsComponentDropdown.h"

namespace Tunewell {

/// Sets the quality of the picture as a whole. The player's own combination of settings is shown as one more choice.
class QualitySettingsController : public SettingsComponentDropdown {
public:
    QualitySettingsController() { autoApply = true; }

    int& SettingsValue() override { return index; }
    void Setup() override;
    void UpdateComponent(const SettingsProfile& settings) override;
    void OnValueChanged(int position) override;
    void AutoApply() override {}  // already applied by then

private:
    int PresetCount() const;
    void ApplyPreset(const SettingsProfile& preset);

    int index = 0;
};

}  // namespace Tunewell
