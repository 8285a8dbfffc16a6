/*
 * When ShopOpens is raised, the spent trees of one kind are searched for the one farthest from the
 * local player that has room, and its health is reset. Without a player or a fitting tree nothing
 * happens until the next time.
 */
#include "content/camp/Regrowth.h"

#include <algorithm>

#include "content/camp/Trees.h"
#include "engine/core/Bounds.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "framework/Building/Buildable.h"
#include "framework/Gathering/Gatherable.h"
#include "framework/World/WorldEvents.h"
#include "framework/_Core/Player.h"

namespace Velmora {
namespace {

/// Somebody may have built there, or felled it because its leaves were in the way of his roof.
bool HasRoom(const Trekmont::ResourceGathering::Gatherable& tree) {
    constexpr float AboveTheCut = 0.8f, Room = 0.4f;
    // The sphere reaches from 0.4 to 1.2 above the gather point, so it stays clear of a low stump.
    // Whatever collider it does touch rules the tree out.
    if (!Engine::Physics::OverlapSphere(tree.GatherPoint() + Engine::Up * AboveTheCut, Room).empty()) return false;
    // Inactive ones count too, as the crown may be switched off while the tree is felled.
    const auto leaves = tree.m_Crown->GetInChildren<Engine::Collider>(Engine::Inactive::Include)->WorldBounds();
    const auto within = Engine::Physics::OverlapBox(leaves.Centre(), leaves.Size() * 0.5f);
    // Other trees may touch the leaves; only parts of something built forbid it.
    return std::ranges::none_of(within, [](const auto* solid) {
        return solid->Owner().template GetInParents<Trekmont::BuildingSystem::Buildable>();
    });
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
        // The distance is both the least allowed and the best so far: of trees at 5, 9 and 7 only
        // the one at 9 is taken. HasRoom comes last because it has to query the physics.
        if (!tree->IsSpent() || away < distance || !HasRoom(*tree)) continue;
        distance = away;
        farthest = tree.Get();
    }
    if (farthest) farthest->ResetHealth();
}

}  // namespace Velmora
