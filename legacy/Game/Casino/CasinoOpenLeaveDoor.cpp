/*
 * Checks in each frame whether the local player is within the hall, and switches the sound and
 * reports an entry only when that changes.
 */
#include "legacy/Game/Casino/CasinoOpenLeaveDoor.h"

#include <utility>

#include "engine/audio/AudioSource.h"
#include "engine/render/RoomLight.h"
#include "engine/scene/SceneObject.h"
#include "framework/_Core/Player.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {

void CasinoOpenLeaveDoor::OnFrame() {
    const auto* player = Trekmont::Player::LocalPlayer();
    const bool isIn = player && hall->Surrounds(player->Owner().Position());
    // Stores the new answer in any case. Having no local player counts as outside.
    if (std::exchange(playerIn, isIn) == isIn) return;
    ambianceCasino->SetEnabled(isIn);
    if (isIn) Velmora::GAZumo::SendEvent("CasinoEnter");
}

}  // namespace Hollwick
