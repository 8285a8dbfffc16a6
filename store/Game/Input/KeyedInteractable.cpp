/*
 * Copies the player's current bindings for the second and third button on enabling, and again
 * whenever a binding changes while enabled.
 */
#include "store/Game/Input/KeyedInteractable.h"

#include "store/Game/Input/InputManager.h"
#include "store/UI/Settings/KeybindEvents.h"

namespace Velmora::Inputs {

void KeyedInteractable::OnEnable() {
    WhileEnabled(UI::KeybindEvents::OnKeybindChanged, this, &KeyedInteractable::UpdateKeys);
    UpdateKeys();
}

void KeyedInteractable::UpdateKeys() {
    const auto* keys = InputManager::Instance.Get();
    // Without a manager the keys stay as they were.
    if (!keys) return;
    interactKeySecond = keys->GetInputKeycodeByType(secondKey);
    interactKeyThirdButton = keys->GetInputKeycodeByType(thirdKey);
}

}  // namespace Velmora::Inputs
