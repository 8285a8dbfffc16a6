/*
 * Declares the controller that ties together the authored steps, the reported actions and the
 * saved progress. OnInitialized starts listening and copies the steps into the holder;
 * QuestQuestTrigger then counts actions, and TutorailCompleted moves on. After a load, LoadMembers
 * swaps the holder, and Resume announces the current step once loading reaches the people.
 */
#pragma once

#include <vector>

#include "framework/SaveSystem/IResumable.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/_Core/CharacterBehaviour.h"
#include "store/Tutorial/ITutorialController.h"
#include "store/Tutorial/TutorialData.h"
#include "store/Tutorial/TutorialEvents.h"

namespace Velmora::Game::Tutorial {

/// Guides a new player through the shop: counts his actions towards the current step.
class TutorialController : public Trekmont::CharacterBehaviour,
                           public ITutorialController,
                           public TutorialEvents,
                           public Trekmont::ISaveableComponent,
                           public Trekmont::IResumable {
public:
    // The steps as authored; progress is counted in the holder's copies. Fill this before
    // OnInitialized runs, as later additions aren't copied.
    std::vector<TutorialData> tutorialScriptableObjectList;

    TutorialController();

    // Refers to the member itself, so it shows the new holder after a load. Copy the pointer to
    // keep the present one alive.
    const std::shared_ptr<TutorialSaveListHolder>& TutorialListHolder() const override { return tutorialListHolder; }
    // The value must not be null, because the other methods use the holder without a test.
    void SetTutorialListHolder(std::shared_ptr<TutorialSaveListHolder> value) override;
    void StartTutorial() override;
    bool TutorialEnd() const;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void Resume(Trekmont::LoadStep step) override;

protected:
    void OnInitialized() override;

private:
    void QuestQuestTrigger(PlayerTutorialActionType type);
    void TutorailCompleted();

    std::shared_ptr<TutorialSaveListHolder> tutorialListHolder;
    bool isLoaded = false;  // loaded, but not yet shown on the screen
};

}  // namespace Velmora::Game::Tutorial
