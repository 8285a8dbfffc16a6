/*
 * Shows the key of an action on a label and updates it whenever a binding changes.
 */
#include "store/Game/Input/InputInfoText.h"

#include "engine/ui/Label.h"
#include "store/Game/Input/InputManager.h"
#include "store/UI/Settings/KeybindEvents.h"

namespace Velmora::Inputs {

using Engine::KeyCode;

void InputInfoText::OnEnable() {
    WhileEnabled(UI::KeybindEvents::OnKeybindChanged, this, &InputInfoText::Refresh);
    // Needed on every enabling, as changes made while it was disabled went unnoticed.
    Refresh();
}

void InputInfoText::Refresh() {
    if (textmesh) textmesh->SetText(ShownNameOf(InputManager::Instance->GetInputKeycodeByType(inputType)));
}

std::string_view InputInfoText::ShownNameOf(KeyCode key) {
    // The short forms are for display only; InputData saves the names from Engine::NameOf.
    switch (key) {
        case KeyCode::None: return "";
        case KeyCode::Mouse0: return "LMB";
        case KeyCode::Mouse1: return "RMB";
        case KeyCode::LeftShift: return "Shift";
        default: return Engine::NameOf(key);
    }
}

}  // namespace Velmora::Inputs
