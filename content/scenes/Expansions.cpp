/*
 * Lays out the rooms that can be added to the shop and its storage, and builds them all at once.
 * Each room is described by a RoomPlan; AddRoom makes its shell, and AddForSale adds a boarded
 * doorway with two leaves and gathers what the game needs to sell and open it. The first storage
 * room is built without an offer and is in use from the start. Positions are worked out from one
 * corner, and the door numbers of neighbouring rooms must agree with each other and with the
 * doorway between them.
 */
#include "content/scenes/Expansions.h"

#include "content/data/Catalogue.h"
#include "content/furniture/Props.h"
#include "content/scenes/Building.h"
#include "content/scenes/ShopSign.h"
#include "engine/physics/Layers.h"
#include "engine/render/Light.h"
#include "engine/render/Material.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Buildable/BuildArea.h"
#include "store/Game/PaintingSystem/PaintableArea.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec2;
using Engine::Vec3;
using Game::BuildArea;

// Every room has walls of its own. Back to back they are a little more than one wall thick, so that no two faces fight.
constexpr float Between = WallThickness + 0.01f;

// The order matters: these values are indices into RoomPlan::doors and into the table of walls in
// AddRoom.
enum Side { North, East, South, West };

// Doors are distances along their wall, counted from its right-hand end as seen from inside, to
// where the three-metre door piece begins. A wall without a door keeps NoDoor.
struct RoomPlan {
    const char* name;
    Vec2 from, size;  // its south-western corner
    float doors[4]{WallPlan::NoDoor, WallPlan::NoDoor, WallPlan::NoDoor, WallPlan::NoDoor};
    Side signWall = South;  // opposite people who come in
    BuildArea ground = BuildArea::ShopArea;
    Engine::Colour paint{}, stain{};
};

std::shared_ptr<Engine::Material> Tint(Engine::Colour colour) {
    auto material = std::make_shared<Engine::Material>("paint");
    material->tint = colour;
    return material;
}

/// Returns what shows only while the room is in use: its light and the shop's name.
SceneObject& AddRoom(SceneObject& building, const RoomPlan& plan) {
    auto& room = building.AddChild(plan.name);
    const Vec2 from = plan.from, to = from + plan.size, middle = (from + to) * 0.5f;
    const bool isShop = plan.ground == BuildArea::ShopArea;
    AddFloorAndCeiling(
        room, {.from = from, .to = to, .area = plan.ground, .stain = Tint(plan.stain), .rim = Between});  // under doors

    // Each wall starts at its right-hand end for somebody who faces it from inside. Facing north,
    // that is the north-eastern corner, so `to`; facing south, it is the south-western one, so
    // `from`.
    const struct {
        const char* name;
        Vec2 start;
        float yaw, length;
    } walls[] = {{"north wall", to, FacingSouth, plan.size.x},
                 {"east wall", {to.x, from.y}, FacingWest, plan.size.y},
                 {"south wall", from, FacingNorth, plan.size.x},
                 {"west wall", {from.x, to.y}, FacingEast, plan.size.y}};
    const auto paint = Tint(plan.paint);
    for (const Side side : {North, East, South, West}) {
        const auto& [name, start, yaw, length] = walls[side];
        // The accent wall carries the shop's name and gets no paint. Storage rooms have none,
        // although their plans also hold a default signWall.
        const bool isAccent = isShop && side == plan.signWall;
        AddWall(room, {.name = name,
                       .start = {start.x, 0, start.y},
                       .yaw = yaw,
                       .length = length,
                       .door = plan.doors[side],
                       .model = isAccent ? "building/wall_accent" : "building/wall_solid",
                       .paint = isAccent ? nullptr : paint});
    }
    auto& inUse = room.AddChild("in use");
    for (const float side : {-1.0f, 1.0f}) {
        // The lamps stand a quarter of the depth before and behind the middle, at 1.5 metres for a
        // room 6 deep, and 0.8 to opposite sides.
        const float z = middle.y + side * plan.size.y * 0.25f;
        AddModel(room, "building/beam", {middle.x, 0, z + 0.5f}).SetLocalScale({plan.size.x / 2, 1, 1});
        const Vec3 lamp{middle.x + side * 0.8f, CeilingHeight, z};
        // The lamp itself belongs to the room and is there before the sale. Its halo goes into
        // what is switched on later.
        AddModel(room, "lamp/lamp", lamp);
        AddHalo(inUse, lamp);
    }
    // One for both lamps: only so many lights are drawn.
    auto& bulbs = inUse.AddChild("bulbs");
    bulbs.SetLocalPosition({middle.x, CeilingHeight - 1, middle.y});
    bulbs.Add<Engine::Light>().range = 2.4f;
    return inUse;
}

