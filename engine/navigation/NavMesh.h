#pragma once

#include <DetourNavMesh.h>
#include <DetourNavMeshQuery.h>

#include <memory>
#include <vector>

#include "engine/core/Bounds.h"
#include "engine/navigation/NavGeometry.h"
#include "engine/navigation/Navigation.h"

struct rcCompactHeightfield;

namespace Engine {

/// The baked ground in square tiles, each of which can be cut again when a block in it comes or goes.
class NavMesh {
public:
    explicit NavMesh(const NavSettings& settings);
    ~NavMesh();

    /// To remove it, pass an equal block to Remove.
    void Add(const NavGeometry::Block& block);
    void Remove(const NavGeometry::Block& block);
    /// Cuts up to that many changed tiles; returns whether there were any.
    bool Update(int tiles);
    const NavSettings& Settings() const { return settings; }
    /// How close the mesh comes to obstacles. A gap just wide enough still holds a row of cells, whatever its
    /// direction.
    float Clearance() const { return settings.agentRadius - settings.cellSize * 0.71f; }

    struct Place {
        dtPolyRef polygon = 0;
        Vec3 point{0};
    };
    /// Nothing (polygon 0) when there is no ground within `reach`.
    Place Nearest(Vec3 point, float reach) const;
    /// As far towards `target` as the ground reaches, at the ground's height.
    Place Slide(const Place& from, Vec3 target) const;
    /// Whether nothing is in the way on a straight line.
    bool IsStraight(const Place& from, Vec3 to) const;
    bool IsValid(dtPolyRef polygon) const { return detour->isValidPolyRef(polygon); }
    PathStatus FindPath(const Place& from, const Place& to, std::vector<std::uint64_t>& polygons,
                        std::vector<Vec3>& corners) const;

private:
    struct Tile;
    /// Whether the straight way is open ground that people don't avoid. If so, adds the polygons that it crosses.
    bool GoStraight(const Place& from, Vec3 to, std::vector<std::uint64_t>& polygons) const;
    /// Moves a corner so that nobody's shoulder brushes it: farther out, or to the middle where there is little room.
    Vec3 OffsetCorner(const Place& corner, Vec3 before, Vec3 after) const;
    void BakeTile(Tile& tile, const NavGeometry& geometry);
    void CutTile(Tile& tile);
    template <class Visit>
    void ForTilesUnder(const NavGeometry::Block& block, Visit&& visit);

    NavSettings settings;
    int columns = 0;
    std::vector<std::unique_ptr<Tile>> tiles;
    std::vector<Tile*> changed;
    std::unique_ptr<dtNavMesh, void (*)(dtNavMesh*)> detour;
    std::unique_ptr<dtNavMeshQuery, void (*)(dtNavMeshQuery*)> query;
    dtQueryFilter filter;
};

}  // namespace Engine
