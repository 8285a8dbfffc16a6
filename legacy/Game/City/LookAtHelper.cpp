/*
 * Turns the object about the vertical towards its target in OnFrame, then puts its local pitch
 * back to xAngle. The target is looked up eight frames after enabling, and without one nothing
 * turns.
 */
#include "legacy/Game/City/LookAtHelper.h"

#include <cmath>

#include "engine/scene/SceneObject.h"
#include "framework/_Core/Player.h"

namespace Hollwick {

/// The player may be created only some frames after the scene.
Engine::Sequence LookAtHelper::FindPlayer() {
    co_await Engine::Frames(8);
    PlayerExitOnVehicle();
}

void LookAtHelper::PlayerExitOnVehicle() {
    if (const auto* player = Trekmont::Player::LocalPlayer()) target = player->Owner();
}

void LookAtHelper::OnFrame() {
    if (!target) return;
    const Engine::Vec3 way = target->Position() - Owner().Position();
    // Height is left out: a target 1 m along x and 1 m along z gives 45 degrees.
    Owner().SetRotation(Engine::FromEuler({0, glm::degrees(std::atan2(way.x, way.z)), 0}));
    const Engine::Vec3 now = Owner().LocalEuler();
    Owner().SetLocalEuler({xAngle, now.y, now.z});
}

}  // namespace Hollwick
