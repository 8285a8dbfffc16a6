/*
 * Button that takes back settings changes still waiting to be applied.
 */
#pragma once

#include "settings/SettingsButton.h"

namespace Tunewell {

class UndoSettingsButton : public SettingsButton {
public:
    void UpdateButton() override;
    void OnClick() override;
};

}  // namespace Tunewell
