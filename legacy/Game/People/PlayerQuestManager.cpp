/*
 * Takes the focus in pause mode when a dialogue starts and clears the hold when it is cancelled or
 * completed. Until then, going back is passed on to the DialogueManager, if there is one.
 */
#include "legacy/Game/People/PlayerQuestManager.h"

#include "legacy/Game/Dialogue/DialogueManager.h"

namespace Hollwick {

using Trekmont::Focus;

void PlayerQuestManager::OnInitialized() {
    DialogueStart.Add(this, &PlayerQuestManager::DialogueStarted);
    DialogueCancel.Add(this, &PlayerQuestManager::DialogueStopped);
    DialogueCompleted.Add(this, &PlayerQuestManager::DialogueStopped);
}

void PlayerQuestManager::DialogueStarted() {
    focus = Focus::Take(Focus::Mode::Pause, {.hud = true, .crosshair = true}, [] {
        if (DialogueManager::Instance) DialogueManager::Instance->GoBack();
    });
}

}  // namespace Hollwick
