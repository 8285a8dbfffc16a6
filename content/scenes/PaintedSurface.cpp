/*
 * Gathers placed meshes and turns them into one object with one renderer, its colliders and a
 * paintable area. Put only records a mesh and its matrix; the joining happens in Finish, which
 * asks Share for a mesh, and Share calls Join when no living surface has an equal one. Finish
 * therefore comes last, and a piece put afterwards would not be seen. Throughout, a vertex's uv.x
 * tells whether it takes paint.
 */
#include "content/scenes/PaintedSurface.h"

#include <glm/gtc/matrix_transform.hpp>
#include <map>
#include <utility>

#include "engine/physics/Collider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/PaintingSystem/PaintableArea.h"

namespace Velmora {

using Engine::Mat4;
using Engine::Mesh;
using Engine::Vec2;
using Engine::Vec3;
using Engine::Vertex;

namespace {

/// Frames, skirting and the far side of a wall have no place for a picture; the roller leaves them out.
bool TakesPaint(const Vertex& vertex) { return vertex.uv.x > -5; }

/// Pictures of paint cover two metres, whatever the pieces below were stretched to.
Vec2 PicturePlace(const Vertex& vertex) {
    // A wall vertex at (3, 1, 0) becomes (1.5, 0.5, 0) in pictures and gets (6.5, -0.5). Surfaces
    // facing up use z in place of y, which would be constant there. Adding 8 whole pictures leaves
    // a repeating picture where it was, but keeps u above the -5 that TakesPaint tests, as long as
    // x stays below 26.
    constexpr float Size = 2, FarFromNone = 8;  // whole pictures
    const Vec3 at = vertex.position / Size;
    return {FarFromNone - at.x, vertex.normal.y > 0.5f ? -at.z : -at.y};
}

}  // namespace

PaintedSurface::PaintedSurface(Engine::SceneObject& room, std::string name, int layer, Vec3 place, float yaw)
    : object(room.AddChild(std::move(name))) {
    object.SetLayer(layer);
    object.SetLocalPosition(place);
    object.SetLocalEuler({0, yaw, 0});
}

void PaintedSurface::Put(std::string_view model, Vec3 place, Vec3 stretch, float yaw) {
    const Mat4 pose = Engine::PoseMatrix(place, Engine::FromEuler({0, yaw, 0}));
    // The stretch is multiplied in last and so acts first, along the model's own axes; only then
    // is the piece turned and moved.
    pieces.push_back({Engine::Model::LoadMesh(model), glm::scale(pose, stretch)});
}

void PaintedSurface::AddSolid(Vec3 centre, Vec3 size) {
    auto& box = object.Add<Engine::BoxCollider>();
    box.SetCentre(centre);
    box.SetSize(size);
}

std::shared_ptr<const Mesh> PaintedSurface::Join() const {
    auto mesh = std::make_shared<Mesh>();
    mesh->name = object.name;
    const auto add = [&](Engine::Shading shading, bool painted) {
        // The part opens empty at the current end of the indices, and Append fills it from all
        // pieces with what matches both shading and paint.
        mesh->parts.push_back({shading, static_cast<std::uint32_t>(mesh->indices.size()), 0});
        for (const auto& [piece, place] : pieces) {
            mesh->Append(*piece, place, [&](const Mesh::Part& part, const Vertex& vertex) {
                return part.shading == shading && TakesPaint(vertex) == painted;
            });
        }
        // Empty parts are dropped, so the number of parts differs between surfaces; Finish sizes
        // its materials by it.
        if (mesh->parts.back().indexCount == 0) mesh->parts.pop_back();
    };
    using enum Engine::Shading;
    // Painted parts go first because Finish puts the paint on part 0.
    for (const bool painted : {true, false})
        for (const auto shading : {Solid, Shell, Glass}) add(shading, painted);
    // Done after joining, when positions already include each piece's place and stretch. Bare
    // vertices keep their uv.
    for (auto& vertex : mesh->vertices)
        if (TakesPaint(vertex)) vertex.uv = PicturePlace(vertex);
    mesh->Finish();
    return mesh;
}

/// Rooms of one size have equal walls, which are drawn together if they share their mesh.
std::shared_ptr<const Mesh> PaintedSurface::Share() const {
    // Weak pointers let a mesh go with the last surface that uses it. The map itself is
    // deliberately left undestroyed, so it can still be used while the program shuts down.
    static auto* known = new std::map<std::string, std::weak_ptr<const Mesh>>;
    std::string key;
    for (const auto& [piece, place] : pieces) {
        key += std::to_string(piece->InstanceId());
        // Matrices are compared byte by byte, and the order of pieces counts too. The surface's
        // name is not in the key, so a shared mesh bears the name of whichever surface joined it
        // first.
        key.append(reinterpret_cast<const char*>(&place), sizeof(place));
    }
    auto& shared = (*known)[key];
    auto mesh = shared.lock();
    if (!mesh) shared = mesh = Join();
    return mesh;
}

void PaintedSurface::Finish(Game::PaintAreaType kind, std::shared_ptr<Engine::Material> paint) {
    static const auto bare = std::make_shared<Engine::Material>("bare");
    auto& renderer = object.Add<Engine::MeshRenderer>();
    renderer.mesh = Share();
    std::vector materials(renderer.mesh->parts.size(), bare);
    // Only the first part wears the paint; the rest keep the one `bare` material that all surfaces
    // share. A surface given paint needs at least one part.
    if (paint) materials.front() = std::move(paint);
    renderer.SetSharedMaterials(std::move(materials));
    object.Add<Game::PaintableArea>().paintAreaType = kind;
}

}  // namespace Velmora
