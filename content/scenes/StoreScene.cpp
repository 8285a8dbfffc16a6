/*
 * Puts together the shop: the room with its walls and street front, the furniture, and, for play,
 * everything that makes it run. The building is made first in both cases. The version without play
 * then fills the displays that are still bare, while the playable one adds services, player,
 * systems, customers, workers and deliveries. Later steps there look up or receive what earlier
 * ones made, so their order matters.
 */
#include "content/scenes/StoreScene.h"

#include <algorithm>
#include <utility>

#include "content/data/Palette.h"
#include "content/furniture/Checkout.h"
#include "content/furniture/Dressings.h"
#include "content/furniture/Furniture.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/people/Customers.h"
#include "content/people/Workers.h"
#include "content/scenes/Building.h"
#include "content/scenes/Deliveries.h"
#include "content/scenes/Expansions.h"
#include "content/scenes/PaintedSurface.h"
#include "content/scenes/PlayMode.h"
#include "content/scenes/SceneServices.h"
#include "content/scenes/ShopSign.h"
#include "content/scenes/Soundscape.h"
#include "content/scenes/StoreSystems.h"
#include "content/scenes/Street.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/RoomLight.h"
#include "engine/scene/Scenes.h"
#include "framework/World/NavMeshBaker.h"
#include "framework/World/WallClock.h"
#include "store/Game/Buildable/BuildArea.h"
#include "store/Game/Music/Speaker.h"
#include "store/Game/Office/Anons.h"
#include "store/Game/Office/Doorway.h"
#include "store/Game/Office/OfficeUpgrade.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Opener/PackFurniture.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/StartingGoods.h"
#include "store/ScriptableObjects/Paint/PaintAreaType.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Scenes;
using Engine::Template;
using Engine::Vec3;

// The room, between its walls' inner faces. The window side looks west onto the street.
constexpr float West = -4.5f, East = 4.5f, South = -1.5f, North = 8.5f;
// The opening reaches from z = 0.95 to 2.05.
constexpr float Door = 1.5f, HalfDoor = 0.55f;  // along the west wall
constexpr float WallPiece = 2;
// The south wall starts at West, so its door is at x = -0.5; the east wall starts at South, so its
// door is at z = 4.5.
constexpr float SouthDoor = 4, EastDoor = 6;  // into the rooms beyond, from the start of each wall

// Five pieces of fascia, centred at z = -0.5, 1.5, 3.5, 5.5 and 7.5, cover the front's length of
// 10 exactly. If South, North or WallPiece changes, the ends no longer meet by themselves. The
// sign's 3.5 is the middle of that front, written as a number.
void AddShopFront(SceneObject& room) {
    for (float z = South + 1; z < North; z += WallPiece) AddModel(room, "building/fascia", {West, 0, z}, FacingEast);
    AddModel(room, "building/fascia_end", {West, 0, South - 0.1f}, FacingEast);
    AddModel(room, "building/fascia_end", {West, 0, North + 0.1f}, FacingEast);
    AddModel(room, "building/corner", {West, 0, North}, FacingEast);
    AddModel(room, "building/corner", {West, 0, South}, FacingNorth);

    AddShopSign(room, {West - WallThickness - 0.08f, 2.97f, 3.5f}, FacingWest);

    auto& frame = AddModel(room, "door/frame", {West, 0, Door}, FacingEast);
    auto& leaf = AddModel(frame, "door/door", {0.535f, 0, -0.1f}, 95);
    constexpr float OverRugs = 0.15f;
    // The leaf stands open, and this box follows its glass from 0.15 above the floor up to the
    // door's height, so a rug can still lie under it.
    const auto glass = SliceOf(*leaf.Get<Engine::MeshRenderer>()->mesh, OverRugs, WallPlan::DoorHeight);
    AddSolid(leaf, "kept free", Engine::Layers::TransparentFx, glass.Centre(), glass.Size());
    AddOpenSign(leaf);
}

