#include "store/Game/Input/InputManager.h"

#include <algorithm>

#include "framework/Interaction/IInteractionHandler.h"
#include "framework/_Core/Player.h"

namespace Velmora::Inputs {

void InputManager::OnWake() {
    if (!Instance) Current = Instance = this;
    inputDataHolder.LoadKeyboinds();
}

void InputManager::StopInput(PlayerActionType playerActionType) {
    oldPlayerActionType = currentPlayerActionType;
    ResetInputs();
    currentPlayerActionType = playerActionType;
    gamePaused = playerActionType == PlayerActionType::Pause;
    Announce(playerActionType);
}

void InputManager::ResetInputs() {
    gamePaused = false;
    currentPlayerActionType = PlayerActionType::Normal;
    Announce(PlayerActionType::Normal);
}

void InputManager::BackOldInput() {
    // Remembered as the mode before, too: going back twice stays there.
    currentPlayerActionType = oldPlayerActionType;
    StopInput(oldPlayerActionType);
}

void InputManager::StopInputPauseMenu() {
    oldPlayerActionType = currentPlayerActionType;
    gamePaused = true;
    OnPlayerInputBlockChanged(PlayerActionType::Pause);
}

void InputManager::ResetInputPauseMenu() { BackOldInput(); }

void InputManager::Announce(PlayerActionType type) {
    const auto* player = Trekmont::Player::LocalPlayer();
    if (player && player->interactionHandler) player->interactionHandler->StopInteractHandlerNew(type);
    OnPlayerInputBlockChanged(type);
}

Engine::KeyCode InputManager::GetInputKeycodeByType(InputKeyType inputKeyType) const {
    const auto& inputs = inputDataHolder.inputs;
    const auto found = std::ranges::find(inputs, inputKeyType, &InputData::inputKeyType);
    return found == inputs.end() ? Engine::KeyCode::None : found->selectedKeycode;
}

}  // namespace Velmora::Inputs
