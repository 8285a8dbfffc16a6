/*
 * Builds the dog as one saved object that is body, obstacle and walker together. The root carries
 * the colliders, the navigation agent and the behaviour, while the models hang below it and are
 * handed to the Dog component, which needs its body, tail and four legs filled in here.
 */
#include "content/town/ParkDog.h"

#include "content/furniture/GroundShade.h"
#include "content/furniture/Props.h"
#include "content/scenes/PlayMode.h"
#include "content/town/TownPlan.h"
#include "engine/navigation/NavAgent.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/Scenes.h"
#include "legacy/Game/People/NavmeshMovement.h"
#include "legacy/Game/Pets/Dog.h"

namespace Velmora {

void AddParkDog(Engine::Scene& scene) {
    constexpr float Hip = 0.27f;
    auto& object = AddSaved(scene, "dog");
    object.SetPose(TownPlan::Park.At(TownPlan::Park.Middle() + 1, 6.4f), Engine::FromEuler({0, 10, 0}));
    // The aim box is 1 cm larger than the solid one on each side: across it runs from -0.21 to
    // 0.21, where the solid runs from -0.2 to 0.2.
    constexpr Engine::Vec3 Size{0.4f, 0.75f, 0.9f}, Centre{0, 0.38f, 0.05f}, Half = Size * 0.5f + 0.01f;
    auto& solid = object.Add<Engine::BoxCollider>();
    solid.SetSize(Size);
    solid.SetCentre(Centre);
    AddAimCollider(object,
                   {Centre - Half, Centre + Half});  // he can be stroked even while the player may walk through him
    MakeUsable(object);
    auto& agent = object.Add<Engine::NavAgent>();
    agent.speed = 3.4f;
    agent.radius = 0.2f;
    agent.stoppingDistance = 1.3f;
    object.Add<Hollwick::NavmeshMovement>();

    auto& dog = object.Add<Hollwick::Dog>();
    auto& body = AddModel(object, "dog/body");
    dog.body = body;
    dog.tail = AddModel(body, "dog/tail", {0, 0.39f, -0.25f});
    // Tail and legs are children of the body, so they follow it. Slots 0 and 1 take the legs at z
    // 0.17, slots 2 and 3 those at -0.19.
    std::size_t leg = 0;
    for (const float z : {0.17f, -0.19f}) {
        for (const float x : {-0.06f, 0.06f}) dog.legs[leg++] = AddModel(body, "dog/leg", {x, Hip, z});
    }
    AddGroundShade(object, {}, {0.3f, 0, 0.45f});
}

}  // namespace Velmora
