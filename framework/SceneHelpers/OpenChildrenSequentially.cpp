#include "framework/SceneHelpers/OpenChildrenSequentially.h"

#include "engine/scene/SceneObject.h"

namespace Trekmont {

Engine::Sequence OpenChildrenSequentially::Open() {
    for (std::size_t i = 0; i < Owner().ChildCount(); ++i) {
        Owner().Child(i).SetActive(true);
        co_await Engine::Seconds(delayBetweenChildren);
    }
}

}  // namespace Trekmont
