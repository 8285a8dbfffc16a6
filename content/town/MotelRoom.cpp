/*
 * Puts together the pieces of the motel: a room that can be entered, the walls that close a row,
 * and the site where a room is being built. AddMotelRoom places the models, surrounds them with
 * solid blocks, and then fills a Room component with its lights, rubbish, guest points, trigger
 * and door. Places are in the room's own space: x runs from -Half to Half, the front wall is at z
 * 0 and the back wall at -Deep. The blocks are measured by hand, so they have to change together
 * with the models.
 */
#include "content/town/MotelRoom.h"

#include <deque>
#include <string>
#include <utility>

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/parts/Doors.h"
#include "content/scenes/Building.h"
#include "content/town/BuildingLand.h"
#include "content/town/Hours.h"
#include "content/town/Rubbish.h"
#include "content/town/TownPlan.h"
#include "engine/navigation/NavObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Light.h"
#include "engine/scene/Template.h"
#include "framework/Building/Placeables/Door.h"
#include "legacy/Game/BuildingHouse/BuildProgress.h"
#include "legacy/Game/Hotel/MotelRoomBuilding.h"
#include "legacy/Game/Hotel/MotelTrash.h"
#include "legacy/Game/Hotel/MotelTrashSpawnPoint.h"
#include "legacy/Game/Hotel/Room.h"
#include "legacy/Game/Hotel/RoomTrigger.h"