/// Shop windows, and the door that customers come by.
void AddFront(SceneObject& room) {
    PaintedSurface wall(room, "west wall", Engine::Layers::Wall, {West, 0, North}, FacingEast);
    Engine::Lighting::Current().outdoors = 1.5f;
    auto& front = room.AddChild("light from the west");
    front.SetPose({West, 0, 0}, Engine::FromEuler({0, FacingWest, 0}));
    auto& light = front.Add<Engine::RoomLight>();
    constexpr float AllAlong = 200, AllBehind = 40;  // its border grows with it, and must end before the next houses
    // The light faces west, so its local x runs along the world's z, and negative local z reaches
    // back into the shop.
    light.inside = {{-AllAlong, -1, -AllBehind}, {AllAlong, CeilingHeight + WallThickness, 0.02f}};
    light.glass = 1;
    // The wall starts at its north end and runs south, so a place along it is North - z: the door
    // at 1.5 is 7 along. The panes below use z as it is, because the light's x runs the other way.
    const auto from = [](float z) { return Vec3(North - z, 0, 0); };
    // Together with the door's piece at 1.5, these four pieces of width 2 fill the wall from -1.5
    // to 8.5. Each pane reaches 0.93 to either side: 2.57 to 4.43 for the one at 3.5.
    for (const float z : {-0.5f, 3.5f, 5.5f, 7.5f}) {
        wall.Put("building/wall_window", from(z));
        wall.Put("building/sill", from(z));
        // Panes let the sun in, so the light has to know where they are.
        light.panes.push_back({{z - 0.93f, 0.45f}, {z + 0.93f, 2.65f}});
    }
    wall.Put("building/wall_door", from(Door));
    light.panes.push_back({{Door - 0.5f, 0.05f}, {Door + 0.5f, 2.65f}});
    // Closes a stretch of wall from `bottom` up to the ceiling, set back by half its thickness so
    // that its inner face is flush with the room. Three stretches leave just the doorway open; the
    // windows are solid too.
    const auto close = [&](float south, float north, float bottom) {
        wall.AddSolid(from((south + north) / 2) + Vec3(0, (bottom + CeilingHeight) / 2, -WallThickness / 2),
                      {north - south, CeilingHeight - bottom, WallThickness});
    };
    close(South, Door - HalfDoor, 0);
    close(Door - HalfDoor, Door + HalfDoor, WallPlan::DoorHeight);
    close(Door + HalfDoor, North, 0);
    // Comes after the last piece and solid have been put into the wall.
    wall.Finish(Game::PaintAreaType::Wall);
}

void BuildRoom(SceneObject& room) {
    AddFloorAndCeiling(room, {.from = {West, South}, .to = {East, North}, .area = Game::BuildArea::ShopArea});
    // The room is 9 wide, which is no multiple of 2. The steps give x = -3.5, -1.5, 0.5, 2.5 and
    // 4.5, and the last is pulled back to 3.5, so that it ends at the east wall and overlaps its
    // neighbour instead of sticking out.
    for (float x = West + 1; x < East + 0.5f; x += WallPiece)
        for (const float z : {-0.4f, 1.8f, 4.0f, 6.2f, 8.4f})
            AddModel(room, "building/beam", {std::min(x, East - 1), 0, z});
    // Seen along its yaw, a wall runs to the right from `start`. Facing south, this one therefore
    // has to begin at the east end.
    AddWall(room, {.name = "north wall",
                   .start = {East, 0, North},
                   .yaw = FacingSouth,
                   .length = East - West,
                   .model = "building/wall_accent"});
    AddWall(room, {.name = "south wall",
                   .start = {West, 0, South},
                   .yaw = FacingNorth,
                   .length = East - West,
                   .door = SouthDoor});
    AddWall(
        room,
        {.name = "east wall", .start = {East, 0, South}, .yaw = FacingWest, .length = North - South, .door = EastDoor});
    AddFront(room);
}

