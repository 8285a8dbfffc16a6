#include "legacy/Game/People/AI_OpeningDoorConroller.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/Movement/Walker.h"

namespace Hollwick {

void AI_OpeningDoorConroller::OnFrame() {
    constexpr float Near = 1.1f;
    if (!door || !Owner().Get<Trekmont::Walker>()->IsWalking()) return;
    const bool isThere = glm::distance(door->Owner().Position(), Owner().Position()) < Near;
    if (std::exchange(openedDoor, isThere) != isThere) door->SetOpen(isThere, Owner().Forward());
}

}  // namespace Hollwick
