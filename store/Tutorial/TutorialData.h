#pragma once

#include <string>

#include "store/Tutorial/TutorialRequirements.h"

namespace Velmora::Game::Tutorial {

/// One step.
class TutorialData : public Engine::Record {
public:
    std::string tutorialName;
    std::string tutorialInfoText_localizationEntryName;
    TutorialRequirements tutorialRequirements;
    /// The step is hidden, and nothing counts, until the action of the other requirement has been done once.
    bool hasRequirementsForActive = false;
    TutorialRequirements tutoriealActiveRequirements;

    bool TutorialCompleted() const { return tutorialRequirements.Completed(); }
    void Visit(Engine::Fields& fields) override;
};

}  // namespace Velmora::Game::Tutorial