/// Drawn aside at the ends of the window front, and just long enough for the sill.
void AddDrape(SceneObject& room, float z) {
    // The first, third and fourth are measures of the model. It is raised by 2.58 - 2.15 = 0.43 to
    // bring its rod to the wanted height, and shifted so that the cloth hangs at `z`, 0.09 in from
    // the wall.
    constexpr float Rod = 2.15f, Head = 2.58f, FromModelsOrigin = 0.375f, Forward = 0.525f;
    auto& drape = AddModel(room, "fitting_room/curtain", {West - Forward + 0.09f, Head - Rod, z + FromModelsOrigin},
                           FacingEast, Cloth("cream", "cream"));
    drape.SetLayer(Engine::Layers::Wall);  // a player with his face in its folds would see his hands cut off
    const auto& cloth = drape.Get<Engine::MeshRenderer>()->mesh->bounds;
    auto& body = drape.Add<Engine::BoxCollider>();
    body.SetSize(cloth.Size());
    body.SetCentre(cloth.Centre());
}

// `goods` is a seed for the starting stock, not an amount. Zero adds no StartingGoods at all,
// which is how BuildShop later tells the displays it still has to fill. The piece always stands on
// the floor, at y = 0.
SceneObject& Place(const Template& recipe, float x, float z, float yaw, int goods = 0) {
    auto& object = recipe.Make({x, 0, z}, Engine::FromEuler({0, yaw, 0}));
    if (goods > 0) object.Add<Game::StartingGoods>().seed = goods;
    return object;
}

// Hands over only the dressing's name. The furniture must have a PackFurniture, as it is used
// without a check.
void Dress(SceneObject& furniture, const Template& dressing) {
    furniture.Get<Game::PackFurniture>()->Dress(dressing.Name());
}

/// Clothes, hats and shoes along the back wall, with stock and a little green on top.
void FurnishBackWall() {
    constexpr float Z = North - 0.22f;
    Dress(Place(Furniture::ClothesShelf, -3.35f, Z, FacingSouth, 3), Dressings::CreamAndTealBoxes);
    Dress(Place(Furniture::ClothesShelf, -2.1f, Z, FacingSouth, 8), Dressings::ShoeBoxes);
    Dress(Place(Furniture::HatShelf, -0.85f, Z, FacingSouth, 2), Dressings::BoxAndPlant);
    Dress(Place(Furniture::ShoeShelf, 0.4f, Z, FacingSouth), Dressings::TealAndRoseBoxes);

    Place(Furniture::FittingRoom, 1.9f, North - 0.62f, FacingSouth);
    Dress(Place(Furniture::FittingRoom, 3.25f, North - 0.62f, FacingSouth), Dressings::MustardCurtain);
}

void FurnishMiddle(SceneObject& walls) {
    Place(Furniture::Rail, -2.3f, 5.75f, 172, 4);
    Place(Furniture::Rail, 1.1f, 6.5f, 106);
    // Shares the place and yaw of the table below, so the two stay square to each other; move them
    // together.
    auto& rug = AddModel(walls, "rug", {-1.1f, 0, 2.7f}, 176, Cloth("cream", "coral"));
    rug.SetLocalScale({1.25f, 1, 1.37f});
    LayAsCarpet(rug);
    Dress(Place(Furniture::Table, -1.1f, 2.7f, 176, 1), Dressings::BoxesBelow);
    constexpr float Stage = 0.16f;
    Place(Furniture::Stage, -3.85f, 5.4f, FacingEast);
    // Place can only put things on the floor, so both mannequins are lifted onto the stage
    // afterwards. Their x and z are repeated there and must match.
    Place(Furniture::MannequinWoman, -3.85f, 4.85f, FacingEast + 20, 1).SetPosition({-3.85f, Stage, 4.85f});
    Place(Furniture::MannequinMan, -3.85f, 5.95f, FacingEast + 30, 4).SetPosition({-3.85f, Stage, 5.95f});

    Place(Furniture::Counter, 2.77f, 4.75f, 218);  // with a way out on either side
}

/// What the player fills the empty displays from: on the way in, but not in the way.
void PutDownBoxes() {
    struct Box {
        int goods;
        float yaw;  // labels towards the door
    };
    // Each entry is the seed of the goods and the yaw. The boxes stand at x = 1.1, 1.66, 2.22 and
    // 2.78, in rows at z = 0.6 and 0.05.
    constexpr Box Rows[2][4] = {{{6, -28}, {2, -35}, {4, -31}, {11, -24}},     // T-shirts, trousers, a dress
                                {{12, -33}, {14, -27}, {10, -36}, {5, -30}}};  // shoes, hats, sweaters
    for (int row = 0; row < 2; ++row) {
        for (int column = 0; column < 4; ++column) {
            const auto& [goods, yaw] = Rows[row][column];
            const float x = 1.1f + 0.56f * static_cast<float>(column), z = 0.6f - 0.55f * static_cast<float>(row);
            Place(Furniture::StorageBox, x, z, yaw, goods);
        }
    }
}

