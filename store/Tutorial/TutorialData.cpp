/*
 * Hands each field of a step to Engine::Fields under a name. The flag hasRequirementsForActive is
 * among them, so it is visited along with the counts.
 */
#include "store/Tutorial/TutorialData.h"

namespace Velmora::Game::Tutorial {

void TutorialData::Visit(Engine::Fields& fields) {
    fields("tutorialName", tutorialName);
    fields("tutorialInfoText_localizationEntryName", tutorialInfoText_localizationEntryName);
    fields("tutorialRequirements", tutorialRequirements)("hasRequirementsForActive", hasRequirementsForActive);
    fields("tutoriealActiveRequirements", tutoriealActiveRequirements);
}

}  // namespace Velmora::Game::Tutorial
