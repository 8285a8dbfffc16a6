/*
 * Makes Bullet shapes from meshes. The triangles and their search tree are built once per mesh and
 * shared while shapes use them; the scale belongs to the single shape.
 */
#include "engine/physics/MeshShape.h"

#include <BulletCollision/CollisionShapes/btBvhTriangleMeshShape.h>
#include <BulletCollision/CollisionShapes/btTriangleIndexVertexArray.h>

#include <map>

#include "engine/render/Mesh.h"

namespace Engine {

// The order of the members matters: `data` points into the mesh and `shape` into `data`, and
// members are built from top to bottom and destroyed in reverse.
struct MeshTriangles {
    explicit MeshTriangles(std::shared_ptr<const Mesh> source)
        : mesh(std::move(source)),
          data(static_cast<int>(mesh->indices.size() / 3),
               reinterpret_cast<int*>(const_cast<std::uint32_t*>(mesh->indices.data())), 3 * sizeof(std::uint32_t),
               static_cast<int>(mesh->vertices.size()), const_cast<float*>(&mesh->vertices.data()->position.x),
               sizeof(Vertex)),
          shape(&data, true) {
        shape.setMargin(0);
    }
    std::shared_ptr<const Mesh> mesh;  // its vertices are read in place
    btTriangleIndexVertexArray data;
    btBvhTriangleMeshShape shape;
};

std::unique_ptr<MeshShape> MeshShape::Of(const std::shared_ptr<const Mesh>& mesh, const btVector3& scale) {
    if (!mesh || mesh->indices.size() < 3) return nullptr;
    // Weak, so that the map doesn't keep triangles alive that no shape uses.
    static auto* known = new std::map<int, std::weak_ptr<MeshTriangles>>;
    auto triangles = (*known)[mesh->InstanceId()].lock();
    if (!triangles) {
        std::erase_if(*known, [](const auto& entry) { return entry.second.expired(); });
        triangles = std::make_shared<MeshTriangles>(mesh);
        (*known)[mesh->InstanceId()] = triangles;
    }
    return std::unique_ptr<MeshShape>(new MeshShape(std::move(triangles), scale));
}

// The base is set up before `triangles` takes over the pointer, so `shared` is still filled when
// its shape is read.
MeshShape::MeshShape(std::shared_ptr<MeshTriangles> shared, const btVector3& scale)
    : btScaledBvhTriangleMeshShape(&shared->shape, scale), triangles(std::move(shared)) {}

}  // namespace Engine