// Called with a child of the speaker, so that the voice has an AudioSource of its own, apart from
// the music.
void AddAnnouncements(SceneObject& speaker) {
    speaker.Add<Engine::AudioSource>().spatialBlend = 0.5f;
    speaker.Add<Game::Anons>().anonsClips = Engine::AudioClip::LoadTakes("announcement");
}

/// The half that is behind you at the checkout: more shelves, and the office corner.
void FurnishFront(SceneObject& walls) {
    // Displays without a seed, like this one, stay without starting goods in BuildStore.
    Place(Furniture::ClothesShelf, East - 0.22f, 2.55f, FacingWest);
    Place(Furniture::ShoeShelf, East - 0.22f, 1.3f, FacingWest, 2);
    Place(Furniture::HatShelf, East - 0.22f, 0.05f, FacingWest);
    Place(Furniture::Desk, 3.55f, South + 0.33f, FacingNorth);  // nothing falls behind it
    Place(Furniture::PaintRoller, 2.77f, South + 0.83f, FacingNorth);
    Dress(Place(Furniture::Chair, 3.6f, South + 1.1f, FacingSouth), Dressings::OwnersChair);
    Place(Furniture::Rail, -0.9f, South + 0.5f, FacingNorth, 6);
    Place(Furniture::ClothesShelf, -2.6f, South + 0.22f, FacingNorth, 11);
    Place(Furniture::Mirror, 2.4f, South + 0.35f, FacingNorth);
    Place(Furniture::Stool, 4.2f, 7.35f, FacingNorth);
    AddModel(walls, "poster", {-0.9f, 1.65f, South}, FacingNorth);
    AddModel(walls, "poster", {East, 1.35f, 3.75f}, FacingWest);
    Furniture::AddClockHands(AddModel(walls, "wall_decor/clock", {East, 2.3f, 4.75f}, FacingWest));
    AddModel(walls, "wall_decor/pictures", {3.5f, 1.75f, South}, FacingNorth);
    auto& speaker = AddModel(walls, "speaker", {-4.2f, 2.3f, South + 0.12f}, 30);
    Furniture::AddMusic(speaker.Add<Game::Speaker>());
    AddAnnouncements(speaker.AddChild("voice"));

    Place(Furniture::TallPlant, -4.2f, North - 0.65f, FacingWest);  // just fits beside the shelf
    Place(Furniture::BroadPlant, -4.1f, 3.92f, 310);
    Place(Furniture::TallPlant, -3.95f, -1.05f, 140);
    Place(Furniture::BroadPlant, West - 0.6f, Door - 1.35f, 200);  // one on either side of the door, outside
    Place(Furniture::BroadPlant, West - 0.6f, Door + 1.35f, 60);
    Place(Furniture::TrashBin, 4.26f, 3.4f, FacingWest);  // leaves a way from the register to the computer
}

// Shared by both ways to build the shop. The expansions are returned because only BuildStore has
// an OfficeUpgrade to give them to; BuildShop drops them.
Expansions BuildBuilding(Engine::Scene& scene) {
    auto& room = AddSaved(scene, "room");  // its paint
    BuildRoom(room);
    AddShopFront(room);
    AddDoorwayTrigger(room, {West - WallThickness / 2, 0, Door}, FacingEast, 2 * HalfDoor).isEntrance = true;
    // Only the first entry has to spell out std::pair: the type of the list is deduced from it,
    // and the others convert.
    for (const auto& [x, z] : {std::pair{-2.9f, 3.6f},
                               {-2.9f, 6.6f},
                               {-0.2f, 3.2f},
                               {0.75f, 6.4f},
                               {2.5f, 4.9f},
                               {2.5f, 7.4f},
                               {2.5f, 0.6f},
                               {-2.0f, 0.4f}}) {
        AddLamp(room, x, z);
    }
    for (const float z : {South + 0.22f, Door - 0.82f, Door + 1.2f, North - 0.22f}) AddDrape(room, z);
    AddShopName(room, {-1.5f, CeilingHeight - 0.49f, North}, FacingSouth);
    BuildStreet(scene, West, South, North);
    FurnishBackWall();
    // A plain object, not a saved one like the room.
    auto& walls = scene.Add("what hangs on the walls");
    FurnishMiddle(walls);
    FurnishFront(walls);
    PutDownBoxes();
    return AddExpansions(AddSaved(scene, "expansions"), {East, South});
}

}  // namespace

