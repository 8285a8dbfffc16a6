#include "legacy/Game/City/TeleportPlayerBehaviour.h"

#include <string>

#include "engine/scene/SceneObject.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/_Core/Player.h"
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
    Trekmont::Player::LocalPlayer()->characterMotor->Teleport(teleportPosition->Position(),
                                                              teleportPosition->Rotation());
    Velmora::EventManager::GenerateCityAI_Action();
}

}  // namespace Hollwick
