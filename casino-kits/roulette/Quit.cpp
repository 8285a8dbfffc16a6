/*
 * Shows and hides a menu by a button and its key, and tells listeners the new state after each
 * change.
 */
#include "casino-kits/roulette/Quit.h"

#include "engine/app/Application.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Casino {

void Quit::OnWake() {
    button->key = scapeInput;
    button->OnClick.Add(this, &Quit::Toggle);
    toggledObj->SetActive(false);
}

bool Quit::IsShown() const { return toggledObj->ActiveSelf(); }

void Quit::Toggle() {
    toggledObj->SetActive(!IsShown());
    OnToggled(IsShown());
}

void Quit::QuitGame() const { Engine::Application::Close(true); }

void Quit::OnDisable() {
    // Goes through Toggle so that listeners learn that the menu has closed.
    if (IsShown()) Toggle();
}

}  // namespace Casino
