#include "content/camp/Regrowth.h"

#include "content/camp/Trees.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "framework/Gathering/Gatherable.h"
#include "framework/World/WorldEvents.h"
#include "framework/_Core/Player.h"

namespace Velmora {
namespace {

/// Somebody may have built there.
bool HasRoom(const Trekmont::ResourceGathering::Gatherable& tree) {
    constexpr float AboveTheCut = 0.8f, Room = 0.4f;
    return Engine::Physics::OverlapSphere(tree.GatherPoint() + Engine::Up * AboveTheCut, Room).empty();
}

}  // namespace

void Regrowth::OnEnable() { WhileEnabled(Trekmont::WorldManagement::WorldEvents::ShopOpens, this, &Regrowth::GrowOne); }

void Regrowth::GrowOne() {
    const auto* player = Trekmont::Player::LocalPlayer();
    if (!player) return;
    Trekmont::ResourceGathering::Gatherable* farthest = nullptr;
    float distance = 6;  // not nearer
    for (const auto& tree : Trekmont::ResourceGathering::Gatherable::GetAllGatherablesWithDefinition(TreeKind)) {
        const float away = glm::distance(tree->Owner().Position(), player->Owner().Position());
        if (!tree->IsSpent() || away < distance || !HasRoom(*tree)) continue;
        distance = away;
        farthest = tree.Get();
    }
    if (farthest) farthest->ResetHealth();
}

}  // namespace Velmora
