#pragma once

#include <memory>

#include "engine/scene/Component.h"

class btCollisionShape;
class btTransform;

namespace Engine {

class Mesh;
class PlacedShape;
class Rigidbody;
struct Bounds;

/// A shape that can be hit. Below a Rigidbody it is part of that body; otherwise it stands still unless its object is
/// moved. A disabled collider costs nothing.
class Collider : public Component {
public:
    Collider();
    ~Collider() override;
    /// Bodies pass through, and IContactListeners are told what is inside.
    bool IsTrigger() const { return isTrigger; }
    void SetTrigger(bool value);
    Rigidbody* AttachedBody() const;
    /// In world space; also right for a disabled collider.
    Bounds WorldBounds() const;

    void OnEnable() override;
    void OnDisable() override;

protected:
    friend class MovingBody;
    friend class PhysicsWorld;
    /// After a size changed: the physics world rebuilds the shape before its next query or step.
    void ShapeChanged();
    virtual std::unique_ptr<btCollisionShape> MakeShape(Vec3 scale) const = 0;
    /// The middle of the shape, in the object's own space.
    virtual Vec3 ShapeCentre() const { return Vec3(0); }

private:
    btTransform ShapePose() const;
    static Bounds BoundsOf(const btCollisionShape& shape, const btTransform& pose);

    std::unique_ptr<PlacedShape> placed;  // while enabled
    bool isTrigger = false;
};

class BoxCollider : public Collider {
public:
    Vec3 Size() const { return size; }
    Vec3 Centre() const { return centre; }
    void SetSize(Vec3 value);
    void SetCentre(Vec3 value);

private:
    std::unique_ptr<btCollisionShape> MakeShape(Vec3 scale) const override;
    Vec3 ShapeCentre() const override { return centre; }

    Vec3 size{1};
    Vec3 centre{0};
};

class SphereCollider : public Collider {
public:
    float Radius() const { return radius; }
    void SetRadius(float value);

private:
    std::unique_ptr<btCollisionShape> MakeShape(Vec3 scale) const override;

    float radius = 0.5f;
};

/// Upright; the height includes both round ends.
class CapsuleCollider : public Collider {
public:
    float Radius() const { return radius; }
    float Height() const { return height; }
    Vec3 Centre() const { return centre; }
    void SetRadius(float value);
    void SetHeight(float value);
    void SetCentre(Vec3 value);

private:
    std::unique_ptr<btCollisionShape> MakeShape(Vec3 scale) const override;
    Vec3 ShapeCentre() const override { return centre; }

    float radius = 0.5f;
    float height = 2;
    Vec3 centre{0};
};

/// Follows the triangles exactly; for things that don't move.
class MeshCollider : public Collider {
public:
    void SetMesh(std::shared_ptr<const Mesh> value);

private:
    std::unique_ptr<btCollisionShape> MakeShape(Vec3 scale) const override;

    std::shared_ptr<const Mesh> mesh;
};

}  // namespace Engine
