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
    /// It isn't shown, and nothing counts, until the other requirement's action was done once.
    bool hasRequirementsForActive = false;
    TutorialRequirements tutoriealActiveRequirements;

    bool TutorialCompleted() const { return tutorialRequirements.Completed(); }
    void Visit(Engine::Fields& fields) override;
};

}  // namespace Velmora::Game::Tutorial