void AddName(SceneObject& inUse, const RoomPlan& plan) {
    const Vec2 middle = plan.from + plan.size * 0.5f;
    constexpr float Baseline = CeilingHeight - 0.49f;
    // South is the remaining case: of the rooms that get a name, none has it on the north wall.
    if (plan.signWall == East) {
        AddShopName(inUse, {plan.from.x + plan.size.x, Baseline, middle.y}, FacingWest);
    } else if (plan.signWall == West) {
        AddShopName(inUse, {plan.from.x, Baseline, middle.y}, FacingEast);
    } else {
        AddShopName(inUse, {middle.x, Baseline, plan.from.y}, FacingNorth);
    }
}

/// `middle` is on the face of the wall in the room that it leads to; it faces that room.
SceneObject& AddDoorway(SceneObject& building, Vec2 middle, float yaw) {
    constexpr float FrameWidth = 1.2f;
    auto& doorway = building.AddChild("doorway");
    doorway.SetLocalPosition({middle.x, 0, middle.y});
    doorway.SetLocalEuler({0, yaw, 0});
    // The frame's model is 1.2 wide, so it is stretched by 1.5 to fill the opening of 1.8.
    AddModel(doorway, "door/frame").SetLocalScale({WallPlan::DoorWidth / FrameWidth, 1, 1});
    constexpr float Post = 0.09f, High = WallPlan::DoorHeight;
    for (const float side : {-1.0f, 1.0f})
        AddSolid(doorway, "post", Engine::Layers::Wall,
                 {side * (WallPlan::DoorWidth - Post) / 2, High / 2, -WallThickness / 2}, {Post, High, WallThickness});
    // The yaw is 0 because the trigger is a child of the doorway, which is already turned.
    AddDoorwayTrigger(doorway, {0, 0, -WallThickness / 2}, 0, WallPlan::DoorWidth);
    return doorway;
}

/// `side` is 1 for the leaf whose hinge is on the doorway's own right.
SceneObject& AddLeaf(SceneObject& doorway, float side) {
    // The leaf is scaled to 0.795 metres, a little less than the 0.8 from its hinge to the middle,
    // so that the closed leaves stay one centimetre apart.
    constexpr float Hinge = 0.8f, Width = 1.07f;
    auto& hinge = doorway.AddChild("leaf");
    hinge.SetLocalPosition({Hinge * side, 0, 0.01f});
    // The model is turned round for the left side, so that both leaves reach from their hinges
    // towards the middle. The hinge object is returned, and turning it swings the leaf.
    auto& leaf = AddModel(hinge, "door/door", {}, side > 0 ? 0 : 180);
    leaf.SetLocalScale({(Hinge - 0.005f) / Width, 1, 1});
    MakeSolid(leaf);
    return hinge;
}

/// A room that is for sale, behind a boarded-up door.
Game::Areas AddForSale(SceneObject& building, const RoomPlan& plan, Vec2 door, float yaw, const RoomOffer& offer) {
    auto& inUse = AddRoom(building, plan);
    AddName(inUse, plan);
    inUse.SetActive(false);
    // The painted surfaces are children of the room and not of `inUse`, so the search starts at
    // its parent. Each is told which object shows whether the room is in use.
    for (auto* surface : inUse.Parent()->GetAllInChildren<Game::PaintableArea>()) surface->inUse = inUse;
    auto& doorway = AddDoorway(building, door, yaw);
    // The doorway faces the new room, so the boards go to -z, one wall pair further back, where
    // they cover the face that is seen before the sale.
    auto& boards = AddModel(doorway, "building/boards", {0, 0, -Between}, 180);
    Game::Areas area;
    area.unlockLevel = offer.level;
    area.unlockPrice = offer.price;
    // The cast drops fractions, so rooms for sale need sizes in whole metres, as they have here.
    area.xSize = static_cast<int>(plan.size.x);
    area.zSize = static_cast<int>(plan.size.y);
    area.floor = {plan.from, plan.from + plan.size};
    area.area = boards;
    // Besides the shop's name, this object holds the halos and the light, so they appear together.
    area.logo = inUse;
    area.doorLeft = AddLeaf(doorway, 1);
    area.doorRight = AddLeaf(doorway, -1);
    return area;
}

}  // namespace

