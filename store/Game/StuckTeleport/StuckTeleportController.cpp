#include "store/Game/StuckTeleport/StuckTeleportController.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/_Core/Player.h"
#include "store/Game/StuckTeleport/TownSpawnPoint.h"
#include "store/Utility/EventManager.h"

namespace Velmora::Game {

using Trekmont::Player;

void StuckTeleportController::OnEnable() {
    WhileEnabled(EventManager::StuckTeleportEvent, this, &StuckTeleportController::StuckTeleport);
}

void StuckTeleportController::StuckTeleport() {
    // From above, so that the player doesn't end up in whatever stands on the point by now.
    constexpr Engine::Vec3 Above{0, 2.5f, 0};
    const auto* player = Player::LocalPlayer();
    const auto* point = player ? GetCloseTeleportPoint() : nullptr;
    if (point) player->characterMotor->Teleport(point->Position() + Above, point->Rotation());
}

const Engine::SceneObject* StuckTeleportController::GetCloseTeleportPoint() const {
    const auto from = Player::LocalPlayer()->Owner().Position();
    const auto distance = [&](const auto& point) { return glm::distance(point->Owner().Position(), from); };

    const auto nearest = std::ranges::min_element(teleportPoints, {}, distance);
    return nearest == teleportPoints.end() ? nullptr : &(*nearest)->Owner();
}

}  // namespace Velmora::Game
