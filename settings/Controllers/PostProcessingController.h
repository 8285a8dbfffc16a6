#pragma once

#include "settings/SettingsComponentToggle.h"

namespace Tunewell {

/// For screens made for a picture with effects laid over it. This one has none, so the toggle rests.
class PostProcessingController : public SettingsComponentToggle {
public:
    bool& SettingsValue() override { return none; }
    void UpdateComponent(const SettingsProfile& settings) override {
        SetToggleActive(false);
        SettingsComponentToggle::UpdateComponent(settings);
    }
    void AutoApply() override {}

private:
    bool none = false;
};

}  // namespace Tunewell
