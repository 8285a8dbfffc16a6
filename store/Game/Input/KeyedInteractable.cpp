#include "store/Game/Input/KeyedInteractable.h"

#include "store/Game/Input/InputManager.h"
#include "store/UI/Settings/KeybindEvents.h"

namespace Velmora::Inputs {

void KeyedInteractable::OnEnable() {
    WhileEnabled(UI::KeybindEvents::OnKeybindChanged, this, &KeyedInteractable::ReadKeys);
    ReadKeys();
}

void KeyedInteractable::ReadKeys() {
    const auto* keys = InputManager::Instance.Get();
    if (!keys) return;
    interactKeySecond = keys->GetInputKeycodeByType(secondKey);
    interactKeyThirdButton = keys->GetInputKeycodeByType(thirdKey);
}

}  // namespace Velmora::Inputs
