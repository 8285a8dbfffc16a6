/*
 * Declares the settings button that applies the pending changes.
 */
#pragma once

#include "settings/SettingsButton.h"

namespace Tunewell {

class ApplySettingsButton : public SettingsButton {
public:
    void UpdateButton() override;
    void OnClick() override;
};

}  // namespace Tunewell
