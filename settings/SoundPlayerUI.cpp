/*
 * Hooks click and hover sounds to the button on the same object. Without a button just the
 * enabling sound remains.
 */
#include "settings/SoundPlayerUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Tunewell {

void SoundPlayerUI::OnWake() {
    auto* button = Owner().Get<Engine::Button>();
    if (!button) return;
    button->OnClick.Add(this, &SoundPlayerUI::ButtonClick);
    button->OnEntered.Add(this, [this, button] {
        // Checked at each entry, so a disabled button makes no hover sound.
        if (button->IsInteractable()) hoverSound.Play2D();
    });
}

}  // namespace Tunewell
