#pragma once

#include "engine/core/Event.h"
#include "engine/physics/Collider.h"

namespace Engine {

struct CharacterHit {
    Collider* collider;
    Vec3 point;
    Vec3 normal;
    Vec3 moveDirection;
};

/// An upright capsule that walks: it slides along walls, climbs small steps, and stays on the ground. Its object's
/// position is between its feet. While enabled it counts as a collider for triggers and queries.
class CharacterController : public Collider {
public:
    enum Sides : int { None = 0, Around = 1, Above = 2, Below = 4 };

    float Height() const { return height; }
    void SetHeight(float value);
    float Radius() const { return radius; }
    void SetRadius(float value);
    float slopeLimit = 45;
    /// Measured from firm ground: the character steps over loose things, but can't use them as stairs.
    float stepHeight = 0.3f;
    /// How much higher the character climbs over loose things that won't be pushed aside.
    float looseHeight = 0;

    /// Moves as far as it gets; returns the Sides that were touched.
    int Move(Vec3 step);
    /// Goes there at once, through walls.
    void Teleport(Vec3 position);
    bool IsGrounded() const { return grounded; }
    Vec3 GroundNormal() const { return groundNormal; }
    /// How fast the last Move really was, in metres a second.
    Vec3 Velocity() const { return velocity; }
    int TouchedSides() const { return sides; }
    Event<const CharacterHit&> OnHit;

    void OnDisable() override;

private:
    std::unique_ptr<btCollisionShape> MakeShape(Vec3 scale) const override;
    Vec3 ShapeCentre() const override { return {0, height * 0.5f, 0}; }
    void Push(const CharacterHit& hit, Vec3 pace) const;

    float height = 1.75f;
    float radius = 0.3f;
    bool grounded = false;
    float firmGround = 0;  // its height where the feet last stood on it
    int sides = None;
    Vec3 groundNormal{0, 1, 0};
    Vec3 velocity{0};
};

}  // namespace Engine
