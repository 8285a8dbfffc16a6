#include "content/town/HouseRoom.h"

#include <utility>

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/parts/Doors.h"
#include "content/scenes/Building.h"
#include "content/town/Hours.h"
#include "content/town/HouseFurniture.h"
#include "content/town/Houses.h"
#include "content/town/OfficeDesk.h"
#include "content/town/Storage.h"
#include "content/town/Television.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "legacy/Game/CleaningHand/CheckHouseTrashStatus.h"
#include "legacy/Game/PaintBrush/HouseWalls.h"
#include "legacy/Game/Player/ShowerWife.h"
#include "legacy/Game/Player/WifeSpawner.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;

constexpr float Floor = 0.30f, Ceiling = 3.12f, Wall = 0.12f;
constexpr float DoorFrom = -1.825f, DoorTo = -0.875f, DoorTop = 2.35f;  // x and y of the opening

/// Between two corners.
SceneObject& AddBlock(SceneObject& room, const char* name, int layer, Vec3 from, Vec3 to) {
    return AddSolid(room, name, layer, (from + to) * 0.5f, to - from);
}

/// Gives the floor.
SceneObject& AddWalls(SceneObject& room) {
    constexpr float Half = HousePlan::Wide / 2, Back = -HousePlan::Deep, Top = 9;
    const auto add = [&room](const char* name, Vec3 from, Vec3 to) {
        AddBlock(room, name, Engine::Layers::Wall, from, to);
    };
    auto& floor = AddBlock(room, "floor", Engine::Layers::Ground, {-Half, Floor - 1, Back}, {Half, Floor, 0});
    floor.Add<Trekmont::Surfaces::SurfaceIdentity>();
    for (int step = 0; step < 2; ++step) {
        const float depth = 0.68f - 0.28f * static_cast<float>(step), height = 0.15f * static_cast<float>(step + 1);
        AddBlock(room, "step", Engine::Layers::Ground, {-2.1f, -0.2f, 0}, {-0.6f, height, depth});
    }
    add("upstairs", {-Half, Ceiling, Back}, {Half, Top, 0});
    add("left", {Half - Wall, 0, Back}, {Half, Ceiling, 0});
    add("right", {-Half, 0, Back}, {-Half + Wall, Ceiling, 0});
    add("back", {-Half, 0, Back}, {Half, Ceiling, Back + Wall});
    add("front", {DoorTo, 0, -Wall}, {Half, Ceiling, 0});
    add("beside the door", {-Half, 0, -Wall}, {DoorFrom, Ceiling, 0});
    add("over the door", {DoorFrom, DoorTop, -Wall}, {DoorTo, Ceiling, 0});
    return floor;
}

/// Its head is at the back wall.
void AddBed(SceneObject& room) {
    auto& object = AddModel(room, "home/bed", {1.35f, Floor, -4.75f}, 0, Cloth("sky", "cream"));
    MakeSolid(object, false);
    MakeUsable(object);
    MakeBed(object);
}

void AddWasteBin(SceneObject& room) {
    auto& bin = AddModel(room, "trash_bin/trash_bin", {-2.15f, Floor, -1.3f});
    MakeSolid(bin, false);
    auto& opening = AddPoint(bin, "opening", {0, 0.75f, 0});
    opening.SetLayer(Engine::Layers::IgnoreRaycast);
    auto& volume = opening.Add<Engine::BoxCollider>();
    volume.SetSize({0.4f, 0.3f, 0.4f});
    volume.SetTrigger(true);
    opening.Add<Hollwick::CheckHouseTrashStatus>().heap = AddModel(bin, "rubbish/paper", {0, 0.58f, 0}, 40);
}

void Furnish(SceneObject& room) {
    const auto put = [&room](const char* model, Vec3 place, float yaw, const char* colour) {
        MakeSolid(AddModel(room, model, place, yaw, Cloth(colour, "cream")), false);
    };
    AddBed(room);
    AddPoint(room, "partner", {-0.75f, Floor, -4.7f}, 15).Add<Hollwick::WifeSpawner>();
    put("home/sofa", {-1.85f, Floor, -3.2f}, 90, "coral");
    auto& photo = AddModel(room, "home/photo", {-HousePlan::Wide / 2 + Wall, Floor + 1.55f, -3.2f}, 90);
    auto& frame = *photo.Get<Engine::MeshRenderer>();
    auto look = Cloth("cream")->Copy();
    look->textureOffset = {0.08f, 0};  // portraits are square, and frames high
    look->textureScale = {0.84f, 1};
    frame.SetSharedMaterial(std::move(look));
    photo.Add<Hollwick::ShowerWife>().me_Renderers = frame;
    AddOfficeDesk(room, {1.4f, Floor, -0.6f}, 180);
    AddTelevision(room, {2.1f, Floor, -2.4f}, -90);
    AddStorageShelf(room, {-2.15f, Floor, -4.95f}, 90);  // beside the window
    AddWasteBin(room);
    put("home/floor_lamp", {-2.1f, Floor, -2.04f}, 0, "cream");
    put("plant/plant_0", {0.1f, Floor, -0.5f}, 0, "accent");
    AddModel(room, "rug/rug", {0.1f, Floor + 0.005f, -2.9f}, 90, Cloth("accent", "cream"));
}

}  // namespace

SceneObject& AddHouseRoom(SceneObject& house, const HousePlan& plan, int houseNo, bool isFurnished) {
    auto& room = house.AddChild("room");
    AddModel(room, "house/home_open", {}, 0, Cloth(plan.wall, plan.wood));
    auto& inner = AddModel(room, "house/home_room", {}, 0, Cloth("#F7EEE0", "#E4BC8C"));
    AddLamplight(room, "house/drawn_curtains");
    using Paint = Hollwick::HousePaintDataHolder;
    for (const auto& [part, id] : {std::pair{&room, Paint::InsideWalls}, std::pair{&AddWalls(room), Paint::Ground}}) {
        auto& paint = part->Add<Hollwick::HouseWalls>();
        paint.houseNo = houseNo;
        paint.materialID = id;
        paint.walls = {*inner.Get<Engine::MeshRenderer>()};
    }
    constexpr float Half = HousePlan::Wide / 2, Within = Wall / 2;  // the door is shut for most of the time
    AddRoomLight(room,
                 {{-Half + Within, Floor - Within, -HousePlan::Deep + Within}, {Half - Within, Ceiling, -Within}});
    auto& lamp = room.AddChild("lamp place");
    lamp.SetLocalPosition({0, Ceiling - CeilingHeight, 0});
    AddLamp(lamp, 0, -3);

    auto& door = AddModel(room, "house/home_door", {DoorTo, Floor, -0.06f}, 0, Cloth(plan.wall, plan.wood));
    MakeSolid(door, false);
    MakeDoor(door);
    if (isFurnished) Furnish(room);
    room.SetActive(false);
    return room;
}

}  // namespace Velmora
