#include "store/Tutorial/TutorialSaveListHolder.h"

namespace Velmora::Game::Tutorial {

TutorialData* TutorialSaveListHolder::GetCurrentTutorial() const {
    const bool ended = tutorialindex < 0 || tutorialindex >= static_cast<int>(tutorialList.size());
    return ended ? nullptr : tutorialList[static_cast<std::size_t>(tutorialindex)].get();
}

Engine::Wording TutorialSaveListHolder::StepCounter() const {
    return std::to_string(tutorialindex) + "/" + std::to_string(tutorialList.size());
}

void TutorialSaveListHolder::Visit(Engine::Fields& fields) {
    fields("tutorialindex", tutorialindex)("tutorialStarted", tutorialStarted)("tutorialList", tutorialList);
}

void TutorialSaveListHolder::OnLoaded() { std::erase(tutorialList, nullptr); }

}  // namespace Velmora::Game::Tutorial
