#pragma once

#include "engine/navigation/Navigation.h"
#include "engine/scene/Component.h"

namespace Engine {

/// Walks its object along the navigation mesh and around other agents. At rest its velocity is exactly zero.
class NavAgent : public Component {
public:
    float speed = 1.3f;  // 0 holds it where it is
    float acceleration = 8;
    float angularSpeed = 360;
    float radius = 0.28f;
    float stoppingDistance = 0.1f;
    /// Off: only NextPosition follows the path, and other code (root motion, a script) moves the object.
    bool updatePosition = true;
    bool updateRotation = true;

    /// Cheap to set each frame. A target that can't be reached leads to the nearest point that can.
    void SetDestination(Vec3 target);
    void Stop();
    bool HasPath() const { return hasPath; }
    const NavPath& Path() const { return path; }
    Vec3 Velocity() const { return velocity; }
    /// The next corner to walk to.
    Vec3 SteeringTarget() const { return steeringTarget; }
    Vec3 NextPosition() const { return nextPosition; }
    void SetNextPosition(Vec3 value);
    /// Goes there at once and forgets its path.
    void Warp(Vec3 position);

    void OnEnable() override;
    void OnDisable() override;

private:
    friend class NavigationWorld;
    void Step(float seconds, const std::vector<NavAgent*>& all, std::size_t self);
    void GoTo(Vec3 place);
    void Plan();
    void Arrive();
    Vec3 Steer(const std::vector<NavAgent*>& all, std::size_t self) const;
    Vec3 WayAround(Vec3 wanted, const std::vector<NavAgent*>& all, std::size_t self) const;
    void Turn(float seconds);

    NavPath path;
    Vec3 destination{0};
    Vec3 steeringTarget{0};
    Vec3 nextPosition{0};
    Vec3 velocity{0};
    std::uint64_t polygon = 0;  // under nextPosition; 0 off the mesh
    Vec3 goal{0};               // the destination, moved onto the mesh
    unsigned goalVersion = 0;
    Vec3 written{0};    // where this agent last put its object, to notice when other code moves it
    float heldUp = 0;   // seconds for which others were in the way
    float pathAge = 0;  // seconds since it last looked for a new path because of that
    bool hasPath = false;
    bool seeking = false;  // has a destination, whether or not there is a way to it
    bool arrived = false;
};

}  // namespace Engine
