#include "legacy/Game/City/TeleportPlayerBehaviour.h"

#include <string>

#include "engine/scene/SceneObject.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/City/TeleportHolder.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

void TeleportPlayerBehaviour::ActionTeleport(int busstopTicketPrice) {
    if (!Velmora::Game::PlayerDatabase::Instance()->TryBuy(busstopTicketPrice, true)) return;
    Velmora::GAZumo::SendEvent("BusStopTeleport" + std::to_string(stationID));
    teleportHolder->ShowRide();
    TeleportPlayer();
}

void TeleportPlayerBehaviour::TeleportPlayer() const {
    Trekmont::Player::LocalPlayer()->characterMotor->Teleport(FreePlace(), teleportPosition->Rotation());
    Velmora::EventManager::GenerateCityAI_Action();
}

/// The player may have left his car right at the stop. Inside it, he would be pushed into the shelter.
Engine::Vec3 TeleportPlayerBehaviour::FreePlace() const {
    constexpr float Shoulder = 0.5f, Step = 0.5f, Farthest = 5;
    for (float away = 0; away < Farthest; away += Step) {
        for (const float along : {away, -away}) {  // he looks along the street
            const auto place = teleportPosition->PointToWorld({0, 0, along});
            if (!CarController::At(place, Shoulder)) return place;
        }
    }
    return teleportPosition->Position();
}

}  // namespace Hollwick
