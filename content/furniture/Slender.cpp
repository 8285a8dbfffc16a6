/*
 * Shapes colliders more closely to a mesh than one box does, and adds invisible volumes for cars
 * and their camera. FitSlender hands tall things to FitSlices, which measures the mesh layer by
 * layer with SliceOf. The volumes are children on the TransparentFx layer, so the layer of the
 * object itself stays as it was. The two camera functions differ in how they find the box, and
 * AddTop builds it for both.
 */
#include "content/furniture/Slender.h"

#include <algorithm>

#include "engine/navigation/NavObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Mesh.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"

namespace Velmora {

using Engine::Vec3;

namespace {

constexpr float Far = 1000;

/// Only affects the view of a driver.
void AddTop(Engine::SceneObject& object, const Engine::Bounds& box) {
    constexpr float Inset = 0.02f;  // so that the player aims at the thing itself
    const Vec3 size = box.Size() - Vec3(2 * Inset);
    // Drops anything 0.04 thick or less, and also boxes turned inside out, which the callers below
    // rely on when nothing reaches high enough.
    if (glm::any(glm::lessThanEqual(size, Vec3(0)))) return;
    auto& top = object.AddChild("top");
    top.SetLayer(Engine::Layers::TransparentFx);
    auto& body = top.Add<Engine::BoxCollider>();
    body.SetTrigger(true);
    body.SetSize(size);
    body.SetCentre(box.Centre());
}

}  // namespace

Engine::Bounds SliceOf(const Engine::Mesh& mesh, float from, float to) {
    // Starts inside out, so a slab that the mesh never enters comes back with min above max.
    // FitSlices depends on that to skip it.
    Engine::Bounds slice{Vec3(Far), Vec3(-Far)};
    const auto corner = [&mesh](std::size_t index) { return mesh.vertices[mesh.indices[index]].position; };
    for (std::size_t i = 0; i < mesh.indices.size(); ++i) {
        const std::size_t next = i % 3 == 2 ? i - 2 : i + 1;  // around the triangle
        const auto [low, high] = std::minmax({corner(i), corner(next)}, [](Vec3 a, Vec3 b) { return a.y < b.y; });
        if (high.y < from || low.y > to) continue;
        // A level edge has no rise, and this keeps the division finite. For one inside the slab
        // the clamp then gives 0 and 1, which takes in both ends.
        const float rise = std::max(high.y - low.y, 1e-6f);
        // Cuts the edge to the slab. An edge from y 0 to 2 with a slab from 0.5 to 1 gives the
        // points at 0.25 and 0.5 of its length.
        for (const float y : {from, to}) slice.Include(glm::mix(low, high, glm::clamp((y - low.y) / rise, 0.0f, 1.0f)));
    }
    return slice;
}

void FitSlender(Engine::SceneObject& object) {
    constexpr int Slices = 8;
    const Vec3 size = object.Get<Engine::BoxCollider>()->Size();
    // Only things at least as high as they are wide are sliced; others keep their single box.
    if (size.y >= std::max(size.x, size.z))
        FitSlices(object, *object.GetInChildren<Engine::MeshRenderer>()->mesh, Slices);
}

void FitSlices(Engine::SceneObject& object, const Engine::Mesh& mesh, int slices) {
    auto& foot = *object.Get<Engine::BoxCollider>();
    // Taken before the foot is resized, since all slices are measured against the full box. A box
    // 1.8 high in 8 slices gives layers of 0.225, the first being the foot.
    const Vec3 size = foot.Size(), low = foot.Centre() - size * 0.5f, high = low + size;
    const float thick = size.y / static_cast<float>(slices);
    foot.SetSize({size.x, thick, size.z});
    foot.SetCentre({foot.Centre().x, low.y + thick / 2, foot.Centre().z});
    for (int i = 1; i < slices; ++i) {
        const float from = low.y + thick * static_cast<float>(i);
        const auto slice = SliceOf(mesh, from, from + thick);
        // Cut to the original box, so no slice reaches beyond what the object took up before.
        const Vec3 least = glm::max(slice.min, low), most = glm::min(slice.max, high);
        if (glm::any(glm::greaterThanEqual(least, most))) continue;
        auto& box = object.Add<Engine::BoxCollider>();
        box.SetSize(most - least);
        box.SetCentre((least + most) * 0.5f);
    }
}

void MakeSolidAsSeen(Engine::SceneObject& object, bool isObstacle) {
    const auto& mesh = object.Get<Engine::MeshRenderer>()->mesh;
    object.SetLayer(Engine::Layers::Furniture);
    object.Add<Engine::MeshCollider>().SetMesh(mesh);
    // The mesh collider follows the model, but walkers go round one box about the whole of it.
    if (!isObstacle) return;
    auto& obstacle = object.Add<Engine::NavObstacle>();
    obstacle.size = mesh->bounds.Size();
    obstacle.centre = mesh->bounds.Centre();
}

void KeepFree(Engine::SceneObject& object, const Engine::Bounds& place) {
    constexpr float High = 0.5f;  // enough to stop a car
    auto& free = object.AddChild("kept free");
    free.SetLayer(Engine::Layers::TransparentFx);
    // Not a trigger, unlike AddTop's box. The height of the given place is ignored: the body goes
    // from 0 to 0.5.
    auto& body = free.Add<Engine::BoxCollider>();
    body.SetSize({place.Size().x, High, place.Size().z});
    body.SetCentre({place.Centre().x, High / 2, place.Centre().z});
}

Engine::SceneObject& AddCrown(Engine::SceneObject& tree, float above) {
    constexpr float Leafy = 0.45f;
    const auto& leaves = tree.Get<Engine::MeshRenderer>()->mesh->bounds;
    const float high = leaves.max.y - above, wide = std::min(leaves.Size().x, leaves.Size().z);
    auto& crown = tree.AddChild("crown");
    crown.SetLayer(Engine::Layers::TransparentFx);
    auto& round = crown.Add<Engine::CapsuleCollider>();
    // At 0.45 of the height or less, both round ends fit into the capsule. Leaves up to 5 and 3
    // wide, with above at 2, give height 3, radius 1.35 and a centre at 3.5.
    round.SetRadius(std::min(wide, high) * Leafy);
    round.SetHeight(high);
    round.SetCentre({0, above + high / 2, 0});
    return crown;
}

void BlockCarCamera(Engine::SceneObject& object) {
    constexpr float Heads = 1.9f;
    auto box = object.GetInChildren<Engine::MeshRenderer>()->mesh->bounds;
    box.min.y = Heads;
    AddTop(object, box);
}

void BlockCarCameraAtFront(Engine::SceneObject& front) {
    constexpr float Juts = 0.12f, Below = 2.3f;
    Engine::Bounds box{Vec3(Far), Vec3(-Far)};
    // The height 2.3 in the front's own space: a front placed at 0.5 counts from 1.8.
    const float up = Below - front.Position().y;
    for (const auto& corner : front.Get<Engine::MeshRenderer>()->mesh->vertices)
        if (corner.position.y > up && corner.position.z > Juts) box.Include(corner.position);
    box.min.y = up;
    // Reaches back to the wall's plane, so that no gap is left behind what juts out. If no corner
    // qualified, the box is still inside out in x and AddTop drops it.
    box.min.z = 0;
    AddTop(front, box);
}

}  // namespace Velmora
