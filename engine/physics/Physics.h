#pragma once

#include <limits>
#include <optional>
#include <vector>

#include "engine/core/Math.h"
#include "engine/physics/Layers.h"

namespace Engine {

class Collider;
class Rigidbody;
class SceneObject;

enum class Triggers { Ignore, Hit };

struct RayHit {
    Collider* collider = nullptr;
    SceneObject* object = nullptr;  // the collider's own
    Rigidbody* body = nullptr;
    Vec3 point{0};
    Vec3 normal{0};
    float distance = 0;
    int triangle = -1;  // of a mesh collider
};

/// Queries about what stands where. They see everything that changed earlier in the same frame, ignore colliders that
/// they start in, and return their results in a stable order: nearest first for casts, else oldest collider first.
class Physics {
public:
    static constexpr float Endless = std::numeric_limits<float>::max();

    static std::optional<RayHit> Raycast(Vec3 origin, Vec3 direction, float distance = Endless,
                                         LayerMask mask = RaycastLayers, Triggers triggers = Triggers::Ignore);
    static std::vector<RayHit> RaycastAll(Vec3 origin, Vec3 direction, float distance = Endless,
                                          LayerMask mask = RaycastLayers, Triggers triggers = Triggers::Ignore);
    static std::optional<RayHit> SphereCast(Vec3 origin, float radius, Vec3 direction, float distance,
                                            LayerMask mask = RaycastLayers, Triggers triggers = Triggers::Ignore);
    static std::vector<RayHit> SphereCastAll(Vec3 origin, float radius, Vec3 direction, float distance,
                                             LayerMask mask = RaycastLayers, Triggers triggers = Triggers::Ignore);
    static std::vector<Collider*> OverlapBox(Vec3 centre, Vec3 halfExtents, Quat rotation = NoRotation,
                                             LayerMask mask = AllLayers, Triggers triggers = Triggers::Ignore);
    static std::vector<Collider*> OverlapSphere(Vec3 centre, float radius, LayerMask mask = AllLayers,
                                                Triggers triggers = Triggers::Ignore);

    /// These two never touch, until either is destroyed.
    static void IgnoreCollision(const Collider& a, const Collider& b, bool ignore = true);
    /// Layers that never touch each other; queries don't care.
    static void IgnoreLayers(int a, int b, bool ignore = true);

    /// Hooks into the Loop, and empties the world when it is called again.
    static void Start();
};

}  // namespace Engine
