#include "legacy/Game/Casino/CasinoOpenLeaveDoor.h"

#include "engine/audio/AudioSource.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "framework/_Core/Player.h"
#include "legacy/SDK/GAZumo.h"

namespace Casino {

void CasinoOpenLeaveDoor::OnTriggerEnter(Engine::Collider& other) {
    if (!other.Owner().Get<Trekmont::Player>()) return;
    Velmora::GAZumo::SendEvent("CasinoEnter");
    ambianceCasino->Play();
}

void CasinoOpenLeaveDoor::OnTriggerExit(Engine::Collider& other) {
    if (other.Owner().Get<Trekmont::Player>()) ambianceCasino->Stop();
}

}  // namespace Casino
