#include "engine/navigation/NavAgent.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/navigation/NavigationWorld.h"
#include "engine/scene/SceneObject.h"

namespace Engine {
namespace {

/// What counts as there for those who want to stop exactly on the spot.
constexpr float Closest = 0.02f;

Vec3 Flat(Vec3 vector) { return {vector.x, 0, vector.z}; }

}  // namespace

void NavAgent::OnEnable() {
    NavigationWorld::Get().Add(*this);
    Warp(Owner().Position());
}

void NavAgent::OnDisable() {
    NavigationWorld::Get().Remove(*this);
    Stop();
}

void NavAgent::SetDestination(Vec3 target) {
    const bool same = glm::distance(target, destination) < Closest;
    if (same && hasPath) return;
    // Told again to go where it rests, it rests on, unless the way may have become free.
    const bool best = path.Status() == PathStatus::Complete || goalVersion == Navigation::Version();
    if (same && arrived && best && glm::distance(nextPosition, goal) <= std::max(stoppingDistance, Closest) * 2) return;
    destination = target;
    goalVersion = 0;
    arrived = false;
    hasPath = IsActiveAndEnabled();
    if (hasPath) Plan();
}

void NavAgent::Stop() {
    hasPath = arrived = false;
    velocity = Vec3(0);
    steeringTarget = nextPosition;
}

void NavAgent::Arrive() {
    Stop();
    arrived = true;
}

float NavAgent::RemainingDistance() const { return hasPath ? path.Length() : 0; }

void NavAgent::SetNextPosition(Vec3 value) { GoTo(value); }

void NavAgent::Warp(Vec3 position) {
    polygon = 0;
    GoTo(position);
    Stop();
    if (updatePosition) Owner().SetPosition(position);
    written = Owner().Position();
}

/// Along the ground as far as there is any; who stands off the mesh moves freely.
void NavAgent::GoTo(Vec3 place) {
    constexpr float OneStride = 1;
    const auto* mesh = NavigationWorld::Get().Mesh();
    NavMesh::Place next{0, place};
    const auto under = static_cast<dtPolyRef>(polygon);
    if (mesh && under && mesh->IsValid(under) && glm::distance(nextPosition, place) < OneStride) {
        next = mesh->Slide({under, nextPosition}, place);
    } else if (mesh) {
        next = mesh->Nearest(place, Closest * 2);
    }
    polygon = next.polygon;
    nextPosition = next.point;
}

void NavAgent::Plan() {
    const auto version = Navigation::Version();
    if (std::exchange(goalVersion, version) != version) {
        constexpr float Far = 5;
        const auto near = Navigation::Nearest(destination, 0.5f);
        goal = near ? *near : Navigation::Nearest(destination, Far).value_or(destination);
    }
    Navigation::FindPath(nextPosition, goal, path);
    hasPath = path.Status() != PathStatus::Invalid;
    steeringTarget = hasPath ? path.Corners()[1] : nextPosition;
}

void NavAgent::Step(float seconds, const std::vector<NavAgent*>& all, std::size_t self) {
    if (updatePosition && Owner().Position() != written) {  // carried, or put elsewhere
        GoTo(written = Owner().Position());
    }
    if (!hasPath || speed <= 0) {
        velocity = Vec3(0);
        return;
    }
    const auto* mesh = NavigationWorld::Get().Mesh();
    const bool onMesh = mesh->IsValid(static_cast<dtPolyRef>(polygon));
    Vec3 wanted(0);
    if (onMesh) {
        Plan();
        if (!hasPath || path.Length() <= std::max(stoppingDistance, Closest)) return Arrive();
        wanted = Steer(all, self);
    } else {  // furniture was put down here: straight out of it
        constexpr float Far = 3;
        const auto back = mesh->Nearest(nextPosition, Far);
        if (!back.polygon) return Stop();
        steeringTarget = back.point;
        wanted = Normalized(back.point - nextPosition) * speed;
    }
    velocity = MoveTowards(velocity, stopped ? Vec3(0) : wanted, acceleration * seconds);
    if (velocity == Vec3(0)) return;

    const Vec3 before = nextPosition;
    GoTo(nextPosition + velocity * seconds);
    velocity = Flat(nextPosition - before) / seconds;
    if (updateRotation) Turn(seconds);
    if (!updatePosition) return;
    Owner().SetPosition(nextPosition);
    written = Owner().Position();
}

Vec3 NavAgent::Steer(const std::vector<NavAgent*>& all, std::size_t self) const {
    const Vec3 way = Normalized(Flat(steeringTarget - nextPosition));
    const float left = path.Length() - stoppingDistance;
    constexpr float Creep = 0.1f;  // braking alone would never quite get there
    const float pace = std::min(speed, std::sqrt(std::max(left, 0.0f) * 2 * acceleration) + Creep);
    return Normalized(way + WayAround(way * pace, all, self)) * pace;
}

/// Sideways, away from those whom it would bump into soon. It never holds anybody up: in a doorway people squeeze past
/// each other, because a shop whose customers block each other for good is worse.
Vec3 NavAgent::WayAround(Vec3 way, const std::vector<NavAgent*>& all, std::size_t self) const {
    constexpr float Sight = 2;
    constexpr float Foresight = 1.5f;  // seconds
    const Vec3 right(way.z, 0, -way.x);
    float aside = 0;
    const auto mind = [&](const NavAgent& other) {
        const Vec3 between = Flat(other.nextPosition - nextPosition);
        if (std::abs(between.z) > Sight || glm::dot(between, way) <= 0) return;
        if (std::abs(other.nextPosition.y - nextPosition.y) > 1) return;
        const Vec3 approach = way - other.velocity;
        const float closing = glm::dot(between, approach);
        const float time = closing / std::max(glm::dot(approach, approach), 1e-4f);
        if (closing <= 0 || time > Foresight) return;
        const Vec3 miss = between - approach * time;
        const float room = radius + other.radius;
        const float missBy = glm::length(miss);
        if (missBy >= room) return;
        // Who meets head-on passes on the right.
        const float side = glm::dot(miss, right) > 0.05f ? -1.0f : 1.0f;
        aside += side * (1 - time / Foresight) * (1.2f - missBy / room);
    };
    for (auto i = self; i-- > 0 && nextPosition.x - all[i]->nextPosition.x < Sight;) mind(*all[i]);
    for (auto i = self + 1; i < all.size() && all[i]->nextPosition.x - nextPosition.x < Sight; ++i) mind(*all[i]);
    // The last steps lead to the spot, whoever stands there.
    return Normalized(right) * std::clamp(aside * 2, -1.5f, 1.5f) * Clamp01(path.Length());
}

void NavAgent::Turn(float seconds) {
    constexpr float Strolling = 0.05f;
    if (glm::length(velocity) < Strolling) return;
    const Quat facing = LookRotation(velocity);
    const Quat now = Owner().Rotation();
    const float angle = Angle(now, facing);
    if (angle > 0.1f) Owner().SetRotation(Slerp(now, facing, angularSpeed * seconds / angle));
}

}  // namespace Engine
