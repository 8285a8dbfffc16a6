/*
 * Gives houses a garage that can be driven into, and builds two of them beside the cars for sale.
 * The walls and the door work from one set of measures for the car's room, so changing those moves
 * them together. FitGarage makes the room solid and leaves the door shut, and MakeGarageDoor later
 * turns that same door into one that can be used. Both find it by name in the house, which has to
 * be built before.
 */
#include "content/town/Garages.h"

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/scenes/Building.h"
#include "content/scenes/PlayMode.h"
#include "content/town/CarModels.h"
#include "content/town/Houses.h"
#include "content/town/TownPlan.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Occluder.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "legacy/Game/Garage/GarageDoorController.h"

namespace Velmora {
namespace {

using Engine::Vec3;

constexpr float Half = HousePlan::Wide / 2, Deep = HousePlan::Deep;
// The room is 3 wide and off the middle of the house, with more of the house to its left than to
// its right.
constexpr float From = -1.05f, To = 1.95f, High = 2.45f, Wall = 0.1f;  // the room that the car has
constexpr const char* Leaf = "garage_door";

}  // namespace

// Two boxes: everything above the garage over the full width, and the ground floor to its left.
// `up` has to be more than 2.45, or the upper box turns inside out.
std::vector<Engine::Bounds> SolidAroundGarage(float up) {
    return {{{-Half, High, -Deep}, {Half, up, 0}}, {{-Half, 0, -Deep}, {From, High, 0}}};
}

void FitGarage(Engine::SceneObject& house) {
    // Expects the lower corner first and the upper one second, as the size is their difference.
    const auto wall = [&house](Vec3 from, Vec3 to) {
        AddSolid(house, "garage wall", Engine::Layers::Wall, (from + to) * 0.5f, to - from);
    };
    // Right side, back, left side and ceiling, in that order. The front at z = 0 is left open for
    // the door.
    wall({To, 0, -Deep}, {Half, High, 0});
    wall({From, 0, -Deep}, {To, High, -Deep + Wall});
    wall({From - Wall, 0, -Deep}, {From, High, 0});
    wall({From - Wall, High, -Deep}, {Half, High + Wall, 0});
    constexpr float Below = 0.3f, Floor = 0.01f, Pavement = 0.2f;  // the ground under the town lies lower
    // The slab's top is just above zero, and it runs 0.2 out of the door to meet the pavement, so
    // there is no gap to drop into on the way in.
    const Vec3 from{-Half, -Below, -Deep}, to{Half, Floor, Pavement};
    AddSolid(house, "garage floor", Engine::Layers::Ground, (from + to) * 0.5f, to - from)
        .Add<Trekmont::Surfaces::SurfaceIdentity>()
        .m_Surface = "Stone";
    auto& leaf = *house.Find(Leaf);
    MakeSolid(leaf, false);
    BlockCarCamera(leaf);
    leaf.Add<Engine::Occluder>().box = leaf.Get<Engine::MeshRenderer>()->mesh->bounds;
}

Hollwick::GarageDoorController& MakeGarageDoor(Engine::SceneObject& house) {
    auto& leaf = *house.Find(Leaf);
    MakeUsable(leaf);
    auto& door = leaf.Add<Hollwick::GarageDoorController>();
    door.door = leaf;
    // The shut position is read from where the leaf is now, so this has to run before anything
    // moves it.
    door.closePosition = leaf.LocalPosition();
    // The open leaf is also scaled, and rises by what it loses in height. With a scale of 0.1 it
    // would rise 2.205 and keep 0.245, which ends at 2.45 again.
    door.openPosition = door.closePosition + Vec3(0, High * (1 - door.openScaleVector.y), 0);
    auto& motor = leaf.Add<Engine::AudioSource>();
    motor.clip = Engine::AudioClip::Load("truck_engine");
    motor.spatialBlend = 1;
    door.audioSource = motor;
    return door;
}

namespace {

void AddGarageHouse(Engine::Scene& scene, const char* name, Vec3 place, const HousePlan& plan, const char* car) {
    // Halfway between -1.05 and 1.95, and a little above the floor's 0.01.
    constexpr Vec3 Middle{0.45f, 0.02f, -3.2f};
    auto& garage = AddSaved(scene, name);
    garage.SetPose(place, Engine::FromEuler({0, TownPlan::Cars.yaw, 0}));
    auto& house = AddHouse(garage, plan, {}, 0);
    MakeGarageDoor(house);
    // Half the house's width to each side, which puts the walls on its outer edges.
    for (const float side : {-0.5f, 0.5f})
        AddSideWall(house, {side * HousePlan::Wide, 0, -HousePlan::Deep / 2}, 1, Cloth(plan.wall, plan.wood));
    MakeSolidAsSeen(AddModel(garage, std::string("car/") + car, Middle, 0, CarPaint(*Cloth("coral", "cream"))));
}

}  // namespace

void AddGarages(Engine::Scene& scene) {
    using TownPlan::Cars;
    AddGarageHouse(scene, "garage 1", Cars.At(-52), {{"garage", "hip"}, "#BCD0D6", "brick"}, "city");
    AddGarageHouse(scene, "garage 2", Cars.At(-46), {{"garage", "hip"}, "#F0DDBB", "accent"}, "pickup");
}

}  // namespace Velmora
