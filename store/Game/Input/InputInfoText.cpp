#include "store/Game/Input/InputInfoText.h"

#include "engine/ui/Label.h"
#include "store/Game/Input/InputManager.h"
#include "store/UI/Settings/KeybindEvents.h"

namespace Velmora::Inputs {

using Engine::KeyCode;

void InputInfoText::OnEnable() {
    WhileEnabled(UI::KeybindEvents::OnKeybindChanged, this, &InputInfoText::Refresh);
    Refresh();
}

void InputInfoText::Refresh() {
    if (!textmesh) return;
    const auto key = InputManager::Instance->GetInputKeycodeByType(inputType);
    textmesh->SetText(key == KeyCode::Mouse0   ? "LMB"
                      : key == KeyCode::Mouse1 ? "RMB"
                                               : Engine::NameOf(key));
}

}  // namespace Velmora::Inputs
