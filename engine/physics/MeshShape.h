#pragma once

#include <BulletCollision/CollisionShapes/btScaledBvhTriangleMeshShape.h>

#include <memory>

namespace Engine {

class Mesh;
struct MeshTriangles;

/// A mesh's triangles at some size. All shapes of one mesh share its search tree.
class MeshShape : public btScaledBvhTriangleMeshShape {
public:
    /// None for a mesh without triangles.
    static std::unique_ptr<MeshShape> Of(const std::shared_ptr<const Mesh>& mesh, const btVector3& scale);

private:
    MeshShape(std::shared_ptr<MeshTriangles> triangles, const btVector3& scale);
    std::shared_ptr<MeshTriangles> triangles;
};

}  // namespace Engine
