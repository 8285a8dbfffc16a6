#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Tunewell {

/// Lets the player switch off the swaying of the view, with the toggle on its object.
class HeadbobSettingsToggle : public Engine::Component {
public:
    /// Whether the view sways from now on.
    inline static Engine::StaticEvent<bool> headBobSettingsToggleOnChanged;

    static bool IsOn();

    void OnWake() override;

private:
    static void UpdateHeadBob(bool isOn);
};

}  // namespace Tunewell
