/*
 * Connects a button to the settings runner. Whichever wakes later makes the connection: the runner
 * searches for buttons, and a button looks for the runner.
 */
#include "settings/SettingsButton.h"

#include "engine/ui/Widgets.h"
#include "settings/TunewellRunner.h"

namespace Tunewell {

void SettingsButton::Initialize(TunewellRunner& runner) {
    tunewell = runner;
    button = Owner().Get<Engine::Button>();
    button->OnClick.Add(this, &SettingsButton::OnClick);
}

void SettingsButton::OnWake() {
    // Already registered by the runner; a second time would add the click handler twice.
    if (tunewell) return;
    if (auto* runner = TunewellRunner::Instance()) runner->RegisterButton(*this);
}

}  // namespace Tunewell
