/*
 * Adds only the click action; registration and wiring come from SettingsButton.
 */
#pragma once

#include "settings/SettingsButton.h"

namespace Tunewell {

class ResetSettingsButton : public SettingsButton {
public:
    void OnClick() override;
};

}  // namespace Tunewell
