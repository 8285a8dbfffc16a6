/*
 * Helpers that place models and make them solid, audible or edible. They all return the object
 * they worked on, and apart from Put they take it as the last argument, so calls can be nested
 * around one another.
 */
#include "content/camp/CampParts.h"

#include "content/furniture/Props.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "framework/Vitals/Consumable.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Velmora::CampParts {

using Engine::SceneObject;

SceneObject& Put(SceneObject& parent, std::string_view model, Engine::Vec3 place, float turn, float scale,
                 std::shared_ptr<Engine::Material> cloth) {
    // The minus reverses the sense of the turn, and the 180 moves its start: 0 becomes 180, 90
    // stays 90, and 270 becomes -90.
    auto& object = AddModel(parent, model, place, 180 - turn, std::move(cloth));
    object.SetLocalScale(scale);
    return object;
}
SceneObject& Put(SceneObject& parent, std::string_view model, Engine::Vec2 place, float turn, float scale,
                 std::shared_ptr<Engine::Material> cloth) {
    // The second coordinate on the ground is z. Spelling out Vec3 picks the overload above, while
    // a Vec2 would call this one again without end.
    return Put(parent, model, Engine::Vec3(place.x, 0, place.y), turn, scale, std::move(cloth));
}

SceneObject& SetSurface(const char* surface, SceneObject& object) {
    object.Add<Trekmont::Surfaces::SurfaceIdentity>().m_Surface = surface;
    return object;
}

SceneObject& AddMeshCollider(const char* surface, SceneObject& object) {
    object.SetLayer(Engine::Layers::Wall);
    // The mesh is read from the object itself, so it needs a MeshRenderer of its own and not just
    // one on a child.
    object.Add<Engine::MeshCollider>().SetMesh(object.Get<Engine::MeshRenderer>()->mesh);
    return SetSurface(surface, object);
}

SceneObject& AddFurnitureCollider(const char* surface, SceneObject& object) {
    // Replaces the Wall layer that AddMeshCollider has just set, so it has to come second.
    AddMeshCollider(surface, object).SetLayer(Engine::Layers::Furniture);
    return object;
}

SceneObject& AddBoxCollider(const char* surface, SceneObject& object) {
    MakeSolid(object, false);
    return SetSurface(surface, object);
}

SceneObject& MakeEdible(const char* action, int food, int drink, SceneObject& object) {
    MakeSolid(object, false);
    object.SetLayer(Engine::Layers::Interactable);
    object.Add<OutlinableZumo>();
    auto& meal = object.Add<Trekmont::Consumable>();
    meal.SetInteractionText({"KeyboardManagement", action});
    meal.m_HungerRestoreMin = food;
    // Whole numbers round down: 10 restores 10 to 13, but 2 restores exactly 2.
    meal.m_HungerRestoreMax = food + food / 3;
    meal.m_ThirstRestoreMin = drink;
    meal.m_ThirstRestoreMax = drink + drink / 3;
    // When both are equal, it counts as eating.
    meal.m_ConsumeAudio = {drink > food ? "drink" : "eat"};
    return object;
}

}  // namespace Velmora::CampParts
