/*
 * Defines the furniture templates. Each one's function puts a piece together from models, and
 * where the piece needs it, a solid shape, a Placeable to move and pack it by, and a Display with
 * places for goods and people. Build does the common part and BuildShelf and BuildDecoration
 * extend it, while the fitting room and the mannequins set up their colliders by hand. Positions
 * are relative to the piece, with the floor at y = 0.
 */
#include "content/Furniture.h"

#include "content/Display.h"
#include "content/Movable.h"
#include "content/Palette.h"
#include "content/Props.h"
#include "engine/navigation/NavObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Buildable/BuildableGround.h"
#include "store/Game/Buildable/CanBePutStandPlaceable.h"
#include "store/Game/Buildable/StandPlaceable.h"
#include "store/Game/FittingRoom/FittingRoom.h"
#include "store/Game/FittingRoom/FittingRoomAsk.h"

namespace Velmora::Furniture {
namespace {

using Engine::SceneObject;
using Engine::Template;
using Engine::Vec3;
using Holds = Display::Holds;

// Heights of the boards, 0.348 apart. The lowest has to come first, because BuildShelf picks it
// out as Boards[0].
constexpr float Boards[] = {0.130f, 0.478f, 0.826f, 1.174f, 1.522f};

/// `count` slots side by side.
void AddRow(Display& display, Holds holds, int count, float spacing, float y, float z = 0) {
    for (int i = 0; i < count; ++i) {
        // Centres the row on x = 0: four slots 0.275 apart lie at -0.4125, -0.1375, 0.1375 and
        // 0.4125.
        const float x = (static_cast<float>(i) - static_cast<float>(count - 1) * 0.5f) * spacing;
        display.slots.push_back({holds, {x, y, z}});
    }
}

// Pieces with a placeable of their own kind name it here; the typed reference lets BuildDecoration
// set buildArea afterwards.
template <class Kind = Game::Placeable>
Kind& Build(SceneObject& object, const char* model) {
    AddModel(object, model);
    MakeSolid(object);
    auto& placeable = object.Add<Kind>();
    MakeMovable(placeable);
    MakePackable(object);
    return placeable;
}

/// Stands on the floor or on other furniture.
void BuildDecoration(SceneObject& object, const char* model) {
    Build<Game::CanBePutStandPlaceable>(object, model).buildArea =
        Game::BuildArea::ShopArea | Game::BuildArea::StorageArea | Game::BuildArea::Stand;
}

/// The lowest board holds something else than those above it.
void BuildShelf(SceneObject& object, const char* model, Holds holds, Holds lowest, int count, float spacing) {
    Build(object, model);
    auto& display = object.Add<Display>();
    for (const float board : Boards) {
        // board is a copy of an entry of Boards, so the exact comparison of floats holds. The shoe
        // shelf gets 4 slots for boxes at the bottom and 4 * 4 = 16 for shoes above.
        AddRow(display, board == Boards[0] ? lowest : holds, count, spacing, board);
    }
    display.stands = {{-0.3f, 0, 0.62f}, {0.3f, 0, 0.62f}};
}

void AddWall(SceneObject& object, Vec3 centre, Vec3 size) {
    auto& box = object.Add<Engine::BoxCollider>();
    box.SetCentre(centre);
    box.SetSize(size);
}

/// What its curtain hides can be entered, so only the sides are solid.
void AddCabinWall(SceneObject& object, Vec3 centre, Vec3 size) {
    AddWall(object, centre, size);
    // The collider is for physics and the obstacle for navigation; both take the same box so that
    // they agree.
    auto& obstacle = object.Add<Engine::NavObstacle>();
    obstacle.centre = centre;
    obstacle.size = size;
}

void BuildFittingRoom(SceneObject& object) {
    AddModel(object, "fitting_room");
    object.SetLayer(Engine::Layers::Furniture);
    // The inner faces of the sides are at x = -0.58 and 0.58, that of the back at z = -0.55. The
    // front gets no wall, so people can walk in.
    AddCabinWall(object, {-0.62f, 1.15f, 0}, {0.08f, 2.3f, 1.2f});
    AddCabinWall(object, {0.62f, 1.15f, 0}, {0.08f, 2.3f, 1.2f});
    AddCabinWall(object, {0, 1.15f, -0.58f}, {1.3f, 2.3f, 0.06f});

    auto& room = object.Add<Game::FittingRoom>();
    constexpr float Half = 0.56f;
    auto& curtain = object.AddChild("curtain");  // its origin is where it gathers
    curtain.SetLocalPosition({-Half, 0, 0});
    // Scaling shrinks the curtain towards its origin at x = -0.56, which is why the model is
    // shifted by Half within it. At a scale of 0.25, what was at x = 0.56 moves to -0.56 + 1.12 *
    // 0.25 = -0.28.
    curtain.SetLocalScale({room.curtainOpenWidth, 1, 1});
    AddModel(curtain, "fitting_room/curtain_closed", {Half, 0, 0}, 0, Cloth("coral", "coral"));
    room.curtain = curtain;
    room.moveSound = {"curtain"};
    for (const float x : {-0.28f, 0.28f}) {
        auto& hanger = object.AddChild("hanger");
        hanger.SetLayer(Engine::Layers::Interactable);
        hanger.SetLocalPosition({x, 1.7f, -0.42f});
        auto& reach = hanger.Add<Engine::BoxCollider>();
        // The box reaches from 0.85 to 1.75 above the floor, mostly below the hanger's own origin.
        // The two boxes are 0.45 wide with centres 0.56 apart, so they don't overlap.
        reach.SetSize({0.45f, 0.9f, 0.2f});
        reach.SetCentre({0, -0.4f, 0});
        room.hangarProductsPoints.push_back(hanger.Add<Game::FittingRoomAsk>());
    }
    MakeMovable(object.Add<Game::Placeable>());
    MakePackable(object);
}

void AddMannequin(SceneObject& object, const std::string& model, Vec3 place, float yaw,
                  std::initializer_list<std::pair<const char*, std::shared_ptr<Engine::Material>>> worn) {
    auto& figure = AddModel(object, model + "/body", place, yaw);
    // Stand and clothes are added to the body, not to the piece, so they share its place and yaw.
    AddModel(figure, model + "/stand");
    for (const auto& [garment, cloth] : worn)
        AddModel(figure, model + "/worn_" + garment, {}, 0, cloth);
}

/// Two figures on a low stage, made for the shop window.
void BuildMannequins(SceneObject& object) {
    constexpr float Stage = 0.16f;
    // A ceiling beam, upside down, has just the shape and the wood.
    auto& stage = AddModel(object, "building/beam", {0, 3.15f * 1.23f, 0});
    stage.SetLocalEuler({180, 0, 0});
    // The y scale has to match the factor in the offset above. Turned over, a height h of the beam
    // ends up at 3.15 * 1.23 - 1.23 * h: 3.15 lands on the floor, and 3.02 at about 0.16, where
    // the figures stand.
    stage.SetLocalScale({1.1f, 1.23f, 7.2f});
    AddMannequin(object, "mannequin_woman", {0.55f, Stage, 0}, 20,
                 {{"dress", Cloth("coral")}, {"heels", Cloth("white")}});
    AddMannequin(object, "mannequin_man", {-0.55f, Stage, 0}, 30,
                 {{"jacket", Cloth("navy")}, {"trousers", Cloth("sand")}, {"sneakers", Cloth("brick")}});
    object.SetLayer(Engine::Layers::Furniture);
    // One box from the floor up to 1.9 encloses both figures. Its front is at z = 0.5, which
    // leaves the stands at 1.1 free.
    AddWall(object, {0, 0.95f, 0}, {2.2f, 1.9f, 1});
    auto& obstacle = object.Add<Engine::NavObstacle>();
    obstacle.size = {2.2f, 1.9f, 1};
    obstacle.centre = {0, 0.95f, 0};
    MakeMovable(object.Add<Game::Placeable>());
    MakePackable(object);
    object.Add<Display>().stands = {{-0.5f, 0, 1.1f}, {0.5f, 0, 1.1f}};
}

}  // namespace

const Template ClothesShelf("ClothesShelf", [](SceneObject& object) {
    BuildShelf(object, "shelf", Holds::Pile, Holds::Pile, 4, 0.275f);
});
const Template HatShelf("HatShelf",
                        [](SceneObject& object) { BuildShelf(object, "hat_shelf", Holds::Hat, Holds::Bag, 3, 0.36f); });
const Template ShoeShelf("ShoeShelf", [](SceneObject& object) {
    BuildShelf(object, "shoe_shelf", Holds::Shoes, Holds::ShoeBoxes, 4, 0.273f);
});
const Template Rail("Rail", [](SceneObject& object) {
    Build(object, "rail");
    auto& display = object.Add<Display>();
    AddRow(display, Holds::Hanger, 13, 0.108f, 1.514f);
    display.stands = {{-0.35f, 0, 0.7f}, {0.35f, 0, 0.7f}, {-0.35f, 0, -0.7f}, {0.35f, 0, -0.7f}};
});
const Template Table("Table", [](SceneObject& object) {
    Build<Game::StandPlaceable>(object, "table");
    // Offers the table as ground for pieces whose buildArea includes Stand, such as those from
    // BuildDecoration.
    object.Add<Game::BuildableGround>().buildArea = Game::BuildArea::Stand;
    auto& display = object.Add<Display>();
    AddRow(display, Holds::Pile, 5, 0.28f, 0.8f, 0.2f);
    AddRow(display, Holds::Pile, 4, 0.26f, 0.8f, -0.2f);
    display.stands = {{-0.4f, 0, 0.9f}, {0.4f, 0, 0.9f}, {-0.4f, 0, -0.9f}, {0.4f, 0, -0.9f}};
});
// Unlike the pieces from Build, the counter is given no Placeable.
const Template Counter("Counter", [](SceneObject& object) {
    AddModel(object, "counter");
    MakeSolid(object);
    AddModel(object, "register", {-0.28f, 0.98f, -0.06f}, 180);
    object.Add<Display>().stands = {{0.2f, 0, 0.85f}};
});
const Template FittingRoom("FittingRoom", BuildFittingRoom);
const Template Mannequins("Mannequins", BuildMannequins);
const Template Mirror("Mirror", [](SceneObject& object) {
    Build(object, "mirror");
    object.Add<Display>().stands = {{0, 0, 0.95f}};
});
const Template TallPlant("TallPlant", [](SceneObject& object) { BuildDecoration(object, "plant/plant_1"); });
const Template BroadPlant("BroadPlant", [](SceneObject& object) { BuildDecoration(object, "plant/plant_0"); });
const Template Desk("Desk", [](SceneObject& object) {
    AddModel(object, "computer_desk");
    MakeSolid(object);
});
const Template Chair("Chair", [](SceneObject& object) { Build(object, "chair"); });
const Template StorageBox("StorageBox", [](SceneObject& object) { Build(object, "storage_box/storage_box"); });
// Has the same model as ClothesShelf, but without a Display it lists no slots for goods.
const Template StorageShelf("StorageShelf", [](SceneObject& object) { Build(object, "shelf"); });
const Template Rug("Rug", [](SceneObject& object) { AddModel(object, "rug"); });
const Template Speaker("Speaker", [](SceneObject& object) { Build(object, "speaker"); });
const Template Stool("Stool", [](SceneObject& object) { Build(object, "stool"); });
const Template TrashBin("TrashBin", [](SceneObject& object) {
    AddModel(object, "trash_bin/trash_bin");
    MakeSolid(object);
    AddModel(object, "trash_bin/lid", {0, 0.62f, -0.175f});
});

}  // namespace Velmora::Furniture