namespace Velmora {
namespace {

using namespace Hollwick::Motel;
using Engine::SceneObject;
using Engine::Template;
using Engine::Vec3;

// As its model is built. The door is beside the window, on the right when looking out.
constexpr float Half = TownPlan::MotelBay / 2, Deep = 4.6f, Wall = 0.1f, Floor = 0.05f, Ceiling = 2.62f, Roof = 2.9f;
// The opening is 1 wide and 2.1 high. AddShell leaves it free between three blocks, and
// AddMotelRoom sets the door model at its DoorTo edge.
constexpr float DoorFrom = 0.56f, DoorTo = 1.56f, DoorTop = 2.1f;

// Index 0 gives accent, 1 coral and 2 accent again, so rooms with consecutive indices differ from
// their neighbours.
std::shared_ptr<Engine::Material> Paint(int index) { return Cloth("#F2CDBB", index % 2 ? "coral" : "accent"); }

/// The things that guests leave behind.
const std::deque<Template>& LeftByGuests() {
    // Made at the first call and kept until the program ends, so all rooms share the same five
    // templates. A deque does not move its elements when it grows, so references to them stay
    // good.
    static const auto made = [] {
        std::deque<Template> all;
        for (const char* model : {"bottle", "can", "paper", "cup", "apple_core"}) {
            // The pointer is captured by value. It refers to a string literal, so it is still good
            // when the template is run long after this loop.
            all.emplace_back(std::string("Motel ") + model, [model](SceneObject& object) {
                AddModel(object, std::string("rubbish/") + model);
                object.Add<Engine::BoxCollider>().SetSize({0.28f, 0.24f, 0.28f});
                MakeUsable(object);
                auto& trash = object.Add<MotelTrash>();
                trash.SetInteractionText({"General1", "Trash"});
                trash.smokePrefab = RubbishSmoke();
            });
        }
        return all;
    }();
    return made;
}

/// Between two corners. People walk around it as soon as the room is there.
void AddBlock(SceneObject& room, const char* name, int layer, Vec3 from, Vec3 to) {
    // AddSolid takes a middle and a size. For the block over the door, from (0.56, 2.1, -0.1) to
    // (1.56, 2.62, 0), that is (1.06, 2.36, -0.05) and (1, 0.52, 0.1). The second corner must be
    // the larger one on each axis, or a size turns negative.
    AddSolid(room, name, layer, (from + to) * 0.5f, to - from).Add<Engine::NavObstacle>().size = to - from;
}

void AddShell(SceneObject& room) {
    namespace Layers = Engine::Layers;
    // How far the floor reaches out in front of the room. The post stands on this strip, between z
    // 1.29 and 1.43.
    constexpr float Porch = 1.47f;
    AddBlock(room, "left", Layers::Wall, {-Half, 0, -Deep}, {-Half + Wall, Ceiling, 0});
    AddBlock(room, "right", Layers::Wall, {Half - Wall, 0, -Deep}, {Half, Ceiling, 0});
    AddBlock(room, "back", Layers::Wall, {-Half, 0, -Deep}, {Half, Ceiling, -Deep + Wall});
    AddBlock(room, "window side", Layers::Wall, {-Half, 0, -Wall}, {DoorFrom, Ceiling, 0});
    AddBlock(room, "beside the door", Layers::Wall, {DoorTo, 0, -Wall}, {Half, Ceiling, 0});
    AddBlock(room, "over the door", Layers::Wall, {DoorFrom, DoorTop, -Wall}, {DoorTo, Ceiling, 0});
    AddBlock(room, "bed", Layers::Furniture, {-1.64f, 0, -4.5f}, {-0.08f, 0.6f, -2.32f});
    AddBlock(room, "bedside table", Layers::Furniture, {0.05f, 0, -4.5f}, {0.47f, 0.95f, -4.07f});
    AddBlock(room, "armchair", Layers::Furniture, {-1.64f, 0, -1.15f}, {-0.46f, 0.7f, -0.26f});
    AddBlock(room, "post", Layers::Wall, {-1.33f, 0, 1.29f}, {-1.19f, Ceiling, 1.43f});
    // Without the obstacle that AddBlock adds: a floor that people had to walk around would close
    // the whole room to them.
    const auto add = [&room](const char* name, int layer, Vec3 from, Vec3 to) {
        AddSolid(room, name, layer, (from + to) * 0.5f, to - from);
    };
    add("roof", Layers::Wall, {-Half, Ceiling, -Deep}, {Half, Roof, 0});
    // The slab is 1 thick but only its top counts, at the height of Floor.
    add("floor", Layers::Ground, {-Half, Floor - 1, -Deep}, {Half, Floor, Porch});
}

void AddPlaces(SceneObject& object, Room& room) {
    // Three to a row, each row 0.9 further back. Point 4 is column 1, row 1: x 0.8, z -1.8, turned
    // by 51 degrees. Twelve points fit; a thirteenth would land at z -4.5, the inner face of the
    // back wall.
    for (int i = 0; i < room.maxTrashCount; ++i) {
        const auto column = static_cast<float>(i % 3), row = static_cast<float>(i / 3);
        auto& point = AddPoint(object, "rubbish", {0.3f + column * 0.5f, Floor, -0.9f - row * 0.9f}, column * 50 + row);
        room.trashSpawnList.emplace_back(point.Add<MotelTrashSpawnPoint>());
    }
    const auto add = [&object](const char* name, Vec3 place, float yaw) -> SceneObject& {
        return AddPoint(object, name, place, yaw);
    };
    // The first entry names the type for the other two; each holds x, z and yaw. Two of the points
    // are outside in front of the room, and the one at z -2.2 is inside, next to the bed.
    for (const auto& [x, z, yaw] : {std::array{-0.3f, 2.0f, 0.0f}, {0.7f, -2.2f, -70.0f}, {-0.9f, 0.8f, 20.0f}})
        room.customer_idle_Points.emplace_back(add("idle", {x, 0, z}, yaw));
    // Armchair and bed are obstacles, so nobody can walk right up to the place where they sit or
    // lie. Each has one point on free floor to walk to, and a second within the furniture for the
    // pose itself.
    room.customerMoveSitPoint = add("before the chair", {-0.9f, 0, -1.6f}, 180);
    room.customerSitDownPoint = add("chair", {-1.06f, Floor, -0.80f}, 180);
    room.customerMoveBedPoint = add("beside the bed", {0.35f, 0, -3}, -90);
    auto& pillow = add("bed", {-0.52f, 0.71f, -2.62f}, 0);
    // AddPoint only turns around the upright axis, so lying down is set afterwards.
    pillow.SetLocalEuler({-90, 0, 0});
    room.customerSleepPoint = pillow;
}

void AddTrigger(SceneObject& object) {
    auto& lamp = AddPoint(object, "lamp", {0, 1.9f, -2.3f});
    lamp.Add<Engine::Light>().range = 2.3f;
    lamp.SetActive(false);
    auto& within = AddPoint(object, "within", {0, Ceiling / 2, -Deep / 2});
    // The trigger fills the whole room. On a layer that rays hit, it would get in the way of
    // aiming at the things inside it.
    within.SetLayer(Engine::Layers::IgnoreRaycast);
    auto& air = within.Add<Engine::BoxCollider>();
    // Ends at the inner faces of the walls, 4.4 deep instead of 4.6, so that somebody leaning on
    // the outside is not within.
    air.SetSize({2 * (Half - Wall), Ceiling, Deep - 2 * Wall});
    air.SetTrigger(true);
    within.Add<RoomTrigger>().lamp = lamp;
}

}  // namespace

Room& AddMotelRoom(SceneObject& motel, int index, Vec3 place) {
    auto& object = motel.AddChild("room " + std::to_string(index + 1));
    object.SetPosition(place);
    BlockCarCameraAtFront(AddModel(object, "motel/room", {}, 0, Paint(index)));
    AddModel(object, "motel/inside", {}, 0, Paint(index));
    AddShell(object);
    constexpr float Inset = Wall / 2;
    // The box ends in the middle of the walls, 0.05 in from their outer faces, and reaches 0.05
    // above the ceiling.
    AddRoomLight(object, {{-Half + Inset, 0, -Deep + Inset}, {Half - Inset, Ceiling + Inset, -Inset}});
    AddLamplight(object, "motel/lamplight");
    AddLamplight(object, "motel/drawn");
    auto& room = object.Add<Room>();
    // A parent for the lit window, so that switching this one object shows or hides it. It starts
    // hidden.
    room.guestsLight = AddPoint(object, "guest's light", {});
    AddLamplight(*room.guestsLight, "motel/lit_window");
    room.guestsLight->SetActive(false);
    for (const auto& template_ : LeftByGuests()) room.trashPrefabs.emplace_back(template_);
    // Needs the Room to exist already, because its maxTrashCount decides how many points are made.
    AddPlaces(object, room);
    AddTrigger(object);
    auto& door = AddModel(object, "motel/door", {DoorTo, Floor, -Wall / 2}, 0, Paint(index));
    MakeSolid(door, false);
    room.door = MakeDoor(door);
    LetPassWhenOpen(*room.door);
    return room;
}

void AddGable(SceneObject& building, MotelEnd end, Vec3 place, std::shared_ptr<Engine::Material> look) {
    constexpr float Out = 0.22f;  // less than it looks, so that the player can still get past it to the back
    const bool isLeft = end == MotelEnd::Left;
    auto& gable = AddModel(building, isLeft ? "motel/end_left" : "motel/end_right", place, 0, std::move(look));
    // Placed at half its depth, so the box starts at the wall and reaches 0.22 outwards: on the
    // left from x -0.22 to 0, on the right from 0 to 0.22.
    AddSolid(gable, "flower box", Engine::Layers::Furniture, {(isLeft ? -Out : Out) / 2, 0.25f, -2.3f},
             {Out, 0.5f, 1.5f});
}

SceneObject& AddMotelEnd(SceneObject& motel, MotelEnd end, Vec3 place) {
    auto& wall = AddPoint(motel, "end wall", {});
    // The point takes the place in the world, and the gable then sits at its origin, so whoever
    // moves the returned object moves model and flower box together.
    wall.SetPosition(place);
    AddGable(wall, end, {}, Paint(0));
    return wall;
}

MotelRoomBuilding& AddMotelSite(SceneObject& motel) {
    constexpr float BeforeTheEaves = 2.1f;  // the roof comes up first
    const auto light = ConstructionHologram();
    auto& site = motel.AddChild("site");
    auto& building = site.Add<MotelRoomBuilding>();
    AddModel(site, "plot/base", {0, 0, -2.2f}).SetLocalScale({0.5f, 1, 0.55f});
    AddModel(site, "plot/hoarding", {0.9f, 0, 3.1f});
    building.motelHologramRightDoor = AddModel(site, "motel/room", {}, 0, light);
    // The painted room below stands at exactly the same spot. Being a hundredth larger keeps the
    // hologram's surfaces from coinciding with it and flickering.
    building.motelHologramRightDoor->SetLocalScale(1.01f);
    building.motelLeftHologram = AddModel(site, "motel/end_left", {-Half, 0, 0}, 0, light);
    building.motelRightHologram = AddModel(site, "motel/end_right", {Half, 0, 0}, 0, light);
    building.maskTransform = AddModel(site, "motel/room", {}, 0, Paint(0));
    building.worker1WorkPoint = AddPoint(site, "work", {-1.3f, 0, BeforeTheEaves}, 180);
    building.worker2WorkPoint = AddPoint(site, "work", {1.2f, 0, BeforeTheEaves}, 180);
    building.workerPrefab = {StandingBuilders()[0], StandingBuilders()[1]};
    building.circleFill = AddBuildProgress(site, {0, 1.9f, BeforeTheEaves});
    return building;
}

}  // namespace Velmora
