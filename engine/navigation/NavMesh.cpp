/*
 * Bakes collider geometry into tiles of walkable polygons with Recast and answers path questions
 * on them through Detour. The constructor collects the geometry once; BakeTile keeps each tile's
 * open floor, and CutTile stamps the current blocks into it and replaces its polygons. Add and
 * Remove just edit block lists and queue tiles, so questions see a change after Update has cut
 * those tiles. The questions share one Detour query with its search memory, so they must not run
 * on several threads at once, although they are const.
 */
#include "engine/navigation/NavMesh.h"

#include <DetourNavMeshBuilder.h>
#include <Recast.h>

#include <algorithm>
#include <bit>
#include <cmath>
#include <utility>

#include "engine/core/Log.h"
#include "engine/core/ParallelFor.h"

namespace Engine {
namespace {

// At a cell size of 0.1, a tile is 6.4 wide.
constexpr int TileCells = 64;
/// Fine steps in height, so that people neither sink in nor float.
constexpr float CellHeight = 0.02f;
/// Ground that people prefer to avoid, and how many times as long a way across it counts.
constexpr unsigned char Busy = 1;
constexpr float BusyCost = 6;
// The most that a Detour polygon can hold.
constexpr int CornersPerPolygon = 6;
constexpr int LongestPath = 4096;
/// Polygons that a search may look at. A whole town has some ten thousand; a search that runs out finds only part of
/// the way.
constexpr int MostSearched = 1 << 15;

// Recast and Detour objects must go back through their own free functions, not delete.
template <class T>
using Owned = std::unique_ptr<T, void (*)(T*)>;

struct Cells {
    explicit Cells(const NavSettings& settings)
        : radius(static_cast<int>(settings.agentRadius / settings.cellSize) - 1),  // a wall fills whole cells
          height(static_cast<int>(std::ceil(settings.agentHeight / CellHeight))),
          climb(static_cast<int>(settings.stepHeight / CellHeight)),
          border(radius + 3) {}
    int radius;
    int height;
    int climb;
    int border;  // cells around a tile that shape its edge
};

// Outlines must be convex and not empty. Recast skips cells that are already closed, so a passable
// block can't reopen what a solid one closed, whatever their order.
void CutOut(const std::vector<NavGeometry::Block>& blocks, rcContext& context, rcCompactHeightfield& ground) {
    for (const auto& block : blocks) {
        rcMarkConvexPolyArea(&context, &block.outline[0].x, static_cast<int>(block.outline.size()), block.bottom,
                             block.top, block.isPassable ? Busy : RC_NULL_AREA, ground);
    }
}

}  // namespace

/// The open floor of a tile without any blocks, and the blocks that stand on it now.
struct NavMesh::Tile {
    int x;
    int z;
    // Stays null where nobody can walk; CutTile then adds no polygons.
    Owned<rcCompactHeightfield> ground{nullptr, rcFreeCompactHeightfield};
    // The areas before any block from Add, since cutting overwrites those in ground.
    std::vector<unsigned char> openAreas;
    std::vector<NavGeometry::Block> blocks;
    dtTileRef inDetour = 0;
    // True while the tile waits in `changed`, so that it is queued once.
    bool isChanged = false;
};

NavMesh::NavMesh(const NavSettings& wanted)
    : settings(wanted), detour(dtAllocNavMesh(), dtFreeNavMesh), query(dtAllocNavMeshQuery(), dtFreeNavMeshQuery) {
    // Crossing 2 m of busy ground counts as 12 m, so a detour shorter than that wins.
    filter.setAreaCost(Busy, BusyCost);
    // Heights are rounded up to whole cells. This way the floor at 0 stays at 0.
    settings.min.y = std::floor(settings.min.y / CellHeight) * CellHeight + 1e-4f;
    const float tileSize = TileCells * settings.cellSize;
    const auto count = [&](float length) { return std::max(1, static_cast<int>(std::ceil(length / tileSize))); };
    columns = count(settings.max.x - settings.min.x);
    const int rows = count(settings.max.z - settings.min.z);

    dtNavMeshParams parameters{};
    std::copy_n(&settings.min.x, 3, parameters.orig);
    parameters.tileWidth = parameters.tileHeight = tileSize;
    parameters.maxTiles = columns * rows;
    // A 32-bit Detour reference needs 10 bits to tell old tiles from new, which leaves 22 for tile
    // and polygon. 256 tiles allow the full 1024 polygons each; 5000 tiles take 13 bits and leave
    // 512.
    parameters.maxPolys =
        1 << std::min(10, 22 - static_cast<int>(std::bit_width(static_cast<unsigned>(parameters.maxTiles))));
    if (dtStatusFailed(detour->init(&parameters)) || dtStatusFailed(query->init(detour.get(), MostSearched))) {
        Log::Error("the navigation mesh is too large");
        return;
    }
    const auto geometry = NavGeometry::Collect({settings.min, settings.max});
    // Row by row, because ForTilesUnder finds a tile at z * columns + x.
    for (int z = 0; z < rows; ++z) {
        for (int x = 0; x < columns; ++x) {
            auto& tile = *tiles.emplace_back(std::make_unique<Tile>());
            tile.x = x;
            tile.z = z;
        }
    }
    // Baking writes to its own tile alone and can run in parallel. Cutting changes the shared
    // Detour mesh, so it follows one tile at a time.
    ParallelFor(static_cast<int>(tiles.size()), [&](int i) { BakeTile(*tiles[i], geometry); });
    for (const auto& tile : tiles) CutTile(*tile);
}

// Defined here because Tile is incomplete in the header.
NavMesh::~NavMesh() = default;

void NavMesh::BakeTile(Tile& tile, const NavGeometry& geometry) {
    const Cells cells(settings);
    const float cell = settings.cellSize;
    const float tileSize = TileCells * cell;
    const float border = static_cast<float>(cells.border) * cell;
    Bounds region;
    // The region reaches past the tile by the border, so that walls just outside shape its edge as
    // they do the neighbour's, and the two meet.
    region.min = {settings.min.x + tile.x * tileSize - border, settings.min.y,
                  settings.min.z + tile.z * tileSize - border};
    region.max = {region.min.x + tileSize + border * 2, settings.max.y, region.min.z + tileSize + border * 2};

    const int size = TileCells + cells.border * 2;
    rcContext context(false);
    const Owned<rcHeightfield> solid(rcAllocHeightfield(), rcFreeHeightField);
    rcCreateHeightfield(&context, *solid, size, size, &region.min.x, &region.max.x, cell, CellHeight);
    bool empty = true;
    for (const auto& [corners, walkable] : geometry.triangles) {
        Bounds bounds{corners[0], corners[0]};
        bounds.Include(corners[1]);
        bounds.Include(corners[2]);
        if (!bounds.Overlaps(region)) continue;
        rcRasterizeTriangle(&context, &corners[0].x, &corners[1].x, &corners[2].x,
                            walkable ? RC_WALKABLE_AREA : RC_NULL_AREA, *solid, cells.climb);
        empty = false;
    }
    if (empty) return;
    // The order matters. The first filter opens low things that people can step onto, such as
    // kerbs; the next ones close ledges and places without headroom. Run later, the first could
    // reopen a ledge.
    rcFilterLowHangingWalkableObstacles(&context, cells.climb, *solid);
    rcFilterLedgeSpans(&context, cells.height, cells.climb, *solid);
    rcFilterWalkableLowHeightSpans(&context, cells.height, *solid);

    Owned<rcCompactHeightfield> ground(rcAllocCompactHeightfield(), rcFreeCompactHeightfield);
    rcBuildCompactHeightfield(&context, cells.height, cells.climb, *solid, *ground);
    // Before the erosion, so that people keep their distance from these blocks as they do from
    // other walls.
    CutOut(geometry.blocks, context, *ground);
    rcErodeWalkableArea(&context, cells.radius, *ground);
    tile.openAreas.assign(ground->areas, ground->areas + ground->spanCount);
    if (std::all_of(tile.openAreas.begin(), tile.openAreas.end(), [](auto area) { return area == RC_NULL_AREA; }))
        return;
    tile.ground = std::move(ground);
}

void NavMesh::CutTile(Tile& tile) {
    tile.isChanged = false;
    // Detour refuses a second tile in the same place, so the old one goes first. The reference
    // becomes 0 at once, which stays right if a return below leaves the tile without polygons.
    if (tile.inDetour) detour->removeTile(std::exchange(tile.inDetour, 0), nullptr, nullptr);
    if (!tile.ground) return;

    const Cells cells(settings);
    rcContext context(false);
    auto& ground = *tile.ground;
    // Cutting can only close or mark cells. Without this fresh copy, the hole of a removed block
    // would remain.
    std::copy(tile.openAreas.begin(), tile.openAreas.end(), ground.areas);
    // No erosion follows here, so the outlines of these blocks must already include the distance
    // to keep.
    CutOut(tile.blocks, context, ground);
    constexpr int SmallestRegion = 30, MergedRegion = 400;  // cells
    constexpr float EdgeError = 1.1f;
    const Owned<rcContourSet> contours(rcAllocContourSet(), rcFreeContourSet);
    const Owned<rcPolyMesh> mesh(rcAllocPolyMesh(), rcFreePolyMesh);
    // Monotone regions need no distance field, which saves a step on each cut. A tile that blocks
    // cover completely ends here and stays empty.
    if (!rcBuildRegionsMonotone(&context, ground, cells.border, SmallestRegion, MergedRegion) ||
        !rcBuildContours(&context, ground, EdgeError, 0, *contours) ||
        !rcBuildPolyMesh(&context, *contours, CornersPerPolygon, *mesh) || mesh->npolys == 0) {
        return;
    }
    // Detour's filter passes over polygons without flags.
    std::fill_n(mesh->flags, mesh->npolys, 1);

    dtNavMeshCreateParams parameters{};
    parameters.verts = mesh->verts;
    parameters.vertCount = mesh->nverts;
    parameters.polys = mesh->polys;
    parameters.polyFlags = mesh->flags;
    parameters.polyAreas = mesh->areas;
    parameters.polyCount = mesh->npolys;
    parameters.nvp = mesh->nvp;
    parameters.tileX = tile.x;
    parameters.tileY = tile.z;
    std::copy_n(mesh->bmin, 3, parameters.bmin);
    std::copy_n(mesh->bmax, 3, parameters.bmax);
    parameters.walkableHeight = settings.agentHeight;
    parameters.walkableRadius = settings.agentRadius;
    parameters.walkableClimb = settings.stepHeight;
    parameters.cs = mesh->cs;
    parameters.ch = mesh->ch;
    parameters.buildBvTree = true;
    unsigned char* data = nullptr;
    int size = 0;
    if (!dtCreateNavMeshData(&parameters, &data, &size)) return;
    // Once added, the data belongs to Detour, which frees it with the tile. After a failure it is
    // still ours to free.
    if (dtStatusFailed(detour->addTile(data, size, DT_TILE_FREE_DATA, 0, &tile.inDetour))) dtFree(data);
}

// --- blocks ---------------------------------------------------------------------------------------------------

template <class Visit>
void NavMesh::ForTilesUnder(const NavGeometry::Block& block, Visit&& visit) {
    Bounds bounds{block.outline[0], block.outline[0]};
    for (const Vec3 point : block.outline) bounds.Include(point);
    const float tileSize = TileCells * settings.cellSize;
    // A block near a seam also lies in the neighbour's border. With tiles of 6.4 and a border of
    // 0.5, one from 6.1 to 6.3 reaches 6.8 and so changes tiles 0 and 1.
    const float border = static_cast<float>(Cells(settings).border) * settings.cellSize;
    const int rows = static_cast<int>(tiles.size()) / columns;
    const auto tileAt = [&](float place, float start, int count) {
        return std::clamp(ToInt(std::floor((place - start) / tileSize)), 0, count - 1);
    };
    if (tiles.empty()) return;
    for (int z = tileAt(bounds.min.z - border, settings.min.z, rows);
         z <= tileAt(bounds.max.z + border, settings.min.z, rows); ++z) {
        for (int x = tileAt(bounds.min.x - border, settings.min.x, columns);
             x <= tileAt(bounds.max.x + border, settings.min.x, columns); ++x) {
            auto& tile = *tiles[z * columns + x];
            visit(tile);
            if (!std::exchange(tile.isChanged, true)) changed.push_back(&tile);
        }
    }
}

void NavMesh::Add(const NavGeometry::Block& block) {
    ForTilesUnder(block, [&](Tile& tile) { tile.blocks.push_back(block); });
}

void NavMesh::Remove(const NavGeometry::Block& block) {
    ForTilesUnder(block, [&](Tile& tile) {
        // Compares every number exactly. A block that was added twice needs two removals.
        const auto found = std::find(tile.blocks.begin(), tile.blocks.end(), block);
        if (found != tile.blocks.end()) tile.blocks.erase(found);
    });
}

bool NavMesh::Update(int count) {
    // Tiles that changed first are cut first, and the rest wait for later calls. Cutting makes the
    // tile's old polygon references invalid; IsValid tells.
    const auto now = std::min<std::size_t>(changed.size(), count);
    for (std::size_t i = 0; i < now; ++i) CutTile(*changed[i]);
    changed.erase(changed.begin(), changed.begin() + now);
    return now > 0;
}

// --- questions ------------------------------------------------------------------------------------------------

NavMesh::Place NavMesh::Nearest(Vec3 point, float reach) const {
    // Searches at least 1 up and down, so that even a tiny reach finds the floor under a point
    // slightly above it.
    const Vec3 extents(reach, std::max(reach, 1.0f), reach);
    Place place;
    query->findNearestPoly(&point.x, &extents.x, &filter, &place.polygon, &place.point.x);
    const Vec2 aside(place.point.x - point.x, place.point.z - point.z);
    // The search covers a box, whose corners lie beyond the reach: with reach 1, a point 0.9 away
    // along both x and z is 1.27 away and is refused. Height doesn't count.
    if (!place.polygon || glm::length(aside) > reach) return {0, point};
    return place;
}

NavMesh::Place NavMesh::Slide(const Place& from, Vec3 target) const {
    constexpr int Most = 16;
    dtPolyRef visited[Most];
    int count = 0;
    Place place = from;
    query->moveAlongSurface(from.polygon, &from.point.x, &target.x, &filter, &place.point.x, visited, &count, Most);
    // A target right on the seam of two polygons counts as outside both, and the nearest wall may be metres away, or
    // right here.
    constexpr float Seam = 0.01f, Exactly = 1e-5f;
    const auto missing = [&](Vec3 point) { return glm::distance(Vec2(point.x, point.z), Vec2(target.x, target.z)); };
    // Two signs of a wrong answer: the move ended farther from the target than it began, or it
    // stopped short although the straight way is clear. Then the target itself is looked up, and
    // without ground there the place stays where it was.
    const bool leaps = missing(place.point) > missing(from.point) + Seam;
    if (leaps || (missing(place.point) > Exactly && IsStraight(Nearest(from.point, Seam), target))) {
        const Place there = Nearest(target, Seam);
        return there.polygon ? there : from;
    }
    if (count > 0) place.polygon = visited[count - 1];
    // Detour's move doesn't follow the ground's height, so it is read from the polygon afterwards.
    float height = place.point.y;
    if (dtStatusSucceed(query->getPolyHeight(place.polygon, &place.point.x, &height))) place.point.y = height;
    return place;
}

bool NavMesh::IsStraight(const Place& from, Vec3 to) const {
    // Stays 0 when the start is invalid, which counts as blocked. Detour sets a huge value when
    // the ray meets no wall. The ray is flat, so the height of `to` plays no part.
    float reached = 0;
    Vec3 normal;
    query->raycast(from.polygon, &from.point.x, &to.x, &filter, &reached, &normal.x, nullptr, nullptr, 0);
    return reached >= 1;
}

bool NavMesh::GoStraight(const Place& from, Vec3 to, std::vector<std::uint64_t>& polygons) const {
    constexpr int Most = 64;
    constexpr float SameFloor = 0.5f, NothingToAvoid = 1.01f;
    dtPolyRef crossed[Most];
    dtRaycastHit ray{};
    ray.path = crossed;
    ray.maxPath = Most;
    const auto found = query->raycast(from.polygon, &from.point.x, &to.x, &filter, DT_RAYCAST_USE_COSTS, &ray);
    // More than 64 polygons also counts as not straight, since the list would be incomplete.
    if (dtStatusFailed(found) || dtStatusDetail(found, DT_BUFFER_TOO_SMALL) || ray.t < 1 || ray.pathCount == 0)
        return false;
    // Ordinary ground costs its length. On a way of 10 with 0.5 of it busy, the cost is 9.5 + 3 =
    // 12.5, above the 10.1 allowed.
    if (ray.pathCost > glm::distance(from.point, to) * NothingToAvoid) return false;
    // The flat ray may have ended on the floor below or above the target, so the heights are
    // compared.
    float height = from.point.y;
    query->getPolyHeight(crossed[ray.pathCount - 1], &to.x, &height);
    if (std::abs(height - to.y) > SameFloor) return false;
    polygons.insert(polygons.end(), crossed, crossed + ray.pathCount);
    return true;
}

Vec3 NavMesh::OffsetCorner(const Place& corner, Vec3 before, Vec3 after) const {
    constexpr float Berth = 0.15f;
    // Points away from the inside of the bend: arriving along +x and leaving along +z gives a
    // direction between +x and -z.
    const Vec3 outwards = Normalized(Normalized(corner.point - before) - Normalized(after - corner.point));
    // Tries twice the berth and goes half of what it got: 0.15 in the open, or 0.1 where a wall
    // stands 0.2 away.
    const Vec3 outside = glm::mix(corner.point, Slide(corner, corner.point + outwards * Berth * 2.0f).point, 0.5f);
    const Place place = Slide(corner, outside);
    // The shift must not push either leg into a wall; otherwise the corner stays.
    return IsStraight(place, before) && IsStraight(place, after) ? place.point : corner.point;
}

PathStatus NavMesh::FindPath(const Place& from, const Place& to, std::vector<std::uint64_t>& polygons,
                             std::vector<Vec3>& corners) const {
    polygons.clear();
    corners.clear();
    if (!from.polygon || !to.polygon) return PathStatus::Invalid;
    dtPolyRef way[LongestPath];
    int length = 0;
    query->findPath(from.polygon, to.polygon, &from.point.x, &to.point.x, &filter, way, &length, LongestPath);
    if (length == 0) return PathStatus::Invalid;
    // An unreachable target or a full buffer leaves a way that ends elsewhere. The path then leads
    // to the point of its last polygon closest to the target.
    const bool complete = way[length - 1] == to.polygon;
    Vec3 end = to.point;
    if (!complete) query->closestPointOnPoly(way[length - 1], &to.point.x, &end.x, nullptr);

    constexpr int MostCorners = 1024;
    static_assert(sizeof(Vec3) == 3 * sizeof(float));
    Vec3 found[MostCorners];
    dtPolyRef entered[MostCorners];
    int count = 0;
    query->findStraightPath(&from.point.x, &end.x, way, length, &found[0].x, nullptr, entered, &count, MostCorners);
    if (count == 0) return PathStatus::Invalid;
    // GoStraight appends its shortcuts to these, so the list covers all ground that the path may
    // cross but isn't in walking order and can hold duplicates.
    polygons.assign(way, way + length);
    corners.push_back(found[0]);
    // The search measures paths through the middles of the edges that they cross, so it may make a detour around a long
    // edge. Corners that a straight line makes needless are left out.
    for (int last = 0, i = 1; i < count; ++i) {
        // `last` is the last corner kept. With corners A, B, C, D, a clear line from A to C drops
        // B, and then A to D is tried. The end is neither dropped nor moved.
        const bool isEnd = i + 1 == count;
        if (!isEnd && GoStraight({entered[last], found[last]}, found[i + 1], polygons)) continue;
        corners.push_back(isEnd ? found[i] : OffsetCorner({entered[i], found[i]}, corners.back(), found[i + 1]));
        last = i;
    }
    // A path has at least two corners, even if it leads nowhere.
    if (count == 1) corners.push_back(found[0]);  // already there
    // A full corner buffer may have lost the end, so it counts as partial.
    return complete && count < MostCorners ? PathStatus::Complete : PathStatus::Partial;
}

}  // namespace Engine
