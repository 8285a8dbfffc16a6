/*
 * Builds the shop from fixed measurements: first the room with its colliders and panes, then
 * lamps, furniture with goods, and the camera. Visible pieces and solid walls are placed
 * separately, so a change to the room's size or door has to be made in both. Goods are children of
 * their furniture and use its local coordinates, so they move and turn with it. Which goods lie
 * where follows from the seeds given in Furnish.
 */
#include "content/StoreScene.h"

#include <cmath>
#include <string>

#include "content/Palette.h"
#include "content/Props.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Material.h"
#include "engine/scene/Scenes.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;

// The room, between its walls' inner faces. The window side looks west onto the street.
constexpr float West = -4.5f, East = 4.5f, South = -1.5f, North = 8.5f, Height = 3.15f;
constexpr float WallPiece = 2;

/// Which way a model faces that stands against a wall.
constexpr float FacingEast = 90, FacingSouth = 180, FacingWest = 270, FacingNorth = 0;

// The collider gets no model: what is seen there comes from the AddModel calls.
void AddSolid(SceneObject& parent, const char* name, int layer, Vec3 centre, Vec3 size) {
    auto& object = parent.AddChild(name);
    object.SetLayer(layer);
    object.SetLocalPosition(centre);
    object.Add<Engine::BoxCollider>().SetSize(size);
}

/// Panes let the sun in, so the light has to know where they are.
void AddWindow(SceneObject& room, float z) {
    AddModel(room, "building/wall_window", {West, 0, z}, FacingEast);
    AddModel(room, "building/sill", {West, 0, z}, FacingEast);
    // Two opposite corners of a flat rectangle, 1.86 wide and 2.2 high, in the plane of the west
    // wall.
    Engine::Lighting::Current().panes.push_back({{West, 0.45f, z - 0.93f}, {West, 2.65f, z + 0.93f}});
}

void BuildRoom(SceneObject& room) {
    for (float x = West; x < East; x += WallPiece) {
        for (float z = South; z < North; z += WallPiece) {
            AddModel(room, "building/floor", {x, 0, z}, 180);
            AddModel(room, "building/ceiling", {x, 0, z}, 180);
        }
    }
    for (float x = West + 1; x < East; x += WallPiece) {
        const bool last = x + 1 > East;
        const std::string size = last ? "_1" : "";
        const float at = last ? x - 0.5f : x;
        AddModel(room, "building/wall_accent" + size, {at, 0, North}, FacingSouth);
        AddModel(room, "building/skirting" + size, {at, 0, North}, FacingSouth);
        AddModel(room, "building/wall_solid" + size, {at, 0, South}, FacingNorth);
        AddModel(room, "building/skirting" + size, {at, 0, South}, FacingNorth);
    }
    // Wall pieces are placed by their middle, half a piece in from the corner: -0.5, 1.5, 3.5, 5.5
    // and 7.5 fill the 10 metres exactly.
    for (float z = South + 1; z < North; z += WallPiece) {
        AddModel(room, "building/wall_solid", {East, 0, z}, FacingWest);
        AddModel(room, "building/skirting", {East, 0, z}, FacingWest);
    }
    auto& light = Engine::Lighting::Current();
    light.windowWall = West;
    // The same five places as on the east wall. The one missing here, 1.5, belongs to the door.
    for (float z : {-0.5f, 3.5f, 5.5f, 7.5f}) AddWindow(room, z);
    AddModel(room, "building/wall_door", {West, 0, 1.5f}, FacingEast);
    AddModel(room, "door/frame", {West, 0, 1.5f}, FacingEast);
    light.panes.push_back({{West, 0.05f, 1.0f}, {West, 2.65f, 2.0f}});

    // Its top lies at 0. It reaches from -14 to 10 in x and from -16.5 to 23.5 in z, so the street
    // is covered as well.
    AddSolid(room, "ground", Engine::Layers::Ground, {-2, -0.5f, 3.5f}, {24, 1, 40});
    // The walls are 0.2 thick and moved out by half of that, so their inner faces lie exactly on
    // the room's limits. The extra 0.4 in length closes the corners.
    AddSolid(room, "north wall", Engine::Layers::Wall, {0, 1.6f, North + 0.1f}, {9.4f, 3.2f, 0.2f});
    AddSolid(room, "south wall", Engine::Layers::Wall, {0, 1.6f, South - 0.1f}, {9.4f, 3.2f, 0.2f});
    AddSolid(room, "east wall", Engine::Layers::Wall, {East + 0.1f, 1.6f, 3.5f}, {0.2f, 3.2f, 10.4f});
    // Ends at z 0.95, and the other part begins at 2.05. That leaves a doorway 1.1 wide around the
    // door's middle at 1.5.
    AddSolid(room, "west wall, left of the door", Engine::Layers::Wall, {West - 0.1f, 1.6f, -0.3f}, {0.2f, 3.2f, 2.5f});
    AddSolid(room, "west wall, right of the door", Engine::Layers::Wall, {West - 0.1f, 1.6f, 5.3f}, {0.2f, 3.2f, 6.5f});
}

