/*
 * Hands the view to a full screen and takes it back: Begin locks the pause handler, stops input
 * and closes the game's UI, and End undoes this.
 */
#include "legacy/Game/UI/ScreenHold.h"

#include "framework/_Core/PlayerPauseHandler.h"
#include "store/Game/Input/InputManager.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::Inputs::InputManager;

void ScreenHold::Begin() {
    Trekmont::PlayerPauseHandler::Instance->SetStopPauseHandler(true);
    InputManager::Instance->StopInput(Velmora::Inputs::PlayerActionType::Pause);
    Velmora::EventManager::CloseAllGameUI();
}

/// Also when the whole scene ends, in any order.
void ScreenHold::End() {
    // Begin needs both instances, while here either may be gone already.
    if (auto* pause = Trekmont::PlayerPauseHandler::Instance.Get()) pause->SetStopPauseHandler(false);
    if (auto* input = InputManager::Instance.Get()) input->ResetInputs();
    Velmora::EventManager::ActiveAllGameUI();
}

}  // namespace Hollwick
