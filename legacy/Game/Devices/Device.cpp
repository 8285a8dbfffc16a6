/*
 * Lets an object in the world open its own full-screen view. Open and Close both pass through
 * SetShown, which switches interaction and collider off while the view is on, and back on
 * afterwards.
 */
#include "legacy/Game/Devices/Device.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Hollwick {

void Device::OnStart() {
    Interactable::OnStart();
    if (closeButton) closeButton->OnClick.Add(this, &Device::Close);
}

void Device::OnInteract(Trekmont::ICharacter& character) {
    if (IsOpen() || !InteractionEnabled()) return;
    Interactable::OnInteract(character);
    Open();
}

void Device::SetShown(bool value) {
    SetInteractionEnabled(!value);
    if (auto* reach = Owner().Get<Engine::Collider>()) reach->SetEnabled(!value);  // or it would cover what is behind
    if (value && outlinableZumo) outlinableZumo->DisableOutline();
    if (view) view->SetActive(value);
    FullScreen::SetShown(value);
}

void Device::OnDisable() {
    // Close switches interaction on again, so it comes before the base class's own disabling.
    Close();
    Interactable::OnDisable();
}

}  // namespace Hollwick
