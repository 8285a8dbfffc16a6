#pragma once

#include <cstdint>
#include <optional>
#include <vector>

#include "engine/core/Math.h"

namespace Engine {

enum class PathStatus { Invalid, Partial, Complete };

/// A path that was found. Keep it and pass it to FindPath again: while neither the mesh nor the ends have changed, that
/// costs next to nothing.
class NavPath {
public:
    PathStatus Status() const { return status; }
    /// The corners, start and end included.
    const std::vector<Vec3>& Corners() const { return corners; }
    float Length() const;

private:
    friend class Navigation;
    PathStatus status = PathStatus::Invalid;
    std::vector<Vec3> corners;
    std::vector<std::uint64_t> polygons;
    unsigned meshVersion = 0;
    Vec3 from{0};  // where the first leg began
    Vec3 to{0};
};

struct NavSettings {
    Vec3 min{-50, -1, -50};
    Vec3 max{50, 3, 50};
    float cellSize = 0.1f;
    float agentRadius = 0.25f;  // the player's: people get through wherever he does
    float agentHeight = 1.8f;
    float stepHeight = 0.25f;
};

/// Where people can walk. The ground is baked once per scene (from the colliders of the Ground and Wall layers);
/// NavObstacles cut holes into it while the game runs, a little each frame.
class Navigation {
public:
    /// Bakes what stands in the scene now, except obstacles.
    static void Bake(const NavSettings& settings = {});
    static void Clear();
    /// Makes all pending cuts at once instead of over some frames. For code that has moved a lot and needs paths right
    /// away.
    static void UpdateNow();
    /// Grows when the mesh changes.
    static unsigned Version();

    /// True only for a path that reaches its end. Ends a little off the mesh are snapped onto it; a partial path can
    /// still be read from `path`.
    static bool FindPath(Vec3 from, Vec3 to, NavPath& path);
    static std::optional<Vec3> Nearest(Vec3 point, float maxDistance = 1);
    /// The nearest ground on this side of the walls, also from inside furniture.
    static std::optional<Vec3> WayOut(Vec3 point);
    /// Hooks into the Loop.
    static void Start();

private:
    /// Whether the old path is still right for somebody who has walked on along it.
    static bool Continues(Vec3 from, Vec3 to, NavPath& path);
};

}  // namespace Engine
