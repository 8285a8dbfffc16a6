/*
 * Sets up the street side of ordering: two hidden trucks, the points they drive along, and a row
 * of places for the boxes. The truck manager gets the trucks and their ways, the spawner gets the
 * places and the two kinds of box. Everything hangs under one saved object, and the positions of
 * markers and places are set in world coordinates.
 */
#include "content/scenes/Deliveries.h"

#include "content/furniture/Boxes.h"
#include "content/furniture/Props.h"
#include "content/scenes/PlayMode.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "store/Game/Cargo/Truck.h"
#include "store/Game/Cargo/TruckItemSpawner.h"
#include "store/Game/Cargo/TruckManager.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;

Game::Cargo::Truck& AddTruck(SceneObject& parent) {
    auto& object = AddModel(parent, "truck");
    MakeSolid(object, false);
    auto& truck = object.Add<Game::Cargo::Truck>();
    // Each axle gives two wheels by mirroring x, so the first gives -0.84 and 0.84. The list holds
    // both wheels of the axle at z = 1.72, then both of the one at -1.55.
    for (const Vec3 axle : {Vec3(0.84f, 0.38f, 1.72f), {0.88f, 0.38f, -1.55f}}) {
        for (const float side : {-1.0f, 1.0f}) {
            truck.wheels.push_back(AddModel(object, "truck/wheel", {axle.x * side, axle.y, axle.z}));
        }
    }
    auto& engine = object.Add<Engine::AudioSource>();
    engine.clip = Engine::AudioClip::Load("truck_engine");
    engine.loop = engine.playOnWake = true;
    engine.spatialBlend = 1;
    engine.minDistance = 4;
    engine.maxDistance = 40;
    truck.arrived = {"truck_beep"};
    // A truck stays switched off after it is built, until it is needed.
    object.SetActive(false);
    return truck;
}

std::vector<Engine::Ref<SceneObject>> AddWay(SceneObject& parent, std::initializer_list<float> along) {
    constexpr float Lane = -9.1f, Road = -0.12f;
    std::vector<Engine::Ref<SceneObject>> way;
    // The markers differ in z alone, so a way is a straight line along the lane. The list refers
    // to them, and the parent object owns them.
    for (const float z : along) way.emplace_back(parent.AddChild("marker")).Get()->SetPosition({Lane, Road, z});
    return way;
}

/// As many as one order has units. People keep to the middle of the pavement, and the way from the crossing to the door
/// stays free.
void AddDeliveryPlaces(Game::PC::TruckItemSpawner& spawner) {
    // Seven places run from z = 4.1 to 9.2 and eight from -0.3 to -6.25, fifteen in all. Between
    // -0.3 and 4.1 none is laid out, which keeps the door clear. If an order may have more units,
    // these counts have to grow with it.
    constexpr float Spacing = 0.85f, OtherSideOfTheDoor = -0.3f;
    constexpr int NextToTheTruck = 7, BeyondTheDoor = 8;
    const auto add = [&](float z) {
        auto& place = spawner.Owner().AddChild("place");
        place.SetPosition({DeliveryPlace.x, 0.02f, z});
        place.SetEuler({0, 90, 0});  // labels towards the shop
        auto& room = place.Add<Engine::BoxCollider>();
        // The collider has a third of a cargo box's size along each axis, so it must not be taken
        // for the outline of the box.
        room.SetSize(Vec3(Boxes::CargoBoxSize) / 3.0f);
        room.SetEnabled(false);  // it only says how much room there is
        spawner.spawnPoints.emplace_back(room);
    };
    // Index 0 is DeliveryPlace itself, so the list begins with the place beside the door.
    for (int i = 0; i < NextToTheTruck; ++i) add(DeliveryPlace.z + Spacing * static_cast<float>(i));
    for (int i = 0; i < BeyondTheDoor; ++i) add(OtherSideOfTheDoor - Spacing * static_cast<float>(i));
}

}  // namespace

void AddDeliveries(Engine::Scene& scene) {
    auto& object = AddSaved(scene, "deliveries");
    auto& manager = object.Add<Game::Cargo::TruckManager>();
    // The second one comes when something is ordered while the first is still leaving.
    for (int i = 0; i < 2; ++i) manager.trucks.emplace_back(AddTruck(object));
    constexpr float FromFar = -38, Stop = 8, OutOfSight = 50;
    // Trucks come from z = -38 and stop at 8, within the row of places that ends at 9.2. They
    // leave in the same direction, towards 50.
    manager.truckMovePoints = AddWay(object, {FromFar, Stop});
    manager.truckExitPoints = AddWay(object, {OutOfSight});

    auto& spawner = object.AddChild("places").Add<Game::PC::TruckItemSpawner>();
    spawner.furnitureCardboardPrefab = Boxes::FurnitureBox;
    spawner.productCargoBoxPrefab = Boxes::CargoBox;
    using namespace Engine::Layers;
    spawner.obstacleMask = Engine::MaskOf(Furniture, Product, Player, People);
    AddDeliveryPlaces(spawner);
}

}  // namespace Velmora
