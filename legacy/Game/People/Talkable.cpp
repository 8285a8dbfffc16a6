#include "legacy/Game/People/Talkable.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "framework/Abilities/IQuestManager.h"
#include "framework/_Core/ICharacter.h"
#include "framework/_Core/IPauseHandler.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/Dialogue/DialogueSystemEvents.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/People/HousePeopleController.h"
#include "legacy/Game/People/PlayerCamChange.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "legacy/Utility/RotateExtensions.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::EventManager;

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
    pauseHandler = who.GetModule<Trekmont::IPauseHandler>();
    StartTalk();
}

void Talkable::StartTalk() {
    talking = true;
    for (auto* over : {&dialogueSystemEvents->OnConversationEnd, &dialogueSystemEvents->OnConversationCancelled})
        over->Add(this, &Talkable::OnConversationOver);
    SetupDialogueEvents();
    SetDialogueVariables();

    Velmora::RotateExtensions::LookAtTargetOnY(Owner(), character->Object().Position());
    pauseHandler->SetStopPauseHandler(true);
    dialogueSystemTrigger->Use(character->Object());
    PlayerCamChange::Instance->ActivePeopleTalkCam(Owner());
    if (auto* quests = character->QuestManager()) quests->DialogueStart();
    EventManager::CloseGameUI(true, false, true);
}

void Talkable::StopTalk() {
    if (!std::exchange(talking, false)) return;
    dialogueSystemTrigger->Stop();
    if (PlayerCamChange::Instance) PlayerCamChange::Instance->ClosePeopleTalkCam();
    if (pauseHandler) pauseHandler->SetStopPauseHandler(false);
    if (auto* quests = character ? character->QuestManager() : nullptr) quests->DialogueCancel();
    EventManager::ActiveGameUI(true, false, true);
    DisableEvents();
}

void Talkable::DisableEvents() {
    dialogueSystemEvents->OnConversationEnd.Remove(this, &Talkable::OnConversationOver);
    dialogueSystemEvents->OnConversationCancelled.Remove(this, &Talkable::OnConversationOver);
    for (const auto& name : std::exchange(offered, {})) {
        if (DialogueManager::Instance) Dialogue().UnregisterFunction(name);
    }
}

void Talkable::OnDisable() {
    if (talking) StopTalk();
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
