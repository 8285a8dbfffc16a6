/*
 * Turns the player's modes into focus holds: entering one stores a hold in `entered`, pausing
 * stores one in `paused`, and assigning an empty hold gives it up. The mode in force before is
 * remembered, so that going back can take it again. The first manager to wake becomes the shared
 * instance, which HandsAreFree and the keyed interactables ask.
 */
#include "store/Game/Input/InputManager.h"

#include <algorithm>

#include "store/Utility/EventManager.h"

namespace Velmora::Inputs {

void InputManager::OnWake() {
    Focus::OnWake();
    if (!Instance) Instance = this;
    inputDataHolder.LoadKeyboinds();
    OnViewChanged.Add(this, [](const Trekmont::ViewParts& parts, bool isHidden) {
        const auto tell = isHidden ? EventManager::CloseGameUI : EventManager::ActiveGameUI;
        tell(parts.hud, parts.topBar, parts.crosshair);
    });
}

void InputManager::StopInput(PlayerActionType playerActionType) {
    // Must be read before the next line takes the new hold, or the mode to go back to would be the
    // new one.
    oldPlayerActionType = CurrentPlayerActionType();
    entered = Take(playerActionType);
    paused = {};
}

void InputManager::ResetInputs() {
    paused = {};
    entered = {};
}

void InputManager::BackOldInput() {
    if (paused) {
        paused = {};
        return;
    }
    entered = {};
    // It also counts as the mode before, so that going back twice stays there.
    if (CurrentPlayerActionType() != oldPlayerActionType) entered = Take(oldPlayerActionType);
}

void InputManager::StopInputPauseMenu() {
    oldPlayerActionType = CurrentPlayerActionType();
    paused = Pause();
}

void InputManager::SetHudShown(bool value) { withoutHud = value ? Hold() : Hide({.hud = true}); }

bool InputManager::HandsAreFree() {
    return Instance && Instance->CurrentPlayerActionType() == PlayerActionType::Normal;
}

Engine::KeyCode InputManager::GetInputKeycodeByType(InputKeyType inputKeyType) const {
    const auto& inputs = inputDataHolder.inputs;
    const auto found = std::ranges::find(inputs, inputKeyType, &InputData::inputKeyType);
    return found == inputs.end() ? Engine::KeyCode::None : found->selectedKeycode;
}

}  // namespace Velmora::Inputs
