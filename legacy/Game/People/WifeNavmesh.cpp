#include "legacy/Game/People/WifeNavmesh.h"

#include <cmath>

#include "engine/navigation/NavAgent.h"
#include "engine/scene/SceneObject.h"
#include "framework/Movement/Walker.h"

namespace Hollwick {
namespace {

constexpr float Beside = 2;  // metres; any closer, and the player would see only his face when turning round

}  // namespace

void WifeNavmesh::OnWake() {
    navMeshAgent = Owner().Get<Engine::NavAgent>();
    walker = Owner().Get<Trekmont::Walker>();
}

/// After a ride, or coming out of a house, where there is no way to walk, he catches up at once.
void WifeNavmesh::OnFrame() {
    constexpr float Near = 3, Far = 4, Lost = 14;
    constexpr float Strolls = 1.3f, Hurries = 3.4f;
    const float away = movePositionTransform ? glm::distance(movePositionTransform->Position(), Owner().Position()) : 0;
    if (away < Beside) {
        if (walker->IsWalking()) walker->Stop();
        return;
    }
    // The farther away, the faster, so that he falls into step with the player.
    navMeshAgent->speed = std::lerp(Strolls, Hurries, Engine::Clamp01((away - Beside) / (Far - Beside)));
    const bool isOnHisWay = walker->Target() == movePositionTransform.Get();
    if (away > Lost || !Engine::Navigation::Nearest(Owner().Position(), 0.5f)) CatchUp();
    else if (away > Near && !isOnHisWay) walker->GoTo(movePositionTransform.Get());
}

void WifeNavmesh::CatchUp() {
    const auto ground = Engine::Navigation::Nearest(movePositionTransform->PointToWorld({0, 0, -Beside}), 0.4f);
    if (!ground) return;
    walker->Stop();
    Owner().SetPosition(*ground);
    navMeshAgent->Warp(*ground);
}

}  // namespace Hollwick
