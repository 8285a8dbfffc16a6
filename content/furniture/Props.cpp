/*
 * Helpers that turn a bare scene object into something seen, bumped into, aimed at or walked over.
 * AddModel supplies the mesh, and the collider helpers read the bounds of a mesh or take a given
 * box, so a model has to be there before MakeSolid or LayAsCarpet. Several of them set the
 * object's one layer, so the last call decides it: MakeUsable belongs after MakeSolid.
 */
#include "content/furniture/Props.h"

#include "engine/navigation/NavObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/scene/SceneObject.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Velmora {

Engine::SceneObject& AddModel(Engine::SceneObject& parent, std::string_view model, Engine::Vec3 position, float yaw,
                              std::shared_ptr<Engine::Material> material) {
    // The child is named after what follows the first slash: "packet/lid" becomes "lid". Without a
    // slash, find gives npos, adding 1 wraps to 0, and the whole name is kept.
    auto& object = parent.AddChild(std::string(model.substr(model.find('/') + 1)));
    object.SetLocalPosition(position);
    object.SetLocalEuler({0, yaw, 0});
    auto& renderer = object.Add<Engine::MeshRenderer>();
    renderer.mesh = Engine::Model::LoadMesh(model);
    if (material) renderer.SetSharedMaterial(std::move(material));
    return object;
}

void MakeSolid(Engine::SceneObject& object, bool isObstacle) {
    const auto* renderer = object.GetInChildren<Engine::MeshRenderer>(Engine::Inactive::Include);
    // Without a mesh the object keeps its layer and gets no collider.
    if (!renderer || !renderer->mesh) return;
    // These bounds are in the mesh's own space, so a model shifted or turned below the object
    // would not match the box.
    const auto& bounds = renderer->mesh->bounds;
    object.SetLayer(Engine::Layers::Furniture);
    auto& box = object.Add<Engine::BoxCollider>();
    box.SetSize(bounds.Size());
    box.SetCentre(bounds.Centre());
    if (!isObstacle) return;
    auto& obstacle = object.Add<Engine::NavObstacle>();
    obstacle.size = bounds.Size();
    obstacle.centre = bounds.Centre();
}

void MakeUsable(Engine::SceneObject& object) {
    object.SetLayer(Engine::Layers::Interactable);
    object.Add<OutlinableZumo>();
}

void AddAimCollider(Engine::SceneObject& object, const Engine::Bounds& box) {
    auto& reach = object.AddChild("reach");
    reach.SetLayer(Engine::Layers::Display);
    auto& body = reach.Add<Engine::BoxCollider>();
    body.SetSize(box.Size());
    body.SetCentre(box.Centre());
}

void LayAsCarpet(Engine::SceneObject& object) {
    const auto& bounds = object.Get<Engine::MeshRenderer>()->mesh->bounds;
    object.SetLayer(Engine::Layers::IgnoreRaycast);
    auto& box = object.Add<Engine::BoxCollider>();
    box.SetSize(bounds.Size());
    box.SetCentre(bounds.Centre());
    box.SetTrigger(true);
    object.Add<Trekmont::Surfaces::SurfaceIdentity>().m_Surface = "Soft";
}

}  // namespace Velmora
