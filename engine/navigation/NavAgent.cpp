#include "engine/navigation/NavAgent.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <limits>
#include <utility>

#include "engine/navigation/NavigationWorld.h"
#include "engine/scene/SceneObject.h"

namespace Engine {
namespace {

/// How near counts as arrived for agents that stop exactly on the spot.
constexpr float Closest = 0.02f;

/// Seconds that people look ahead, and how long they wait for others.
constexpr float Foresight = 2.5f;
constexpr float Patience = 1, LongestWait = 2;

Vec3 Flat(Vec3 vector) { return {vector.x, 0, vector.z}; }

struct Neighbour {
    Vec3 between;  // from this agent to the neighbour
    Vec3 shared;   // the average of both velocities; 0 if the neighbour stands
    float share;   // 1, or 2 if the neighbour steps aside as well
    float room;    // needed between their centres

    float Distance() const { return glm::length(between); }
    /// Seconds until they touch if this agent keeps walking at that velocity.
    float TimeToTouch(Vec3 candidate) const {
        const Vec3 approach = (candidate - shared) * share;
        const float closing = glm::dot(between, approach);
        const float distance = glm::dot(between, between) - room * room;
        if (distance < 0) return closing > 0 ? 0 : Foresight;  // touching: don't get any closer
        const float speed = glm::dot(approach, approach);
        const float root = closing * closing - speed * distance;
        if (closing <= 0 || root < 0) return Foresight;
        return (closing - std::sqrt(root)) / speed;
    }
};

/// The people around an agent; in a crowd only the nearest ones.
class Neighbours {
public:
    void Mind(const Neighbour& neighbour) {
        if (count < minded.size()) {
            minded[count++] = neighbour;
            return;
        }
        auto& farthest = *std::ranges::max_element(minded, {}, &Neighbour::Distance);
        if (neighbour.Distance() < farthest.Distance()) farthest = neighbour;
    }
    /// Seconds until the agent touches the first of them; `Foresight` if that isn't soon.
    float TimeToTouch(Vec3 candidate) const {
        float soonest = Foresight;
        for (std::size_t i = 0; i < count; ++i) soonest = std::min(soonest, minded[i].TimeToTouch(candidate));
        return soonest;
    }

private:
    std::array<Neighbour, 8> minded;
    std::size_t count = 0;
};

/// Cosines and sines of turns to the right and to the left.
const std::array<Vec2, 11>& Fan() {
    static const auto fan = [] {
        std::array<Vec2, 11> turns{Vec2(1, 0)};
        for (int i = 1; i < 11; ++i) {
            const float angle = glm::radians(18.0f * static_cast<float>((i + 1) / 2)) * (i % 2 ? 1.0f : -1.0f);
            turns[i] = {std::cos(angle), std::sin(angle)};
        }
        return turns;
    }();
    return fan;
}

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
    // An agent that already rests there stays, unless a better way may have become free.
    const bool best = path.Status() == PathStatus::Complete || goalVersion == Navigation::Version();
    if (same && arrived && best && glm::distance(nextPosition, goal) <= std::max(stoppingDistance, Closest) * 2) return;
    destination = target;
    goalVersion = 0;
    arrived = false;
    seeking = IsActiveAndEnabled();
    // An agent inside new furniture steps out first: no path can be found from in there.
    const bool builtIn = !polygon && NavigationWorld::Get().Mesh();
    hasPath = seeking && builtIn;
    if (seeking && !builtIn) Plan();
}

void NavAgent::Stop() {
    seeking = hasPath = arrived = false;
    velocity = Vec3(0);
    steeringTarget = nextPosition;
}

void NavAgent::Arrive() {
    Stop();
    arrived = true;
}

void NavAgent::SetNextPosition(Vec3 value) { GoTo(value); }

void NavAgent::Warp(Vec3 position) {
    polygon = 0;
    GoTo(position);
    Stop();
    if (updatePosition) Owner().SetPosition(position);
    written = Owner().Position();
}

/// Along the ground as far as there is any; off the mesh the agent moves freely.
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
    const auto* mesh = NavigationWorld::Get().Mesh();
    if (updatePosition && Owner().Position() != written) {  // carried, or put elsewhere
        GoTo(written = Owner().Position());
    }
    if (!mesh->IsValid(static_cast<dtPolyRef>(polygon))) GoTo(nextPosition);
    // Where there was no way there may be one now.
    if (seeking && !hasPath && goalVersion != Navigation::Version()) Plan();
    if (!hasPath || speed <= 0) {
        velocity = Vec3(0);
        return;
    }
    Vec3 wanted(0);
    if (polygon) {
        // After a push by others the old path may lead through a wall. A new one in each frame would make the agent
        // turn to and fro where two ways are equally long.
        pathAge += seconds;
        if (heldUp >= Patience && pathAge >= Patience) {
            path = {};
            pathAge = 0;
        }
        Plan();
        if (!hasPath || path.Length() <= std::max(stoppingDistance, Closest)) return Arrive();
        wanted = Steer(all, self);
    } else {  // furniture was put down here: straight out of it
        const auto back = Navigation::WayOut(nextPosition);
        if (!back) return Stop();
        steeringTarget = *back;
        wanted = Normalized(*back - nextPosition) * speed;
    }
    velocity = MoveTowards(velocity, wanted, acceleration * seconds);
    if (velocity == Vec3(0)) return;

