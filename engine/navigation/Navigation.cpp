/*
 * Answers path and position queries against the one mesh in NavigationWorld, and hooks that world
 * into the Loop. FindPath first lets Continues try to keep the path it is given, which drops the
 * corners already passed and moves the start up to the walker. Only if that is refused does it
 * search the mesh again. The mesh version stored in the path shows whether its polygons have to be
 * checked anew.
 */
#include "engine/navigation/Navigation.h"

#include <algorithm>
#include <utility>

#include "engine/core/DistanceToLine.h"
#include "engine/navigation/NavigationWorld.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"

namespace Engine {
namespace {

/// How far somebody may stray from the path before a new one is looked for.
constexpr float Stray = 0.25f;
constexpr float SamePlace = 0.05f;
/// How far off the mesh the ends may be.
constexpr float SnapReach = 0.5f;

float Apart(Vec3 a, Vec3 b) { return glm::distance(Vec2(a.x, a.z), Vec2(b.x, b.z)); }

// Height may differ ten times as much as the place on the ground.
bool IsSamePlace(Vec3 a, Vec3 b) { return Apart(a, b) < SamePlace && std::abs(a.y - b.y) < 0.5f; }

}  // namespace

float NavPath::Length() const {
    float length = 0;
    for (std::size_t i = 1; i < corners.size(); ++i) length += glm::distance(corners[i - 1], corners[i]);
    return length;
}

void Navigation::Bake(const NavSettings& settings) { NavigationWorld::Get().Bake(settings); }
void Navigation::Clear() { NavigationWorld::Get().Clear(); }
void Navigation::UpdateNow() { NavigationWorld::Get().UpdateNow(); }
unsigned Navigation::Version() { return NavigationWorld::Get().Version(); }

// May have dropped corners already when it returns false, so the caller then has to search anew.
bool Navigation::Continues(Vec3 from, Vec3 to, NavPath& path) {
    const auto& world = NavigationWorld::Get();
    if (!IsSamePlace(to, path.to)) return false;
    if (path.meshVersion != world.Version()) {
        // A complete path stays complete while none of its own ground was cut again.
        const auto isValid = [&](auto polygon) { return world.Mesh()->IsValid(static_cast<dtPolyRef>(polygon)); };
        if (path.status != PathStatus::Complete || !std::all_of(path.polygons.begin(), path.polygons.end(), isValid)) {
            return false;
        }
        // Spares the polygon check until the mesh changes again.
        path.meshVersion = world.Version();
    }
    // Answered before any corner is read. A failed search isn't repeated while the mesh and both
    // ends stay the same.
    if (path.status == PathStatus::Invalid) return IsSamePlace(from, path.from);

    auto& corners = path.corners;
    const auto passed = [&] {
        constexpr float Reached = 1e-4f;  // from there, no direction leads to it
        const float left = Apart(from, corners[1]);
        // The product turns negative beyond the corner: with a leg from x = 0 to x = 2 and
        // somebody at 2.1, it is -0.1 * 2.
        if (left < Reached || glm::dot(corners[1] - from, corners[1] - path.from) <= 0) return true;
        if (left >= SamePlace) return false;
        // If the next leg still cuts the corner, somebody who sets out here would push against the furniture for ever.
        const auto& mesh = *world.Mesh();
        return mesh.IsStraight(mesh.Nearest(from, SnapReach), corners[2]);
    };
    // With more than two corners, corners[2] exists for `passed`, and a leg is left afterwards.
    while (corners.size() > 2 && Apart(from, corners[1]) < Stray && passed()) {
        path.from = corners[1];
        corners.erase(corners.begin());
    }
    // Takes the height out, so that straying is measured on the ground alone; height has its own,
    // wider limit below.
    const Vec3 level(1, 0, 1);
    const float astray = DistanceToLine(from * level, path.from * level, corners[1] * level);
    if (astray > Stray || std::abs(from.y - corners[0].y) > 1) return false;
    corners[0] = from;
    return true;
}

bool Navigation::FindPath(Vec3 from, Vec3 to, NavPath& path) {
    const auto* mesh = NavigationWorld::Get().Mesh();
    if (!mesh) {
        path = {};
        return false;
    }
    if (!Continues(from, to, path)) {
        path.status =
            mesh->FindPath(mesh->Nearest(from, SnapReach), mesh->Nearest(to, SnapReach), path.polygons, path.corners);
        path.meshVersion = Version();
        path.from = from;
        path.to = to;
    }
    return path.status == PathStatus::Complete;
}

std::optional<Vec3> Navigation::Nearest(Vec3 point, float maxDistance) {
    const auto* mesh = NavigationWorld::Get().Mesh();
    const auto place = mesh ? mesh->Nearest(point, maxDistance) : NavMesh::Place{};
    return place.polygon ? std::optional(place.point) : std::nullopt;
}

std::optional<Vec3> Navigation::WayOut(Vec3 point) {
    constexpr float Far = 5, Ring = 0.25f, Around = 15;
    const auto isThisSide = [&](Vec3 place) {
        // The ray runs level, since `way` takes the height of `point`; only the Wall layer can
        // block it.
        const Vec3 chest = point + Up, way = Vec3(place.x, point.y, place.z) - point;
        return !Physics::Raycast(chest, way, glm::length(way), MaskOf(Layers::Wall));
    };
    const auto nearest = Nearest(point, Far);
    if (!nearest || isThisSide(*nearest)) return nearest;
    for (float distance = Ring; distance < Far; distance += Ring) {
        for (float turn = 0; turn < 360; turn += Around) {
            // The small search distance keeps each answer close to its ring, so that nearer ground
            // is found before farther ground.
            const auto place = Nearest(point + FromEuler({0, turn, 0}) * Forward * distance, Ring / 2);
            if (place && isThisSide(*place)) return place;
        }
    }
    return std::nullopt;
}

void Navigation::Start() {
    Clear();
    static bool started = false;
    // Later calls only clear; hooking in again would add the same callbacks twice.
    if (std::exchange(started, true)) return;
    Loop::On(Stage::Navigation, [] { NavigationWorld::Get().Step(Time::Delta()); });
    Loop::On(Stage::SceneChange, [] { Clear(); });
}

}  // namespace Engine
