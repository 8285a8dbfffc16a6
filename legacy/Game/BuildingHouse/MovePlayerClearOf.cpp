/*
 * Teleports the local player away from an object that he stands too close to.
 */
#include "legacy/Game/BuildingHouse/MovePlayerClearOf.h"

#include "engine/scene/SceneObject.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/_Core/Player.h"

namespace Hollwick {

void MovePlayerClearOf(const Engine::SceneObject& thing, float inItsWay, float before) {
    const auto* player = Trekmont::Player::LocalPlayer();
    // Without a local player nothing happens, and at exactly `inItsWay` he stays put.
    if (!player || glm::distance(player->Owner().Position(), thing.Position()) >= inItsWay) return;
    // Half a turn added to the thing's yaw makes him face it: 90 gives 270.
    player->characterMotor->Teleport(thing.PointToWorld({0, 0.05f, before}),
                                     Engine::FromEuler({0, thing.Euler().y + 180, 0}));
}

}  // namespace Hollwick
