#include "store/UI/Settings/InputInfoText.h"

#include "engine/ui/Label.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/Input/ShownNameOf.h"
#include "store/UI/Settings/KeybindEvents.h"

namespace Velmora::Inputs {

void InputInfoText::OnEnable() {
    WhileEnabled(UI::KeybindEvents::OnKeybindChanged, this, &InputInfoText::Refresh);
    Refresh();
}

void InputInfoText::Refresh() {
    if (!textmesh || !InputManager::Instance) return;
    textmesh->SetText(std::string(ShownNameOf(InputManager::Instance->GetInputKeycodeByType(inputType))));
}

}  // namespace Velmora::Inputs
