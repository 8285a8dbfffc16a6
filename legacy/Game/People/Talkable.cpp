/*
 * Carries a conversation from the player's interaction to its end. OnInteract remembers who is
 * talking and calls StartTalk, which prepares the dialogue, starts it, shows the person and
 * informs the quest manager. The dialogue's events and OnDisable both lead to StopTalk, which
 * undoes all this. What Offer registers is noted by name, so that it can be removed then.
 */
#include "legacy/Game/People/Talkable.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/Abilities/IQuestManager.h"
#include "framework/_Core/ICharacter.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/Dialogue/DialogueSystemEvents.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/People/HousePeopleController.h"
#include "legacy/Game/People/PlayerCamChange.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "legacy/Utility/RotateExtensions.h"

namespace Hollwick {

DialogueManager& Talkable::Dialogue() { return *DialogueManager::Instance; }

void Talkable::Setup() {
    dialogueSystemEvents = Owner().Get<DialogueSystemEvents>();
    dialogueSystemTrigger = Owner().Get<DialogueSystemTrigger>();
    housePeopleController = Owner().Get<HousePeopleController>();
    SetInteractionText({"General", "Talk"});
}

void Talkable::OnInteract(Trekmont::ICharacter& who) {
    Interactable::OnInteract(who);
    character = who;
    Dialogue().CancelConversation();  // or its end would remove the functions that the next one offers
    StartTalk();
}

void Talkable::StartTalk() {
    conversionActive = true;
    // These three come before the trigger is used, so that the conversation finds its functions
    // and variables from the first line, and its end is heard however soon it comes.
    SetupEvents();
    SetupDialogueEvents();
    SetDialogueVariables();

    Engine::Tween::KillAll(Owner());  // he may still be turning
    Velmora::RotateExtensions::LookAtTargetOnY(Owner(), character->Object().Position());
    dialogueSystemTrigger->Use(character->Object());
    ShowTalk();
    if (auto* quests = character->QuestManager()) quests->DialogueStart();
}

void Talkable::ShowTalk() { PlayerCamChange::Instance->ActivePeopleTalkCam(Owner()); }

void Talkable::StopTalk() {
    // The flag is cleared before anything else. Should stopping the trigger raise the end event,
    // the nested call returns here, and the quest manager is told only once.
    if (!std::exchange(conversionActive, false)) return;
    dialogueSystemTrigger->Stop();
    if (PlayerCamChange::Instance) PlayerCamChange::Instance->ClosePeopleTalkCam();
    if (auto* quests = character ? character->QuestManager() : nullptr) quests->DialogueCancel();
    DisableEvents();
    DisableDialogueEvents();
}

void Talkable::SetupEvents() {
    for (auto* over : {&dialogueSystemEvents->OnConversationEnd, &dialogueSystemEvents->OnConversationCancelled})
        over->Add(this, &Talkable::OnConversationOver);
}

void Talkable::DisableEvents() {
    dialogueSystemEvents->OnConversationEnd.Remove(this, &Talkable::OnConversationOver);
    dialogueSystemEvents->OnConversationCancelled.Remove(this, &Talkable::OnConversationOver);
}

void Talkable::DisableDialogueEvents() {
    // Takes the names out of the list while going through them, so a second call finds nothing to
    // remove. The manager may already be gone when a scene is taken down.
    for (const auto& name : std::exchange(offered, {})) {
        if (DialogueManager::Instance) Dialogue().UnregisterFunction(name);
    }
}

void Talkable::OnDisable() {
    if (conversionActive) StopTalk();
    Interactable::OnDisable();
}

void Talkable::Offer(const std::string& name, std::function<void()> function) {
    Dialogue().RegisterFunction(name, this, std::move(function));
    offered.push_back(name);
}

void Talkable::DisableInteract() {
    SetInteractionEnabled(false);
    if (outlinableZumo) outlinableZumo->DisableOutline();
}

}  // namespace Hollwick
