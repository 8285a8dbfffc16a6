#include "store/Game/StuckTeleport/StuckTeleportController.h"

#include <algorithm>

#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/_Core/Player.h"
#include "store/Game/StuckTeleport/TownSpawnPoint.h"
#include "store/Utility/EventManager.h"

namespace Velmora::Game {

using Trekmont::Player;

namespace {

/// Something may stand on the place by now. Whoever fell onto it from above would be hurt.
Engine::Vec3 TopOf(Engine::Vec3 place) {
    constexpr float Above = 2.5f, Wide = 0.35f;
    constexpr auto Solid = Engine::RaycastLayers & ~Engine::MaskOf(Engine::Layers::Player);
    const auto met = Engine::Physics::SphereCast(place + Engine::Up * Above, Wide, -Engine::Up, Above, Solid);
    return place + Engine::Up * (met ? Above - met->distance - Wide + 0.05f : 0.05f);
}

}  // namespace

void StuckTeleportController::OnEnable() {
    WhileEnabled(EventManager::StuckTeleportEvent, this, &StuckTeleportController::StuckTeleport);
}

void StuckTeleportController::StuckTeleport() {
    const auto* player = Player::LocalPlayer();
    const auto* point = player ? GetCloseTeleportPoint() : nullptr;
    if (point) player->characterMotor->Teleport(TopOf(point->Position()), point->Rotation());
}

const Engine::SceneObject* StuckTeleportController::GetCloseTeleportPoint() const {
    const auto from = Player::LocalPlayer()->Owner().Position();
    const auto distance = [&](const auto& point) { return glm::distance(point->Owner().Position(), from); };

    const auto nearest = std::ranges::min_element(teleportPoints, {}, distance);
    return nearest == teleportPoints.end() ? nullptr : &(*nearest)->Owner();
}

}  // namespace Velmora::Game
