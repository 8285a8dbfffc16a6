/*
 * Builds what is behind a house's front: the open front with its door, the room, solid blocks for
 * walls and floor, lights, and furniture if it is wanted. The front wall ends at z = 0, and the
 * room goes back from there along negative z. A plan that begins with a garage gets a flat
 * upstairs with its own stairs; others get a room two steps above the street. AddHouseRoom calls
 * the rest, switches everything off at the end, and returns the parts to which the plot ties
 * paint, dirt and doors.
 */
#include "content/town/HouseRoom.h"

#include <string>
#include <utility>

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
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

constexpr float Half = HousePlan::Wide / 2, Back = -HousePlan::Deep, Top = 9;
constexpr float Floor = 0.30f, Ceiling = 3.12f, Wall = 0.12f;
constexpr float DoorWide = 0.95f, DoorHigh = 2.05f;
// The leaf goes from the hinge towards -x, so a home's doorway is from -1.825 to -0.875.
constexpr Vec3 HomeDoor{-0.875f, Floor, -0.06f}, FlatDoor{-1.3f, 0.03f, -0.06f};  // their hinges

// Above a garage the same room lies higher, and on its right the stairs come up.
constexpr float FlatUp = 2.94f, FlatCeiling = 2.96f, StreetBelow = FlatDoor.y - FlatUp;
// The stairs take the strip between the right wall and x = -1.17, and climb backwards from z =
// -1.05 to -4.92. In the raised room's heights they begin at the street, 0.03 - 2.94 = -2.91.
constexpr float Stairs = -1.17f, StairsFoot = -1.05f, StairsTo = -4.92f;
constexpr float Well = -2.04f, FloorThick = 0.2f;  // where the floor ends above the stairs

/// Between two corners.
SceneObject& AddBlock(SceneObject& room, const char* name, int layer, Vec3 from, Vec3 to) {
    // The first corner has to be the smaller one in x, y and z, or a size comes out negative.
    return AddSolid(room, name, layer, (from + to) * 0.5f, to - from);
}

void AddWall(SceneObject& room, const char* name, Vec3 from, Vec3 to) {
    AddBlock(room, name, Engine::Layers::Wall, from, to);
}

SceneObject& AddFloor(SceneObject& room, Vec3 from, Vec3 to) {
    auto& floor = AddBlock(room, "floor", Engine::Layers::Ground, from, to);
    floor.Add<Trekmont::Surfaces::SurfaceIdentity>();
    return floor;
}

/// All but the one towards the street, and the block above the ceiling.
void AddOuterWalls(SceneObject& room, float foot, float ceiling) {
    AddWall(room, "upstairs", {-Half, ceiling, Back}, {Half, Top, 0});
    AddWall(room, "left", {Half - Wall, foot, Back}, {Half, ceiling, 0});
    AddWall(room, "right", {-Half, foot, Back}, {-Half + Wall, ceiling, 0});
    AddWall(room, "back", {-Half, foot, Back}, {Half, ceiling, Back + Wall});
}

/// The wall towards the street, from the right corner as far as `to`.
void AddFront(SceneObject& room, Vec3 hinge, float to, float ceiling) {
    // Three blocks round a hole 0.95 wide and 2.05 high. They begin 0.30 below the hinge, which is
    // 0 for a home; there the piece over the door starts at 0.30 + 2.05 = 2.35.
    AddWall(room, "front", {hinge.x, hinge.y - Floor, -Wall}, {to, ceiling, 0});
    AddWall(room, "beside the door", {-Half, hinge.y - Floor, -Wall}, {hinge.x - DoorWide, ceiling, 0});
    AddWall(room, "over the door", {hinge.x - DoorWide, hinge.y + DoorHigh, -Wall}, {hinge.x, ceiling, 0});
}

/// Returns the floor. The steps are in the street: what lies on them must not fall when the rooms disappear.
SceneObject& AddHomeWalls(SceneObject& room) {
    for (int step = 0; step < 2; ++step) {
        // The lower step is 0.15 high and 0.68 deep, the upper one 0.30 high and 0.40 deep, so its
        // top is level with Floor.
        const float depth = 0.68f - 0.28f * static_cast<float>(step), height = 0.15f * static_cast<float>(step + 1);
        AddBlock(*room.Parent(), "step", Engine::Layers::Ground, {-2.1f, -0.2f, 0}, {-0.6f, height, depth});
    }
    AddOuterWalls(room, 0, Ceiling);
    AddFront(room, HomeDoor, Half, Ceiling);
    return AddFloor(room, {-Half, Floor - 1, Back}, {Half, Floor, 0});
}

