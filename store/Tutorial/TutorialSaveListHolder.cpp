/*
 * Walks a list of steps by an index, where an index outside the list means that there is no
 * current step. Actions can be counted ahead for later steps, and GoOn passes over those that are
 * complete by the time it reaches them.
 */
#include "store/Tutorial/TutorialSaveListHolder.h"

#include <ranges>

namespace Velmora::Game::Tutorial {

TutorialData* TutorialSaveListHolder::GetCurrentTutorial() const {
    const bool ended = tutorialindex < 0 || tutorialindex >= static_cast<int>(tutorialList.size());
    return ended ? nullptr : tutorialList[static_cast<std::size_t>(tutorialindex)].get();
}

TutorialData* TutorialSaveListHolder::GoOn() {
    TutorialData* next = nullptr;
    do {
        // Advances before it looks, so the current step is left even if it isn't complete. From
        // index 2, with steps 3 and 4 done, it stops at 5.
        ++tutorialindex;
        next = GetCurrentTutorial();
    } while (next && next->TutorialCompleted());
    return next;
}

void TutorialSaveListHolder::CountAhead(PlayerTutorialActionType type) const {
    // Starts behind the current step, whose own count stays as it is: at index 2 the first one
    // looked at is 3. The index must be at least -1, as drop takes no negative number.
    for (const auto& step : tutorialList | std::views::drop(tutorialindex + 1)) {
        if (step->tutorialRequirements.requirementType == type) ++step->tutorialRequirements.completedCount;
    }
}

Engine::Wording TutorialSaveListHolder::StepCounter() const {
    return std::to_string(tutorialindex) + "/" + std::to_string(tutorialList.size());
}

void TutorialSaveListHolder::Visit(Engine::Fields& fields) {
    fields("tutorialindex", tutorialindex)("tutorialStarted", tutorialStarted)("tutorialList", tutorialList);
}

// The loops above use each step without a null check, so empty entries have to go first.
void TutorialSaveListHolder::OnLoaded() { std::erase(tutorialList, nullptr); }

}  // namespace Velmora::Game::Tutorial
