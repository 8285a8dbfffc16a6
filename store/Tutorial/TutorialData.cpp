#include "store/Tutorial/TutorialData.h"

namespace Velmora::Game::Tutorial {

void TutorialData::Visit(Engine::Fields& fields) {
    fields("tutorialName", tutorialName)("tutorialInfoText_localizationEntryName",
                                         tutorialInfoText_localizationEntryName)(
        "tutorialRequirements", tutorialRequirements)("hasRequirementsForActive", hasRequirementsForActive)(
        "tutoriealActiveRequirements", tutoriealActiveRequirements);
}

}  // namespace Velmora::Game::Tutorial
