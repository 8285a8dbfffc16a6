/*
 * Opens the door while its owner walks near it, and shuts it once he has moved away. This is
 * checked on every frame, but only while he is walking, so somebody who stops in the doorway
 * leaves the door as it is.
 */
#include "legacy/Game/People/AI_OpeningDoorConroller.h"

#include <utility>

#include "engine/core/DistanceToLine.h"
#include "engine/scene/SceneObject.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/Movement/Walker.h"
#include "framework/_Core/Player.h"

namespace Hollwick {

void AI_OpeningDoorConroller::OnFrame() {
    if (!door || !Owner().Get<Trekmont::Walker>()->IsWalking()) return;
    if (IsAtIt(Owner())) {
        // Remembered so that he shuts the door only once, and only after having been at it.
        openedDoor = true;
        door->SetOpen(true, Owner().Forward());
    } else if (std::exchange(openedDoor, false) && !IsAtIt(Trekmont::Player::LocalPlayer()->Owner())) {
        door->SetOpen(false, Owner().Forward());
    }
}

bool AI_OpeningDoorConroller::IsAtIt(const Engine::SceneObject& somebody) const {
    constexpr float Near = 1.1f;  // to a hinge, or to the line between two
    // With a single leaf both are the same model.
    const auto &one = *door->m_Leaves.front().m_Model, &other = *door->m_Leaves.back().m_Model;
    return Engine::DistanceToLine(somebody.Position(), one.Position(), other.Position()) < Near;
}

}  // namespace Hollwick
