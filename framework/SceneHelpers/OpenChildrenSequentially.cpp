/*
 * Switches an object's children on in order, with a pause after each.
 */
#include "framework/SceneHelpers/OpenChildrenSequentially.h"

#include "engine/scene/SceneObject.h"

namespace Trekmont {

Engine::Sequence OpenChildrenSequentially::Open() {
    // The count is read anew each round, so children appended meanwhile get their turn.
    for (std::size_t currentIndex = 0; currentIndex < Owner().ChildCount(); ++currentIndex) {
        Owner().Child(currentIndex).SetActive(true);
        co_await Engine::Seconds(delayBetweenChildren);
    }
}

}  // namespace Trekmont
