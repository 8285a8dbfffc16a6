#include "casino-kits/roulette/RoomManager.h"

#include "engine/scene/SceneObject.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Casino/RuletIntreact.h"

namespace Casino {

void RoomManager::GoToScene(std::size_t SceneID) const {
    constexpr Engine::Vec3 Seat{0, 0.1f, 1.3f};
    auto& next = *rooms.at(SceneID);
    if (next.IsOpen() || !next.Admits()) return;
    auto& player = *Trekmont::Player::LocalPlayer();
    const auto& table = next.Owner();
    player.characterMotor->Teleport(table.PointToWorld(Seat), Engine::LookRotation(-table.Forward()));
    next.OnInteract(player);
    for (const auto& room : rooms) {  // only now: a page that opens would dismiss the result of a spin
        if (room != &next) room->Close();
    }
}

}  // namespace Casino