    const Vec3 before = nextPosition;
    GoTo(nextPosition + velocity * seconds);
    constexpr float Past = 0.002f;  // right beside a corner, the tiny first step of a short frame leads nowhere
    if (Approximately(nextPosition, before)) GoTo(before + Normalized(velocity) * Past);
    velocity = Flat(nextPosition - before) / seconds;
    // Rocking to and fro in front of somebody is no progress either.
    const float gained = glm::dot(velocity, Normalized(Flat(steeringTarget - before)));
    const bool slow = gained < speed * 0.3f;
    heldUp = std::clamp(heldUp + (slow ? seconds : -seconds), 0.0f, LongestWait);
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
    return WayAround(way * pace, all, self);
}

/// From a fan of velocities, picks the one that differs least from `wanted` and bumps into nobody soon. An agent that
/// was held up for a while minds others less: in a doorway people squeeze past each other rather than stand there for
/// good.
Vec3 NavAgent::WayAround(Vec3 wanted, const std::vector<NavAgent*>& all, std::size_t self) const {
    constexpr float Sight = 2.5f;
    constexpr float Brushing = 0.85f;  // shoulders may touch
    Neighbours neighbours;
    const auto mind = [&](const NavAgent& other) {
        const Vec3 between = other.nextPosition - nextPosition;
        if (glm::length(between) >= Sight || std::abs(between.y) >= 1) return;
        // Walking people step aside as well, so each does half; those who stand don't.
        const bool stands = !other.hasPath;
        neighbours.Mind({Flat(between), stands ? Vec3(0) : (velocity + other.velocity) * 0.5f, stands ? 1.0f : 2.0f,
                         (radius + other.radius) * Brushing});
    };
    for (auto i = self; i-- > 0 && nextPosition.x - all[i]->nextPosition.x < Sight;) mind(*all[i]);
    for (auto i = self + 1; i < all.size() && all[i]->nextPosition.x - nextPosition.x < Sight; ++i) mind(*all[i]);
    if (neighbours.TimeToTouch(wanted) == Foresight) return wanted;

    const float pace = std::max(glm::length(wanted), 1e-3f);
    constexpr float LastSteps = 0.4f;  // metres
    const float calm = Clamp01(LongestWait - heldUp);
    const float care = calm * Clamp01(path.Length() / LastSteps);
    const float steadiness = calm * 1.5f;  // or two people who go to the same place would circle it for ever
    Vec3 best = wanted;
    const auto& mesh = *NavigationWorld::Get().Mesh();
    float lowest = std::numeric_limits<float>::max();
    const auto consider = [&](Vec3 candidate) {
        const float soonest = neighbours.TimeToTouch(candidate);
        const float cost = glm::distance(candidate, wanted) / pace * 1.4f +
                           glm::distance(candidate, velocity) / pace * steadiness +
                           care * 2 / (0.1f + soonest / Foresight);
        if (cost >= lowest) return;
        lowest = cost;
        best = candidate;
    };
    // Right before left, so that people who meet head-on pass on the right.
    for (const Vec2 turn : Fan()) {
        const Vec3 way(wanted.x * turn.x + wanted.z * turn.y, 0, wanted.z * turn.x - wanted.x * turn.y);
        constexpr float OneStep = 0.3f;  // seconds; nobody steps aside into a wall
        if (way != wanted &&
            !mesh.IsStraight({static_cast<dtPolyRef>(polygon), nextPosition}, nextPosition + way * OneStep)) {
            continue;
        }
        consider(way);
        consider(way * 0.5f);
    }
    return best;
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
