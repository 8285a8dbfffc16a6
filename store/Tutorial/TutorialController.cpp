/*
 * Takes the tutorial from step to step as reports of the player's actions arrive through
 * QuestTriggerEvent. A step may first wait for an activating action; after that it counts its own
 * action until it is complete. The steps live in the holder, which a load can replace, so each
 * method asks it for the current step instead of keeping a pointer. Listeners such as TutorialHUD
 * follow the changes through the events in TutorialEvents.
 */
#include "store/Tutorial/TutorialController.h"

#include "engine/core/Log.h"
#include "store/Tutorial/TutorialSaveListHolder.h"

namespace Velmora::Game::Tutorial {

TutorialController::TutorialController() : tutorialListHolder(std::make_shared<TutorialSaveListHolder>()) {}

void TutorialController::OnInitialized() {
    WhileEnabled(QuestTriggerEvent, this, &TutorialController::QuestQuestTrigger);
    for (const auto& step : tutorialScriptableObjectList) {
        // Makes a copy, so counting changes the holder's step and leaves the authored one as it
        // was.
        tutorialListHolder->tutorialList.push_back(std::make_shared<TutorialData>(step));
    }
}

void TutorialController::SetTutorialListHolder(std::shared_ptr<TutorialSaveListHolder> value) {
    tutorialListHolder = std::move(value);
}

bool TutorialController::TutorialEnd() const { return !tutorialListHolder->GetCurrentTutorial(); }

void TutorialController::StartTutorial() {
    tutorialListHolder->tutorialStarted = true;
    OnTutorialStarted(tutorialListHolder->GetCurrentTutorial(), *this);
}

void TutorialController::QuestQuestTrigger(PlayerTutorialActionType type) {
    auto* step = tutorialListHolder->GetCurrentTutorial();
    if (!step) return;
    // A new price counts even before its step, as it lasts. The effects of other actions don't: products are sold, and
    // the shop is closed again.
    if (type == PlayerTutorialActionType::ProductPriceHasChanged) tutorialListHolder->CountAhead(type);
    if (step->hasRequirementsForActive) {
        // The activating action only reveals the step and isn't counted in this branch, even if
        // both requirements name the same action.
        if (type != step->tutoriealActiveRequirements.requirementType) return;
        // Cleared before the event, because TutorialHUD puts up no sign for a step that still has
        // this flag.
        step->hasRequirementsForActive = false;
        StartNextTutorialEvent(step, *this);
    } else if (type == step->tutorialRequirements.requirementType) {
        ++step->tutorialRequirements.completedCount;
        if (step->TutorialCompleted()) TutorailCompleted();
    }
}

void TutorialController::TutorailCompleted() {
    // Fetched before GoOn moves to the next step, since OnTutorialCompleted has to pass on the
    // completed one.
    auto* previous = tutorialListHolder->GetCurrentTutorial();
    auto* next = tutorialListHolder->GoOn();
    if (!next) OnTutorialEnd();
    else if (!next->hasRequirementsForActive) StartNextTutorialEvent(next, *this);
    // If the next step still waits, or there is none, this is the event that makes TutorialHUD
    // take down the old sign.
    OnTutorialCompleted(*this, previous);
}

Engine::ValueList TutorialController::SaveMembers() {
    // LoadMembers reads the holder from index 0, so it must stay the first member.
    return {std::static_pointer_cast<Engine::Record>(tutorialListHolder)};
}

void TutorialController::LoadMembers(const Engine::ValueList& members) {
    auto saved = members.at(0).AsRecord<TutorialSaveListHolder>();
    // The present holder stays in use, and isLoaded isn't set, so Resume doesn't announce a load
    // that failed.
    if (!saved) return Engine::Log::Error("the saved tutorial can't be read; it begins anew", this);
    tutorialListHolder = std::move(saved);
    isLoaded = true;
}

void TutorialController::Resume(Trekmont::LoadStep step) {
    // The load step is tested first, so that an earlier one doesn't use up the flag. The exchange
    // then clears it, and each load is announced at most once.
    if (step != Trekmont::LoadStep::People || !std::exchange(isLoaded, false) || TutorialEnd()) return;
    OnTutorialLoad(tutorialListHolder->GetCurrentTutorial(), *this);
}

}  // namespace Velmora::Game::Tutorial
