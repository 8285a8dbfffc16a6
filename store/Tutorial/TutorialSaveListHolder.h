#pragma once

#include <memory>
#include <vector>

#include "engine/text/Wording.h"
#include "store/Tutorial/TutorialData.h"

namespace Velmora::Game::Tutorial {

/// How far the player got. A saved game brings its own steps, so that nobody has to learn twice.
class TutorialSaveListHolder : public Engine::Record {
public:
    int tutorialindex = 0;
    bool tutorialStarted = false;  // the welcome was read
    std::vector<std::shared_ptr<TutorialData>> tutorialList;

    /// None after the last.
    TutorialData* GetCurrentTutorial() const;
    /// To the next step that isn't done already; none after the last.
    TutorialData* GoOn();
    /// For later steps, so that nobody has to do it again when they come.
    void CountAhead(PlayerTutorialActionType type) const;
    /// "2/8", of the steps that are done.
    Engine::Wording StepCounter() const;
    void Visit(Engine::Fields& fields) override;
    void OnLoaded() override;
};

}  // namespace Velmora::Game::Tutorial
