#include "framework/Building/PlacementFinder.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "framework/Building/Buildable.h"
#include "framework/Building/CharacterBuildController.h"
#include "framework/Building/Socket.h"

namespace Trekmont::BuildingSystem {

using Engine::Physics;
using Engine::Vec3;

const Engine::SceneObject& PlacementFinder::Eyes() const { return *building.Character()->ViewTransform(); }

// --- on another piece -----------------------------------------------------------------------------------------

Socket* PlacementFinder::FindSocket(float range) const {
    auto* nearest = FindNearestToSight(range);
    const auto* seen = FindPieceInView(nearest);
    auto* own = seen ? FindNearestToSight(range, seen) : nullptr;  // not one hidden behind the piece
    return own && (IsFree(*own) || !IsFree(*nearest)) ? own : nearest;
}

Socket* PlacementFinder::FindNearestToSight(float range, const Buildable* only, bool isSeen) const {
    const Vec3 place = building.Owner().Position();
    const auto& view = Eyes();
    Socket* best = nullptr;
    float bestAngle = 180;
    for (const auto* collider : Physics::OverlapSphere(place, range, building.m_BuildableMask)) {
        const auto* other = collider->Owner().Get<Buildable>();
        if (!other || (only && other != only)) continue;
        const bool mayLieAbove = piece.m_RequiresSockets && (!isSeen || other->IsAimedAt(Eyes()));
        for (const auto& socket : other->Sockets()) {
            const Vec3 at = socket->Owner().Position();
            if (!socket->SupportsBuildable(piece) || glm::distance(at, place) >= range) continue;
            const Vec3 way = at - view.Position();
            const float angle = Engine::Angle(view.Forward(), way);
            if (angle >= bestAngle) continue;
            // A player who aims at a wall, say, may mean the roof on top.
            const bool isAbove = mayLieAbove && IsAbove(way) && IsFree(*socket);
            const bool isInSight = angle < building.m_ViewAngleThreshold && !IsAside(way);
            // The place itself, even if its socket is far from the line of sight.
            if (!isAbove && !isInSight && !TestInSocket(*socket, [this] { return piece.IsAimedAt(Eyes()); })) continue;
            if (MeantSide(*socket) != socket.Get()) continue;
            if (isSeen ? !TestInSocket(*socket, [&] { return IsSeen(isAbove); }) : !IsFree(*socket)) continue;
            if (TestInSocket(*socket, [this] { return IsOverAnotherRoom(); })) continue;
            best = socket.Get();
            bestAngle = angle;
        }
    }
    return best;
}

/// None if it is farther away than the socket: the player may mean that, and only look past it.
Buildable* PlacementFinder::FindPieceInView(const Socket* socket) const {
    const auto& view = Eyes();
    const float reach = socket ? glm::distance(view.Position(), socket->Owner().Position()) : building.m_BuildRange;
    const auto hit = Physics::Raycast(view.Position(), view.Forward(), reach, building.m_BuildableMask);
    return hit ? hit->object->GetInParents<Buildable>() : nullptr;
}

/// The side facing the player, unless the piece fits only on the other.
Socket* PlacementFinder::MeantSide(Socket& socket) const {
    auto *before = &socket, *behind = socket.m_OtherSide.Get();
    if (!behind) return before;
    const Vec3 eyes = Eyes().Position();
    if (glm::distance(eyes, behind->Owner().Position()) < glm::distance(eyes, before->Owner().Position())) {
        std::swap(before, behind);
    }
    const auto fits = [this] { return piece.CanPlace(); };
    return TestInSocket(*before, fits) || !TestInSocket(*behind, fits) ? before : behind;
}

bool PlacementFinder::TestInSocket(const Socket& socket, const std::function<bool()>& question) const {
    auto& object = piece.Owner();
    const auto place = object.Position();
    const auto rotation = object.Rotation();
    SnapToSocket(socket);
    const bool answer = question();
    object.SetPose(place, rotation);
    return answer;
}

bool PlacementFinder::IsFree(const Socket& socket) const {
    return TestInSocket(socket,
                        [this] { return piece.CanPlace() && !piece.FindOccupant(building.m_OverlapCheckMask); });
}

bool PlacementFinder::IsAbove(Vec3 way) const { return glm::dot(way, Eyes().Up()) > 0; }
bool PlacementFinder::IsAside(Vec3 way) const {
    return std::abs(90 - Engine::Angle(Eyes().Right(), way)) >= building.m_AsideThreshold;
}

/// Whether more than an edge of it is visible, or would be if the player raised his eyes.
bool PlacementFinder::IsSeen(bool orAbove) const {
    constexpr float Part = 0.4f, Touching = 0.3f;  // pieces that it joins may cover it
    constexpr float Edge = 0.1f;                   // its width, which doesn't count, for each metre of distance
    const auto& view = Eyes();
    const auto& object = piece.Owner();
    const Vec3 eyes = object.PointToLocal(view.Position()), ahead = object.VectorToLocal(view.Forward());
    const auto& box = piece.m_LocalBounds;
    const glm::ivec3 parts = glm::max(glm::ivec3(box.Size() / Part), 1);
    const Vec3 half = box.Size() * 0.5f / Vec3(parts);
    for (int i = 0; i < parts.x * parts.y * parts.z; ++i) {
        const Vec3 part(i % parts.x, i / parts.x % parts.y, i / parts.x / parts.y);
        const Vec3 middle = box.min + half * (2.0f * part + 1.0f);
        // Close up, a part can fill the picture while its middle lies outside.
        const float away = glm::distance(eyes, middle);
        const Vec3 inner = glm::max(half - Edge * away, 0.0f);
        const Vec3 at = object.PointToWorld(glm::clamp(eyes + ahead * away, middle - inner, middle + inner));
        const Vec3 way = at - view.Position();
        const bool isAbove = orAbove && IsAbove(way) && !IsAside(way);
        if (!isAbove && !Engine::Camera::Sees({at, at})) continue;
        // To its middle: the near end may be almost in a wall that hides the rest.
        const Vec3 toMiddle = (object.PointToWorld(middle) - view.Position()) / away;
        const float clear = std::max(away - Touching, 0.0f);
        if (!Physics::Raycast(view.Position(), toMiddle, clear, building.m_FreePlacementMask)) return true;
    }
    return false;
}

/// True for a roof that is already there, unless the player stands below it: its walls offer it to other rooms, too.
bool PlacementFinder::IsOverAnotherRoom() const {
    if (piece.m_SpacesToOccupy != SocketType::Roof || !piece.FindOccupant(building.m_OverlapCheckMask)) return false;
    const Vec3 below = piece.Owner().PointToLocal(building.Owner().Position());
    const auto& box = piece.m_LocalBounds;
    return below.x < box.min.x || below.x > box.max.x || below.z < box.min.z || below.z > box.max.z;
}

void PlacementFinder::SnapToSocket(const Socket& socket) const {
    const auto& offset = *socket.GetBuildableOffset(piece.m_PlaceableName);
    piece.Owner().SetPose(socket.PlaceOf(offset),
                          socket.Parent().Owner().Rotation() * Engine::FromEuler(offset.m_RotationOffset));
}

// --- on the ground, or on boards ------------------------------------------------------------------------------

Engine::Collider* PlacementFinder::DoFreePlacement(float rotation) const {
    const auto& body = building.Owner();
    const auto& view = Eyes();
    const float range = building.m_BuildRange;
    const auto grounds = building.m_FreePlacementMask;
    auto& object = piece.Owner();
    Vec3 place = body.Position() + body.Forward() * range;
    // Things that can't be built on still hide what is behind them.
    const auto solid = grounds | Engine::MaskOf(Engine::Layers::Interactable);
    auto hit = Physics::Raycast(view.Position(), view.Forward(), range, solid);
    const bool isAimed = hit.has_value();
    const bool standsAlone = piece.m_BuildableType == BuildableType::Free;
    constexpr float Flat = 0.8f;  // the upper edge of a board in a wall isn't
    if (!piece.m_RequiresSockets && hit && hit->normal.y < Flat) {
        // Nothing hangs on a wall: it goes onto the floor in front.
        const Vec3 before = hit->point + Vec3(hit->normal.x, 0, hit->normal.z) * 0.05f;
        if (const auto floor = Physics::Raycast(before, {0, -1, 0}, range, solid)) hit = floor;
    }
    if (hit) {
        place = hit->point;
        if (standsAlone) place.y = std::max(place.y, HeightOfBoards(place));
    } else {
        constexpr float Above = 0.25f;
        hit = Physics::Raycast(object.Position() + Vec3(0, Above, 0), {0, -1, 0}, 1, grounds);
        if (hit) place.y = hit->point.y;
    }
    float facing = building.m_FollowCharacterRotation ? body.Euler().y : 0;
    const auto* floor = hit && standsAlone ? hit->object->GetInParents<Buildable>() : nullptr;
    // Straight on a cabin's floor, or on another crate.
    if (floor) facing = std::remainder(floor->Owner().Euler().y, building.m_RotationSpeed);
    object.SetPose(place + Vec3(0, piece.m_VerticalOffset, 0), Engine::FromEuler({0, facing + rotation, 0}));
    if (standsAlone) SlideOffWalls();
    return hit && (isAimed || IsSeen()) ? hit->collider : nullptr;
}

/// In case the player looked into the gap between two boards.
float PlacementFinder::HeightOfBoards(Vec3 place) const {
    constexpr float Thick = 0.06f, Wider = 0.04f;
    const Vec3 above = place + Vec3(0, Thick + 1.2f * Wider, 0);
    const auto floor = Physics::SphereCast(above, Wider, {0, -1, 0}, above.y - place.y, building.m_FreePlacementMask);
    return floor ? above.y - floor->distance - Wider : place.y;
}

/// Pushes the piece back out of the walls that its sides reach into, as a hand would put it down.
void PlacementFinder::SlideOffWalls() const {
    auto& object = piece.Owner();
    const auto& box = piece.m_LocalBounds;
    const Vec3 half = box.Size() * (0.5f / piece.m_BoundsScale);
    for (const Vec3 end : {Vec3(half.x, 0, 0), Vec3(-half.x, 0, 0), Vec3(0, 0, half.z), Vec3(0, 0, -half.z)}) {
        const Vec3 way = object.VectorToWorld(end);
        const float length = glm::length(way);
        const auto wall =
            Physics::Raycast(object.PointToWorld(box.Centre()), way / length, length, building.m_BuildableMask);
        if (wall) object.SetPosition(object.Position() - way * (1 - wall->distance / length));
    }
}

}  // namespace Trekmont::BuildingSystem
