/*
 * Switches the touch controls to match what the player's input is blocked for. It listens while
 * enabled, and each change of the action type sets all the controls anew.
 */
#include "mobile/PlayerMobileUI.h"

#include "engine/scene/SceneObject.h"
#include "store/Game/Input/InputManager.h"

namespace Velmora::Mobile {

using Inputs::PlayerActionType;

void PlayerMobileUI::OnEnable() {
    WhileEnabled(Inputs::InputManager::Instance->OnPlayerInputBlockChanged, this,
                 &PlayerMobileUI::OnPlayerInputBlockChanged);
}

void PlayerMobileUI::OnPlayerInputBlockChanged(PlayerActionType type) {
    const bool free = type == PlayerActionType::Normal;
    const bool seated = type == PlayerActionType::ManageCashRegister;
    // Pause passes with both flags false, which hides everything. Other types leave the controls
    // as they were.
    if (!free && !seated && type != PlayerActionType::Pause) return;
    joystick->SetActive(free);
    lookPad->SetActive(free || seated);
    if (pausebutton) pausebutton->SetActive(free || seated);
}

}  // namespace Velmora::Mobile
