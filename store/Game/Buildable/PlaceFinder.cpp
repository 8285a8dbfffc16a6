#include "store/Game/Buildable/PlaceFinder.h"

#include <algorithm>
#include <cmath>

#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Buildable/BuildableGround.h"
#include "store/Game/Buildable/Placeable.h"

namespace Velmora::Game {

using Engine::Physics;
using Engine::RayHit;
using Engine::Vec3;

std::optional<PlaceFinder::Place> PlaceFinder::Find(Vec3 way) const {
    const auto seen = Physics::Raycast(eye, way, reach, grounds);
    const auto hit = seen && StandsBelow(*seen) ? FootOf(*seen) : seen;
    return hit ? std::optional(Place{*hit, IsHidden(*seen)}) : std::nullopt;
}

bool PlaceFinder::IsUpright(const RayHit& hit) { return std::abs(hit.normal.y) < 0.5f; }

/// True behind a drinks machine, for example.
bool PlaceFinder::IsHidden(const RayHit& hit) const {
    const auto before = Physics::RaycastAll(eye, Engine::Normalized(hit.point - eye), hit.distance,
                                            Engine::MaskOf(Engine::Layers::Interactable));
    const auto& root = piece.Owner().Root();
    return std::ranges::any_of(before, [&root](const auto& each) { return &each.object->Root() != &root; });
}

/// Whether a piece aimed at a wall goes to its foot. Pieces that hang on walls stay up there, and so do those with a
/// fixed place, such as a box on its board.
bool PlaceFinder::StandsBelow(const RayHit& hit) const {
    const auto* place = hit.object->Get<BuildableGround>();
    const bool snaps = piece.snapToPivotSystem && place && place->snapToThisPivot;
    return IsUpright(hit) && !piece.HangsOnWalls() && !snaps;
}

std::optional<RayHit> PlaceFinder::FootOf(const RayHit& wall) const {
    constexpr float Gap = 0.01f, Storey = 4;
    const float clear = piece.gridSystem ? piece.gridSize / 2 + Gap : Gap;
    const Vec3 beside = wall.point + wall.normal * (DepthTowards(-wall.normal) + clear);
    const Vec3 viewer = eye - beside, along = glm::cross(wall.normal, Engine::Up);
    const auto reaches = [&](Vec3 side) { return glm::dot(viewer, side) < DepthTowards(side); };
    const auto foot = Physics::Raycast(beside, -Engine::Up, Storey, grounds);
    const bool standsInIt = reaches(wall.normal) && reaches(along) && reaches(-along);
    if (!standsInIt || !foot) return foot;
    auto within = wall;  // he can't place it there, but it stays out of his view
    within.point.y = foot->point.y;
    return within;
}

float PlaceFinder::DepthTowards(Vec3 side) const {
    const auto& moved = piece.Owner();  // may still be turning
    const Vec3 before = moved.Rotation() * (glm::inverse(aim) * side);
    float depth = 0;
    for (const auto& box : piece.BoxColliders()) {
        if (!box) continue;
        const auto& object = box->Owner();
        const Vec3 along = glm::abs(glm::inverse(object.Rotation()) * before);
        const float middle = glm::dot(object.PointToWorld(box->Centre()) - moved.Position(), before);
        depth = std::max(depth, middle + glm::dot(along, box->Size() * object.WorldScale()) / 2);
    }
    return depth;
}

}  // namespace Velmora::Game
