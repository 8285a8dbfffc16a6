#include "legacy/Game/Casino/CasinoOpenLeaveDoor.h"

#include "engine/audio/AudioSource.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "framework/_Core/Player.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {

void CasinoOpenLeaveDoor::OnTriggerExit(Engine::Collider& other) {
    if (!other.Owner().Get<Trekmont::Player>()) return;
    const bool isIn = Owner().PointToLocal(other.Owner().Position()).z < 0;
    if (isIn == playerIn) return;
    playerIn = isIn;
    ambianceCasino->SetEnabled(isIn);
    if (!isIn) return ambianceCasino->Stop();
    ambianceCasino->Play();
    Velmora::GAZumo::SendEvent("CasinoEnter");
}

}  // namespace Hollwick
