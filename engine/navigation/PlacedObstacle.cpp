/*
 * Turns the pose of an object into a hole in the mesh. The watcher callback only sets a flag;
 * HasMoved reads and clears it at the next update, which closes the hole or, after enough rest,
 * cuts a new one.
 */
#include "engine/navigation/PlacedObstacle.h"

#include <algorithm>
#include <utility>

#include "engine/navigation/NavMesh.h"
#include "engine/navigation/NavObstacle.h"

namespace Engine {
namespace {

constexpr float RestBeforeCutting = 0.25f;  // seconds

}  // namespace

// Counts as rested from the start, so that an obstacle that stays put is cut at its first update.
PlacedObstacle::PlacedObstacle(NavObstacle& owner) : owner(owner), restedFor(RestBeforeCutting) {
    owner.Owner().Watch(*this);
}
PlacedObstacle::~PlacedObstacle() { owner.Owner().Unwatch(*this); }

void PlacedObstacle::Update(NavMesh& mesh, float seconds) {
    if (HasMoved()) {
        Close(mesh);
        restedFor = 0;
    } else if (!hole) {
        restedFor += seconds;
        if (restedFor >= RestBeforeCutting) UpdateNow(mesh);
    }
}

bool PlacedObstacle::HasMoved() {
    constexpr float Trembling = 0.01f;  // metres, or as much of a turn
    if (!std::exchange(moved, false)) return false;
    const Mat4& now = owner.Owner().ToWorld();  // read, so that the next movement is reported
    float change = 0;
    for (int i = 0; i < 4; ++i) change = std::max(change, glm::distance(now[i], place[i]));
    // `place` stays as it is here, so small movements add up: three of 4 mm in the same direction
    // make 12 mm and count.
    if (change < Trembling) return false;
    place = now;
    return true;
}

void PlacedObstacle::UpdateNow(NavMesh& mesh) {
    // HasMoved comes first so that the flag is cleared even when there is no hole yet.
    if (!HasMoved() && hole) return;
    Close(mesh);
    restedFor = RestBeforeCutting;
    const auto& object = owner.Owner();
    place = object.ToWorld();
    const Mat4 pose = PoseMatrix(object.PointToWorld(owner.centre), object.Rotation());
    // Without the absolute value, a mirrored scale would swap the lower and upper bounds.
    const Vec3 half = glm::abs(owner.size * object.WorldScale()) * 0.5f;
    // A shelf with its underside at 1.5 and agents 1.8 tall give a block that starts at -0.3, so a
    // floor at 0 is cut.
    const auto bounds = Bounds{-half, half}.Transformed(pose);
    // People bump into what hangs lower than they are tall.
    hole = NavGeometry::Block{NavGeometry::Outline(pose, Vec3(0), half, mesh.Clearance()),
                              bounds.min.y - mesh.Settings().agentHeight, bounds.max.y, owner.isPassable};
    mesh.Add(*hole);
}

void PlacedObstacle::Close(NavMesh& mesh) {
    if (hole) mesh.Remove(*hole);
    hole.reset();
}

}  // namespace Engine