void BuildShop(Engine::Scene& scene) {
    BuildBuilding(scene);
    int seed = 0;
    // Runs after the building is complete, so it finds the displays placed there. Those that were
    // given goods keep their seed; the others count up from 1, so the shop looks the same each
    // time as long as they are found in the same order.
    for (auto* display : Scenes::FindAll<Game::PlaceableAreaController>())
        if (!display->Owner().Get<Game::StartingGoods>()) display->Owner().Add<Game::StartingGoods>().seed = ++seed;
}

void BuildStore(Engine::Scene& scene) {
    auto expansions = BuildBuilding(scene);
    NameSaved("store");
    auto& walkable =
        scene.Add("walking ground").Add<Trekmont::WorldManagement::NavMeshBaker>().bounds;  // and the pavement
    // Along the street, z = -22 to 30 is as far as the player can walk in Street.cpp; keep the two
    // in step. Across, it runs from the pavement at x = -7.25 to 15.2, beyond the east wall, to
    // take in the rooms there.
    walkable.min = {West - 2.75f, -1, -22};
    walkable.max = {East + 10.7f, 3, 30};
    AddSceneServices(scene);
    AddSurfaces(scene);
    // On the pavement straight across from the door, at x = -7.1, just inside the walkable bounds.
    // The systems get the same point as the way in.
    const Vec3 start{West - 2.6f, 0.02f, Door};
    AddPlayMode(scene, start, FacingEast);
    auto& upgrade = AddStoreSystems(scene, start);
    upgrade.shopAreas = std::move(expansions.shop);
    upgrade.warehouseAreas = std::move(expansions.warehouse);
    upgrade.firstShop = {{West, South}, {East, North}};
    // Copy the first storage room before the list is moved away below, or there would be nothing
    // left to read. The list must not be empty.
    upgrade.firstWarehouse = expansions.storage.front();
    // The controller sits on the same object as the upgrade, which is why it can be reached
    // through its owner.
    upgrade.Owner().Get<Game::VelmoraController>()->storageAreas = std::move(expansions.storage);
    constexpr float Pavement = West - 1.5f;
    std::vector<Vec3> comingFrom;
    // Points on the near pavement at x = -6, to both sides of the shop and all within the walkable
    // z from -22 to 30.
    for (const float z : {-15.0f, -13.0f, 17.0f, 19.0f, 21.0f, -16.5f, 29.0f, -21.0f})
        comingFrom.emplace_back(Pavement, 0, z);
    AddCustomers(scene, comingFrom);
    constexpr float Storage = East + 0.35f;
    std::vector<Vec3> waiting;
    // Four places in a row along the north side, x = 5.85 to 8.25 at z = 8, then four more down a
    // line at x = 9.25. All lie east of the shop's own room.
    for (const float x : {1.0f, 1.8f, 2.6f, 3.4f}) waiting.emplace_back(Storage + x, 0, North - 0.5f);
    for (const float z : {7.2f, 6.4f, 5.6f, 4.8f}) waiting.emplace_back(Storage + 4.4f, 0, z);
    AddWorkers(scene, waiting, {Storage + 0.6f, 0, 4.4f});
    AddSignEditor(scene);
    AddBillboard(scene, {West - 10.9f, 0, 0.7f}, FacingEast);
    AddDeliveries(scene);
    // The sounds come from the doorway, at a height of 1.5 instead of the floor.
    AddSoundscape(scene, {West, 1.5f, Door});
}

}  // namespace Velmora
