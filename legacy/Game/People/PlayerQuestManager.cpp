#include "legacy/Game/People/PlayerQuestManager.h"

#include "framework/_Core/IPauseHandler.h"
#include "store/Game/Input/InputManager.h"

namespace Hollwick {

using Velmora::Inputs::InputManager;
using Velmora::Inputs::PlayerActionType;

void PlayerQuestManager::OnInitialized() {
    pauseHandler = GetModule<Trekmont::IPauseHandler>();
    DialogueStart.Add(this, &PlayerQuestManager::DialogueStarted);
    DialogueCancel.Add(this, &PlayerQuestManager::DialogueStopped);
    DialogueCompleted.Add(this, &PlayerQuestManager::DialogueStopped);
}

void PlayerQuestManager::Hold(bool value) {
    pauseHandler->SetStopPauseHandler(value);
    auto* input = InputManager::Instance.Get();  // gone before the player when the scene changes
    if (!input) return;
    if (value) input->StopInput(PlayerActionType::Pause);
    else input->ResetInputs();
}

}  // namespace Hollwick
