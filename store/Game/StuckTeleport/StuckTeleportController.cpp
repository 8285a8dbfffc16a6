#include "store/Game/StuckTeleport/StuckTeleportController.h"

#include "engine/scene/SceneObject.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/_Core/Player.h"
#include "store/Game/StuckTeleport/TownSpawnPoint.h"
#include "store/Managers/PlayerDatabase.h"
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
    if (teleportPoints.empty()) return nullptr;
    constexpr int TutorialLeavesHome = 4;
    const auto* profile = PlayerDatabase::Instance();
    const bool atHome = profile && profile->tutorialData.currentTutorialIndex < TutorialLeavesHome;
    const auto from = Player::LocalPlayer()->Owner().Position();
    const auto distance = [&](const auto& point) { return glm::distance(point->Owner().Position(), from); };

    auto best = teleportPoints.front();
    for (const auto& point : teleportPoints) {
        if (point->teleportInHomeTutorialOnly) {
            if (atHome) return &point->Owner();
        } else if (distance(point) < distance(best)) {
            best = point;
        }
    }
    return &best->Owner();
}

}  // namespace Velmora::Game