/// People walk up a slope through the middle of the steps.
void AddStairs(SceneObject& floor) {
    constexpr float HalfStep = 0.12f, Wide = Half + Stairs;
    // Climbs from -2.91 to 0.30 while z goes from -0.93 to -4.80. That is 3.21 up over 3.87, so
    // the slope is about 5.03 long and 40 degrees steep.
    constexpr Vec3 Foot{-Half + Wide / 2, StreetBelow, StairsFoot + HalfStep}, Head{Foot.x, Floor, StairsTo + HalfStep};
    auto& slope = AddFloor(floor, Vec3(0), {Wide, FloorThick, glm::distance(Foot, Head)});
    slope.SetLocalRotation(Engine::LookRotation(Head - Foot));
    // Moved by half its thickness along its own normal, so that the upper face, and not the
    // middle, lies on the line from Foot to Head.
    slope.SetLocalPosition((Foot + Head) * 0.5f - slope.LocalRotation() * Vec3(0, FloorThick / 2, 0));
}

SceneObject& AddFlatWalls(SceneObject& room) {
    constexpr float Under = Floor - FloorThick, HalfRail = 0.03f, Rail = Floor + 1;
    AddOuterWalls(room, StreetBelow, FlatCeiling);
    AddWall(room, "front", {-Half, Under, -Wall}, {Half, FlatCeiling, 0});
    // The hinge is given in the house's heights, so FlatUp comes off in the raised room. This
    // lower front closes only the stairs' strip, as far as x = -1.05, and leaves the garage beside
    // it open.
    AddFront(room, FlatDoor - Vec3(0, FlatUp, 0), Stairs + Wall, Under);
    AddWall(room, "beside the stairs", {Stairs, StreetBelow, Back}, {Stairs + Wall, Under, 0});
    AddWall(room, "rail", {Stairs - HalfRail, Floor, StairsTo}, {Stairs + HalfRail, Rail, Well});
    AddWall(room, "rail", {-Half, Floor, Well - HalfRail}, {Stairs, Rail, Well + HalfRail});
    // One parent for the parts that can be walked on, so that the caller has a single floor to
    // paint and to make dirty.
    auto& floor = room.AddChild("floors");
    AddFloor(floor, {-Half, StreetBelow - 1, Back}, {Stairs, StreetBelow, 0});
    AddStairs(floor);
    // Three slabs leave a hole over the stairs, from z = -2.04 back to -4.92. Under its front edge
    // the slope has reached about -1.99, which leaves some 2.09 of headroom.
    AddFloor(floor, {Stairs, Under, Back}, {Half, Floor, 0});
    AddFloor(floor, {-Half, Under, Well}, {Stairs, Floor, 0});
    AddFloor(floor, {-Half, Under, Back}, {Stairs, Floor, StairsTo});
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
    auto& heap = AddPoint(bin, "heap", {0, 0.4f, 0});
    opening.Add<Hollwick::CheckHouseTrashStatus>().heap = heap;
    AddModel(heap, "rubbish/paper", {-0.07f, 0.11f, 0.05f}).SetLocalEuler({0, 35, -65});
    constexpr int Below = 7;  // what was thrown in before
    for (int i = 0; i < Below; ++i) {
        // The first lies in the middle, the other six in a ring, 360 / (7 - 1) = 60 degrees apart.
        // Dividing by 7 would leave a gap in the ring.
        const auto turn = Engine::FromEuler({0, 360.0f / (Below - 1) * static_cast<float>(i), 0});
        const Vec3 place = turn * Vec3(i == 0 ? 0 : 0.065f, 0, 0);
        AddModel(heap, "rubbish/paper", place, static_cast<float>(i) * 50);
    }
}

