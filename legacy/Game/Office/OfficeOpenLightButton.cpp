/*
 * Switches all children of lightsParent together from one flag. It starts as false, so waking
 * turns them off.
 */
#include "legacy/Game/Office/OfficeOpenLightButton.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {

void OfficeOpenLightButton::OnWake() {
    SetInteractionText({"General1", "OpenLight"});
    ActiveLights();
}

void OfficeOpenLightButton::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    // Flipped before ActiveLights, which only applies the flag to the lights.
    isActive = !isActive;
    clickSound->Play();
    ActiveLights();
    Velmora::GAZumo::SendEvent("OfficeLight");
}

void OfficeOpenLightButton::ActiveLights() {
    for (std::size_t i = 0; i < lightsParent->ChildCount(); ++i) lightsParent->Child(i).SetActive(isActive);
}

}  // namespace Hollwick
