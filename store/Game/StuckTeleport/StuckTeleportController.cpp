/*
 * Answers the stuck event by moving the local player to a teleport point. GetCloseTeleportPoint
 * chooses the point, BesidePeople shifts the place if somebody stands there, and TopOf then raises
 * it onto whatever lies there. The height has to come last, since it must be measured at the final
 * place. The points are kept in a static list shared by all controllers.
 */
#include "store/Game/StuckTeleport/StuckTeleportController.h"

#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/_Core/Player.h"
#include "store/Game/StuckTeleport/TownSpawnPoint.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Velmora::Game {

using Trekmont::Player;

namespace {

constexpr float Wide = 0.35f;
constexpr auto People = Engine::MaskOf(Engine::Layers::People);
constexpr auto Solid = Engine::RaycastLayers & ~Engine::MaskOf(Engine::Layers::Player, Engine::Layers::People);

/// Whether a person has room there; things hanging higher up, such as an awning, don't matter.
bool IsFree(Engine::Vec3 place, Engine::LayerMask of) {
    constexpr float Step = 0.1f, Tall = 1.8f;
    // The box reaches from 0.1 to 1.8 above the place. The gap at the bottom keeps the floor
    // itself from counting as an obstacle.
    constexpr Engine::Vec3 middle{0, (Step + Tall) / 2, 0}, half{Wide, (Tall - Step) / 2, Wide};
    return Engine::Physics::OverlapBox(place + middle, half, Engine::NoRotation, of).empty();
}

/// Inside another person he could neither see that person nor talk to him.
Engine::Vec3 BesidePeople(const Engine::SceneObject& point) {
    // Only people matter here; a thing on the point is left to TopOf, which puts the player on top
    // of it.
    if (IsFree(point.Position(), People)) return point.Position();
    // Nearer places come first, ahead before behind. Solid things count as well here, so the
    // player isn't shifted into a wall. If all four are taken, the point itself is used.
    for (const float ahead : {0.8f, -0.8f, 1.6f, -1.6f}) {
        const auto place = point.PointToWorld({0, 0, ahead});
        if (IsFree(place, People | Solid)) return place;
    }
    return point.Position();
}

/// Something may have been put there, and falling onto it would hurt the player.
Engine::Vec3 TopOf(Engine::Vec3 place) {
    constexpr float Above = 2.5f;
    if (IsFree(place, Solid)) return place + Engine::Up * 0.05f;
    // The sphere's centre starts 2.5 above the place, and its lowest point is 0.35 below the
    // centre. Over a flat crate 1 high it travels 1.15, so the player is raised by 2.5 - 1.15 -
    // 0.35 + 0.05 = 1.05, just above the crate.
    const auto met = Engine::Physics::SphereCast(place + Engine::Up * Above, Wide, -Engine::Up, Above, Solid);
    return place + Engine::Up * (met ? Above - met->distance - Wide + 0.05f : 0.05f);
}

}  // namespace

void StuckTeleportController::OnEnable() {
    WhileEnabled(EventManager::StuckTeleportEvent, this, &StuckTeleportController::StuckTeleport);
}

void StuckTeleportController::StuckTeleport() {
    const auto* point = GetCloseTeleportPoint();
    // Also covers a missing player, so the next line can use LocalPlayer without a check.
    if (!point) return;
    Player::LocalPlayer()->characterMotor->Teleport(TopOf(BesidePeople(*point)), point->Rotation());
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General", "Unstuck"}, false);
}

const Engine::SceneObject* StuckTeleportController::GetCloseTeleportPoint() const {
    constexpr int TutorialLeavesHome = 4;
    const auto* player = Player::LocalPlayer();
    if (!player) return nullptr;
    const auto* profile = PlayerDatabase::Instance();
    // Without a profile the player doesn't count as at home, and points meant for the home
    // tutorial are then ignored.
    const bool atHome = profile && !profile->tutorialData.tutorialCompleted &&
                        profile->tutorialData.currentTutorialIndex < TutorialLeavesHome;
    const auto from = player->Owner().Position();
    const auto distance = [&](const auto* place) { return glm::distance(place->Position(), from); };
    const Engine::SceneObject* best = nullptr;
    for (const auto& point : teleportPoints) {
        const auto* place = &point->Owner();
        if (point->teleportInHomeTutorialOnly) {
            // Wins at once, whatever the distance and even if another point was already chosen.
            if (atHome) return place;
        } else if (!best || distance(place) < distance(best)) {
            best = place;
        }
    }
    return best;
}

}  // namespace Velmora::Game
