#pragma once

#include <optional>

#include "engine/navigation/NavGeometry.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

class NavMesh;
class NavObstacle;

/// The hole that an obstacle cuts. It closes as soon as the obstacle moves and opens where that comes to rest, so that
/// carried furniture doesn't cut the mesh in each frame.
class PlacedObstacle : public IPoseWatcher {
public:
    explicit PlacedObstacle(NavObstacle& owner);
    ~PlacedObstacle() override;
    void OnPoseChanged(SceneObject&) override { moved = true; }

    void Update(NavMesh& mesh, float seconds);
    /// Cuts at once, moving or not.
    void UpdateNow(NavMesh& mesh);
    void Close(NavMesh& mesh);
    /// The mesh is gone, and the hole with it.
    void Forget() { hole.reset(); }

private:
    /// Ignores trembling: boxes that somebody brushed past do so for a while, and nobody may walk through them
    /// meanwhile.
    bool HasMoved();

    NavObstacle& owner;
    std::optional<NavGeometry::Block> hole;
    Mat4 place{0};  // where the hole was cut, or where the obstacle has moved since
    float restedFor;
    bool moved = false;
};

}  // namespace Engine
