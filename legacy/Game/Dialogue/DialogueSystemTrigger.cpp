/*
 * Passes the title and its own object's DialogueSystemEvents to the shared DialogueManager, so
 * that object must carry this component. Use needs a living manager; Stop does nothing without
 * one.
 */
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/Dialogue/DialogueSystemEvents.h"

namespace Hollwick {

void DialogueSystemTrigger::Use(Engine::SceneObject& listener) {
    DialogueManager::Instance->StartConversation(conversation, *Owner().Get<DialogueSystemEvents>(), listener);
}

void DialogueSystemTrigger::Stop() {
    if (DialogueManager::Instance) DialogueManager::Instance->Forget(*Owner().Get<DialogueSystemEvents>());
}

}  // namespace Hollwick
