/*
 * Shows the key bound to `inputType`, as a picture if PictureOf has one and otherwise as text.
 */
#include "store/UI/Settings/InputInfoText.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/Input/ShownNameOf.h"
#include "store/UI/Settings/KeybindEvents.h"

namespace Velmora::Inputs {

void InputInfoText::OnEnable() {
    WhileEnabled(UI::KeybindEvents::OnKeybindChanged, this, &InputInfoText::Refresh);
    // A binding may have changed while this was disabled and not listening.
    Refresh();
}

void InputInfoText::Refresh() {
    if (!textmesh || !InputManager::Instance) return;
    const auto key = InputManager::Instance->GetInputKeycodeByType(inputType);
    textmesh->SetText(key == Engine::KeyCode::None ? "–" : ShownNameOf(key));  // so that the button isn't empty
    if (!mouse) return;
    mouse->icon = PictureOf(key);
    // An empty icon means that there is no picture for the key, so exactly one of the two objects
    // is active.
    mouse->Owner().SetActive(!mouse->icon.empty());
    textmesh->Owner().SetActive(mouse->icon.empty());
}

}  // namespace Velmora::Inputs