Expansions AddExpansions(SceneObject& building, Vec2 corner) {
    constexpr float None = WallPlan::NoDoor, Size = 5, Depth = 6;
    constexpr Engine::Colour Plaster{0.86f, 0.87f, 0.88f}, Worn{0.80f, 0.80f, 0.82f};
    // Rooms lie one `Between` apart. With the corner at (0, 0), `behind` is 0.21 and `below`
    // -0.21, and the next row begins at 5.42 and -5.42.
    const float behind = corner.x + Between, below = corner.y - Between;
    const float farBehind = behind + Size + Between, farBelow = below - Size - Between;

    // Its north door begins 2 metres from the eastern end and is 3 wide, so its middle is 3.5 west
    // of the corner. The doorway in the offer below uses that same 3.5. Whoever moves a door has
    // to change both, and the neighbour's matching door as well.
    const RoomPlan south{.name = "south room",
                         .from = {corner.x - Size, below - Size},
                         .size = {Size, Size},
                         .doors = {2, 1, None, None},
                         .paint = {1, 0.90f, 0.86f}};
    const RoomPlan east{.name = "east room",
                        .from = {behind, below - Size},
                        .size = {Size, Size},
                        .doors = {None, None, 1, 1},
                        .signWall = East,
                        .paint = {0.90f, 0.97f, 0.90f}};
    const RoomPlan back{.name = "back room",
                        .from = {behind, farBelow - Depth},
                        .size = {Size, Depth},
                        .doors = {1, None, None, 1.5f},
                        .paint = {0.90f, 0.93f, 1}};
    const RoomPlan last{.name = "last room",
                        .from = {corner.x - Size, farBelow - Depth},
                        .size = {Size, Depth},
                        .doors = {None, 1.5f, None, None},
                        .signWall = West,
                        .paint = {1, 0.95f, 0.84f}};
    const RoomPlan storage{.name = "storage room",
                           .from = {behind, corner.y + Size},
                           .size = {Size, Size},
                           .doors = {None, None, 1, 1},
                           .ground = BuildArea::StorageArea,
                           .paint = Plaster,
                           .stain = Worn};
    // Its northern edge is one `Between` south of the first storage room, at corner.y + 4.79, and
    // its depth of 4 brings the southern edge to corner.y + 0.79.
    const RoomPlan secondStorage{.name = "second storage room",
                                 .from = {behind, corner.y + Size - Between - 4},
                                 .size = {Size, 4},
                                 .doors = {1, 0.5f, None, None},
                                 .ground = BuildArea::StorageArea,
                                 .paint = Plaster,
                                 .stain = Worn};
    // It shares its southern edge with the second storage room. Its west door begins 2.5 from the
    // northern end, so the middle is 6 - 4 = 2 metres north of that edge. The neighbour's door,
    // 0.5 + 1.5 from the same edge, meets it there.
    const RoomPlan thirdStorage{.name = "third storage room",
                                .from = {farBehind, secondStorage.from.y},
                                .size = {Size, Depth},
                                .doors = {None, None, None, 2.5f},
                                .ground = BuildArea::StorageArea,
                                .paint = Plaster,
                                .stain = Worn};

    AddRoom(building, storage);
    // This doorway has neither boards nor leaves, so the first storage room is open at once.
    AddDoorway(building, {behind, corner.y + 7.5f}, FacingEast);
    const auto floorOf = [](const RoomPlan& room) { return Game::FloorArea{room.from, room.from + room.size}; };
    const auto offers = ReadRoomOffers();
    const auto forSale = [&](const RoomPlan& plan, Vec2 door, float yaw) {
        // `at` throws for a name that the offers lack, so the name of a plan for sale is also its
        // key there and can't be changed on one side alone.
        return AddForSale(building, plan, door, yaw, offers.at(plan.name));
    };
    // The braces evaluate from left to right, so the rooms are built in the order in which they
    // are listed. The storage floors include those of rooms that are still for sale.
    return {.shop = {forSale(south, {corner.x - 3.5f, below}, FacingSouth),
                     forSale(east, {behind, below - 2.5f}, FacingEast),
                     forSale(back, {behind + 2.5f, farBelow}, FacingSouth),
                     forSale(last, {corner.x, farBelow - 3}, FacingWest)},
            .warehouse = {forSale(secondStorage, {behind + 2.5f, corner.y + Size - Between}, FacingSouth),
                          forSale(thirdStorage, {farBehind, secondStorage.from.y + 2}, FacingEast)},
            .storage = {floorOf(storage), floorOf(secondStorage), floorOf(thirdStorage)}};
}

}  // namespace Velmora