void AddLamp(SceneObject& room, float x, float z) {
    auto& lamp = AddModel(room, "lamp/lamp", {x, Height, z});
    AddModel(lamp, "lamp/halo", {0, 0, 0});
    auto& bulb = lamp.AddChild("bulb");
    // One metre below the ceiling, at a height of 2.15.
    bulb.SetLocalPosition({0, -1, 0});
    bulb.Add<Engine::Light>();
}

/// Piles of folded clothes on the five boards of a shelf.
void FillWithClothes(SceneObject& shelf, int seed) {
    constexpr float Boards[] = {0.075f, 0.455f, 0.835f, 1.215f, 1.595f};
    constexpr const char* Goods[] = {"goods_tshirt/folded", "goods_sweater/folded", "goods_pants/folded",
                                     "goods_shirt/folded", "goods_sweatshirt/folded"};
    for (int board = 0; board < 5; ++board) {
        for (int pile = 0; pile < 4; ++pile) {
            // Decides how high the piles are. With seed 3 the boards get piles of 3, 5, 4, 3 and 5
            // pieces. The seed must not be negative, since remainders serve as indices here.
            const int pick = seed * 7 + board * 5 + pile * 3;
            // Halving the pile number first gives piles 0 and 1 one colour, and 2 and 3 another.
            const auto colour = ClothColours[(seed + board * 2 + pile / 2 * 3) % std::size(ClothColours)];
            for (int i = 0; i < 3 + pick % 3; ++i) {
                // One kind per board: seed 3 begins with shirts at the bottom. Five pieces reach
                // 0.18, well below the next board at 0.38.
                AddModel(shelf, Goods[(seed + board) % 5],
                         {-0.42f + 0.28f * static_cast<float>(pile), Boards[board] + 0.036f * static_cast<float>(i), 0},
                         0, Cloth(colour));
            }
        }
    }
}

void FillRail(SceneObject& rail, int seed) {
    constexpr const char* Goods[] = {"goods_shirt/hung", "goods_dress/hung", "goods_coat/hung", "goods_tshirt/hung"};
    // The colour changes after three pieces and the kind after four, so the two seldom change
    // together. The row runs from -0.62 to 0.615, nearly centred on the rail.
    for (int i = 0; i < 14; ++i) {
        const auto colour = ClothColours[(seed + i / 3) % std::size(ClothColours)];
        AddModel(rail, Goods[(seed + i / 4) % 4], {-0.62f + 0.095f * static_cast<float>(i), 1.47f, 0}, 0, Cloth(colour));
    }
}

SceneObject& AddFurniture(Engine::Scene& scene, const char* model, float x, float z, float yaw) {
    auto& object = scene.Add(model);
    object.SetPose({x, 0, z}, Engine::FromEuler({0, yaw, 0}));
    AddModel(object, model);
    // Comes before any goods are added, so it deals with the bare furniture.
    MakeSolid(object);
    return object;
}

void Furnish(Engine::Scene& scene) {
    // Seeds 3 and 8 leave the same remainder by 5, so both shelves carry the same kinds in the
    // same order, but in piles of different heights.
    FillWithClothes(AddFurniture(scene, "shelf", -3.35f, 8.24f, FacingSouth), 3);
    FillWithClothes(AddFurniture(scene, "shelf", -2.10f, 8.24f, FacingSouth), 8);
    AddFurniture(scene, "hat_shelf", -0.85f, 8.24f, FacingSouth);
    AddFurniture(scene, "shoe_shelf", 0.40f, 8.24f, FacingSouth);
    AddFurniture(scene, "fitting_room", 1.95f, 7.86f, FacingSouth);
    AddFurniture(scene, "fitting_room", 3.25f, 7.86f, FacingSouth);
    FillRail(AddFurniture(scene, "rail", -2.05f, 6.0f, 172), 4);
    FillRail(AddFurniture(scene, "rail", 1.42f, 6.35f, 106), 9);
    AddFurniture(scene, "table", -1.75f, 3.9f, 176);
    AddFurniture(scene, "counter", 2.95f, 4.75f, 218);
}

}  // namespace

void BuildStore(Engine::Scene& scene) {
    auto& room = scene.Add("room");
    BuildRoom(room);
    for (const auto& [x, z] : {std::pair{-2.9f, 3.6f}, {-2.9f, 6.6f}, {-0.2f, 3.2f}, {0.75f, 6.4f}, {2.5f, 4.9f}, {2.5f, 7.4f}}) {
        AddLamp(room, x, z);
    }
    Furnish(scene);

    auto& eye = scene.Add("eye");
    // Stands at eye height near the south-east corner and looks across the room to the back,
    // slightly downwards.
    eye.SetPose({2.35f, 1.65f, -0.35f}, Engine::LookRotation(Vec3(-0.80f, 0.84f, 7.4f) - Vec3(2.35f, 1.65f, -0.35f)));
    eye.Add<Engine::Camera>();
}

}  // namespace Velmora
