#pragma once

#include <memory>
#include <vector>

#include "engine/text/Wording.h"
#include "store/Tutorial/TutorialData.h"

namespace Velmora::Game::Tutorial {

/// The player's progress. A saved game has its own steps, so that nobody has to do them twice.
class TutorialSaveListHolder : public Engine::Record {
public:
    int tutorialindex = 0;
    bool tutorialStarted = false;  // the player has read the welcome
    std::vector<std::shared_ptr<TutorialData>> tutorialList;

    /// None after the last step.
    TutorialData* GetCurrentTutorial() const;
    /// Moves to the next step that isn't already done; none after the last.
    TutorialData* GoOn();
    /// Counts an action for later steps, so that it needn't be done again then.
    void CountAhead(PlayerTutorialActionType type) const;
    /// "2/8", for the steps done so far.
    Engine::Wording StepCounter() const;
    void Visit(Engine::Fields& fields) override;
    void OnLoaded() override;
};

}  // namespace Velmora::Game::Tutorial