void Furnish(SceneObject& room) {
    const auto put = [&room](const char* model, Vec3 place, float yaw, const char* colour) {
        MakeSolid(AddModel(room, model, place, yaw, Cloth(colour, "cream")), false);
    };
    AddBed(room);
    // Beside things that may have to be wiped, and out of the way of the door.
    auto& partner = AddPoint(room, "partner", {}).Add<Hollwick::WifeSpawner>();
    partner.places = {AddPoint(room, "at the back", {-0.5f, Floor, -5.3f}, 15),
                      AddPoint(room, "before the television", {0, Floor, -3.3f}, 67),
                      AddPoint(room, "at the plant", {0.1f, Floor, -1.35f})};
    put("home/sofa", {-1.85f, Floor, -3.2f}, 90, "coral");
    auto& photo = AddModel(room, "home/photo", {-HousePlan::Wide / 2 + Wall, Floor + 1.55f, -3.2f}, 90);
    auto& frame = *photo.Get<Engine::MeshRenderer>();
    // A copy, so that the shift stays with this frame and doesn't reach other things in cream. It
    // cuts 0.08 off either side of the picture and shows the 0.84 between.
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

/// As thick as the leaf: looking past its handles means the floor behind, which may have to be wiped.
void MakeLeafSolid(SceneObject& door) {
    constexpr float BelowTheHandles = 0.5f;
    MakeSolid(door, false);
    // Only the depth of MakeSolid's box is replaced, by that of the slice below the handles. Width
    // and height stay those of the whole door.
    const auto leaf = SliceOf(*door.Get<Engine::MeshRenderer>()->mesh, 0, BelowTheHandles);
    auto& box = *door.Get<Engine::BoxCollider>();
    box.SetSize({box.Size().x, box.Size().y, leaf.Size().z});
    box.SetCentre({box.Centre().x, box.Centre().y, leaf.Centre().z});
}

}  // namespace

HouseRoom AddHouseRoom(SceneObject& house, const HousePlan& plan, int houseNo, bool isFurnished) {
    const bool isFlat = plan.parts.front() == "garage";
    const auto look = Cloth(plan.wall, plan.wood);
    auto& inside = house.AddChild("room");
    const std::string front = isFlat ? "garage_open" : "home_open";
    AddLitWindows(AddModel(inside, "house/" + front, {}, 0, look), front);
    auto& door = AddModel(inside, "house/home_door", isFlat ? FlatDoor : HomeDoor, 0, look);
    AddLitWindows(door, isFlat ? "garage_door" : "home_door");
    MakeLeafSolid(door);
    LetPassWhenOpen(MakeDoor(door));

    // In a home, room and inside are one object, while a flat is a child raised by 2.94. Front and
    // door hang on inside either way, and so stay at street level.
    auto& room = isFlat ? AddPoint(inside, "flat", {0, FlatUp, 0}) : inside;
    auto& inner = AddModel(room, isFlat ? "house/flat" : "house/home_room", {}, 0, Cloth("#F7EEE0", "#E4BC8C"));
    AddLamplight(room, isFlat ? "house/flat_curtains" : "house/drawn_curtains");
    auto& floor = isFlat ? AddFlatWalls(room) : AddHomeWalls(room);
    using Paint = Hollwick::HousePaintDataHolder;
    // One mesh shows both walls and floor, and materialID says which of them is painted. The two
    // sit on different objects; PlotBuilder fetches the one for the walls from inside.
    for (const auto& [part, id] : {std::pair{&inside, Paint::InsideWalls}, std::pair{&floor, Paint::Ground}}) {
        auto& paint = part->Add<Hollwick::HouseWalls>();
        paint.houseNo = houseNo;
        paint.materialID = id;
        paint.walls = {*inner.Get<Engine::MeshRenderer>()};
    }
    // The doors are shut for most of the time, and belong to the street.
    constexpr float Inset = Wall / 2, Leaf = 0.1f;
    // For a flat the light begins down at the street, so that it takes in the stairs. In front it
    // ends at -0.1, short of the door's leaf.
    const float foot = isFlat ? StreetBelow : Floor;
    AddRoomLight(room, {{-Half + Inset, foot - Inset, Back + Inset}, {Half - Inset, Ceiling, -Leaf}});
    auto& lamp = room.AddChild("lamp place");
    // Shifts the lamp by the difference between this ceiling and CeilingHeight.
    lamp.SetLocalPosition({0, Ceiling - CeilingHeight, 0});
    AddLamp(lamp, 0, -3);
    if (isFurnished) Furnish(room);
    // From here on, a search through the house has to include what is switched off, as AddPaint in
    // HousePlots.cpp does.
    inside.SetActive(false);
    return {inside, room, floor};
}

}  // namespace Velmora
