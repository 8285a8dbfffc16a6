/*
 * Builds shop furniture out of models, colliders and game components. Each Template near the end
 * pairs a name with a builder, which fills the object it is given. Plain pieces go through
 * BuildFurniture, and some builders then reshape the box collider that it leaves; others put up
 * their own walls and call MakeMovable and MakePackable themselves. The order matters: a model has
 * to be there before its mesh can be measured, and MakeMovable sets defaults that a builder can
 * replace only afterwards.
 */
#include "content/furniture/Furniture.h"

#include "content/computer/ComputerScreen.h"
#include "content/data/Palette.h"
#include "content/furniture/Checkout.h"
#include "content/furniture/DisplayParts.h"
#include "content/furniture/FurnitureParts.h"
#include "content/furniture/Slender.h"
#include "content/scenes/PaintedSurface.h"
#include "content/screens/ShopTutorial.h"
#include "engine/audio/AudioSource.h"
#include "engine/navigation/NavObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "framework/World/WallClock.h"
#include "store/Game/Buildable/BuildableGround.h"
#include "store/Game/Buildable/CanBePutStandPlaceable.h"
#include "store/Game/Buildable/PlaceableColliders.h"
#include "store/Game/Buildable/StandPlaceable.h"
#include "store/Game/Buildable/WallPlaceable.h"
#include "store/Game/FittingRoom/FittingRoom.h"
#include "store/Game/FittingRoom/FittingRoomAsk.h"
#include "store/Game/Furniture/FurnitureInteract.h"
#include "store/Game/Music/Speaker.h"
#include "store/Game/Office/Workers/WorkerChairController.h"
#include "store/Game/PaintingSystem/PaintRollerCarryable.h"
#include "store/Game/PaintingSystem/PaintableArea.h"
#include "store/Game/PaintingSystem/PaintingBrushController.h"
#include "store/Game/TrashBoxController/TrashBoxController.h"
#include "store/ScriptableObjects/Paint/PaintAreaType.h"
#include "store/UI/Computer/ComputerController.h"

namespace Velmora::Furniture {
namespace {

using Engine::SceneObject;
using Engine::Template;
using Engine::Vec3;

/// Stands on the floor or on other furniture.
void BuildDecoration(SceneObject& object, const char* model) {
    // MakeMovable, inside BuildFurniture, has already allowed the shop and the storage area. This
    // assignment comes after it and so has the last word.
    BuildFurniture<Game::CanBePutStandPlaceable>(object, model).buildArea =
        Game::BuildArea::ShopArea | Game::BuildArea::StorageArea | Game::BuildArea::Stand | Game::BuildArea::StoreFront;
}

/// The player reaches past its leaves to what is behind them, and people brush by.
void BuildPlant(SceneObject& object, const char* model) {
    // Width and depth of the solid part. The leaves may spread wider than this, but only the pot's
    // footprint stops anybody.
    constexpr float Pot = 0.44f;
    BuildDecoration(object, model);
    auto& box = *object.Get<Engine::BoxCollider>();
    // The full height stays, and the centre at half of it keeps the box standing on the floor: a
    // plant 1.6 high gets its centre at 0.8.
    box.SetSize({Pot, box.Size().y, Pot});
    box.SetCentre({0, box.Size().y / 2, 0});
    // The obstacle gets the same shape as the collider. With the old size, people would still make
    // way for the leaves.
    auto& obstacle = *object.Get<Engine::NavObstacle>();
    obstacle.size = box.Size();
    obstacle.centre = box.Centre();
    FitSlender(object);
}

// Adds a further collider on each call and leaves earlier ones alone, so that one object can be
// shaped from several boxes.
void AddWall(SceneObject& object, Vec3 centre, Vec3 size) {
    auto& box = object.Add<Engine::BoxCollider>();
    box.SetCentre(centre);
    box.SetSize(size);
}

/// It leans back and ends in an arch. Its boxes follow that step by step, so that the player can look past them.
void BuildMirror(SceneObject& object) {
    constexpr int Steps = 12;
    constexpr float Thick = 0.09f, Foot = -0.025f, Lean = -0.1f;
    BuildFurniture(object, "mirror");
    const auto& mesh = *object.GetInChildren<Engine::MeshRenderer>()->mesh;
    auto& lowest = *object.Get<Engine::BoxCollider>();
    // Has to be read before the loop, because step 0 shrinks this very box to a single slice. A
    // mirror 1.8 high would give slices of 0.15.
    const float high = lowest.Size().y / Steps;
    for (int step = 0; step < Steps; ++step) {
        const float from = high * static_cast<float>(step), middle = from + high / 2;
        // The width is measured anew for each slice of the mesh, so the boxes grow narrower where
        // the arch closes in.
        const Vec3 size(SliceOf(mesh, from, from + high).Size().x, high, Thick);
        // The higher the slice, the further back it goes: with its middle at 0.9, z is -0.025 -
        // 0.1 * 0.9 = -0.115.
        const Vec3 centre(0, middle, Foot + Lean * middle);
        if (step > 0) {
            AddWall(object, centre, size);
        } else {
            // The first slice reuses the box from BuildFurniture. If that kept its full size, it
            // would cover the whole mirror and the slices would change nothing.
            lowest.SetSize(size);
            lowest.SetCentre(centre);
        }
    }
}

/// Each thing that rises from a top or a seat gets a box of its own: the player can look past it, and things that fall
/// beside it lie on the top.
void ShapeAbove(SceneObject& object, float top) {
    constexpr float Thick = 0.02f;
    // Sorts the triangles of the mesh into things: those whose bounds overlap, directly or through
    // others, end up in one box.
    const auto& mesh = *object.GetInChildren<Engine::MeshRenderer>()->mesh;
    std::vector<Engine::Bounds> things;
    for (std::size_t i = 0; i + 2 < mesh.indices.size(); i += 3) {
        const Vec3 corner = mesh.vertices[mesh.indices[i]].position;
        Engine::Bounds thing{corner, corner};
        for (const auto next : {i + 1, i + 2}) thing.Include(mesh.vertices[mesh.indices[next]].position);
        // What ends within 2 cm above the top counts as the top itself. On the desk, with its top
        // at 0.77, a triangle must reach higher than 0.79 to become part of a thing.
        if (thing.max.y <= top + Thick) continue;
        // All bounds now start at the same height and reach above it, so whether two of them
        // overlap depends on x and z alone. It also closes the gap below parts that don't touch
        // the top.
        thing.min.y = top;
        const auto joins = [&thing](const Engine::Bounds& other) { return thing.Overlaps(other); };
        // Searches again after each merge, because the grown bounds may now reach another thing.
        // With things at x 0 to 1 and 2 to 3, a triangle from 0.9 to 2.1 first takes in the one,
        // then the other, and leaves a single box from 0 to 3. The lambda holds a reference, so it
        // tests the grown bounds.
        for (auto other = std::ranges::find_if(things, joins); other != things.end();
             other = std::ranges::find_if(things, joins)) {
            thing.Include(*other);
            things.erase(other);
        }
        // At this point nothing in the list overlaps the new bounds, so the things in it stay
        // apart from each other.
        things.push_back(thing);
    }
    // The piece's own box is cut down to end at the top, with its width and depth kept. Otherwise
    // it would still fill the space between the things.
    auto& box = *object.Get<Engine::BoxCollider>();
    box.SetCentre({box.Centre().x, top / 2, box.Centre().z});
    box.SetSize({box.Size().x, top, box.Size().z});
    for (const auto& thing : things) AddWall(object, thing.Centre(), thing.Size());
}

/// The space behind its curtain can be entered, so only the sides are solid.
void AddCabinWall(SceneObject& object, Vec3 centre, Vec3 size) {
    // Collider and obstacle share one shape, so that people plan their way around just what would
    // stop them. BuildStage uses this for its platform too.
    AddWall(object, centre, size);
    auto& obstacle = object.Add<Engine::NavObstacle>();
    obstacle.centre = centre;
    obstacle.size = size;
}

/// The walls and the hooks, which all fitting rooms have in common.
Game::FittingRoom& BuildCabin(SceneObject& object, const char* model) {
    AddModel(object, model);
    object.SetLayer(Engine::Layers::Furniture);
    // Two sides and a back; the front, towards positive z, stays open. The inner faces of the
    // sides are at 0.58 from the middle, which leaves 1.16 to stand in.
    AddCabinWall(object, {-0.62f, 1.15f, 0}, {0.08f, 2.3f, 1.2f});
    AddCabinWall(object, {0.62f, 1.15f, 0}, {0.08f, 2.3f, 1.2f});
    AddCabinWall(object, {0, 1.15f, -0.58f}, {1.3f, 2.3f, 0.06f});

    auto& room = object.Add<Game::FittingRoom>();
    // On the two hooks, the lower garment before the upper one.
    for (const Vec3 hook : {Vec3(0.49f, 1.78f, -0.1f), Vec3(0.42f, 1.58f, -0.1f)}) {
        auto& hanger = object.AddChild("hanger");
        hanger.SetLayer(Engine::Layers::Interactable);
        hanger.SetLocalPosition(hook);
        hanger.SetLocalEuler({0, 90, 0});
        auto& reach = hanger.Add<Engine::BoxCollider>();
        // Reaches from 0.05 above the hook to 0.85 below it, where a garment hangs. The quarter
        // turn of the hanger lays its width of 0.5 along the depth of the cabin.
        reach.SetSize({0.5f, 0.9f, 0.06f});
        reach.SetCentre({0, -0.4f, 0});
        room.hangarProductsPoints.push_back(hanger.Add<Game::FittingRoomAsk>());
    }
    MakeMovable(object.Add<Game::Placeable>());
    MakePackable(object);
    return room;
}

void BuildFittingRoom(SceneObject& object) {
    auto& room = BuildCabin(object, "fitting_room");
    // From the middle of the cabin to the side where the curtain gathers.
    constexpr float Half = 0.56f;
    auto& curtain = object.AddChild("curtain");  // its origin is where it gathers
    curtain.SetLocalPosition({-Half, 0, 0});
    // Starts open. The scale also shrinks the model's offset, so the cloth draws towards the
    // gathering side: at a scale of 0.2 the model's origin lies at -0.56 + 0.112 = -0.448, and at
    // 1 it lies in the middle.
    curtain.SetLocalScale({room.curtainOpenWidth, 1, 1});
    AddModel(curtain, "fitting_room/curtain_closed", {Half, 0, 0}, 0, Cloth("coral", "coral"));
    room.curtainSkinned = curtain;
    room.moveSound = {"curtain"};
}

void BuildCabinWithDoor(SceneObject& object) {
    auto& room = BuildCabin(object, "cabin");
    room.openType = Game::FittingRoom::OpenType::Door;
    room.moveSound = {"door"};
    auto& hinge = object.AddChild("door");
    hinge.SetLocalPosition({-0.555f, 0, 0.57f});
    // The door starts open, at the same angle that the room uses for it.
    hinge.SetLocalEuler({0, Game::FittingRoom::OpenAngle, 0});
    auto& leaf = AddModel(hinge, "cabin/door", {}, 90);  // at 0 degrees it points straight out of the cabin
    const auto& shape = leaf.Get<Engine::MeshRenderer>()->mesh->bounds;
    // The bounds are in the space of the leaf's mesh. As a child of the leaf, the body can use
    // them unchanged and turns along with the door.
    auto& body = leaf.AddChild("body");
    body.SetLayer(Engine::Layers::Furniture);
    body.SetActive(false);
    AddWall(body, shape.Centre(), shape.Size());
    room.doorBody = body;
    // BuildCabin has added the Placeable, so it can be looked up here.
    object.Get<Game::Placeable>()->findInactiveBoxColliders = false;  // the door needs no room of its own
}

/// Storage boxes fit on its boards, two side by side, each in its own place.
void BuildStorageShelf(SceneObject& object) {
    constexpr float Boards[] = {0.12f, 0.57f, 1.02f, 1.47f};
    constexpr Vec3 Size{1.2f, 1.9f, 0.44f};
    // The width is that of one place: two of them fill the 1.14 between the side walls. The
    // headroom ends below the next board: above the board at 0.12 it reaches 0.52, and the
    // underside of the next is at 0.54.
    constexpr float Thickness = 0.03f, Width = 0.57f, Headroom = 0.4f;
    AddModel(object, "storage_shelf");
    object.SetLayer(Engine::Layers::Furniture);
    // The outer faces line up with the shelf's full width: the middle of a wall is at 0.585 and
    // its outside at 0.6.
    for (const float side : {-1.0f, 1.0f})
        AddWall(object, {side * (Size.x - Thickness) / 2, Size.y / 2, 0}, {Thickness, Size.y, Size.z});
    // One obstacle for the whole shelf, since the gaps between its boards are no way through for
    // people.
    auto& obstacle = object.Add<Engine::NavObstacle>();
    obstacle.centre = {0, Size.y / 2, 0};
    obstacle.size = Size;
    for (const float board : Boards) {
        for (const float side : {-0.5f, 0.5f}) {
            auto& place = object.AddChild("place");
            place.SetLayer(Engine::Layers::Furniture);
            place.SetLocalPosition({side * Width, board, 0});
            // The top of the board is level with the place's origin, so a box that snaps to this
            // pivot stands on the board and not in it.
            AddWall(place, {0, -Thickness / 2, 0}, {Width, Thickness, Size.z});
            // So that the player can aim between the boards, and not only at them.
            AddWall(place, {0, Headroom / 2, 0.01f - Size.z / 2}, {Width, Headroom, 0.01f});
            auto& ground = place.Add<Game::BuildableGround>();
            ground.buildArea = Game::BuildArea::StorageBoxArea;
            ground.snapToThisPivot = true;
            place.Add<Game::FurnitureInteract>();
        }
    }
    auto& shelf = object.Add<Game::StandPlaceable>();
    shelf.connectType = Game::PlaceableConnectType::StorageShelf;
    // Both in front of the shelf, 0.53 clear of its edge at 0.22.
    shelf.ItemTakePoints = AddStandingPoints(object, {{-0.3f, 0, 0.75f}, {0.3f, 0, 0.75f}});
    MakeMovable(shelf);
    MakePackable(object);
}

/// Its back is on the wall, `outset` behind the middle of the model.
template <class Kind = Game::WallPlaceable>
Kind& BuildOnWall(SceneObject& object, const char* model, float outset = 0) {
    const auto& bounds = AddModel(object, model, {0, 0, outset}).template Get<Engine::MeshRenderer>()->mesh->bounds;
    const Vec3 size = bounds.Size();
    constexpr float Clear = 0.01f;  // or the wall would be in its way
    object.SetLayer(Engine::Layers::Furniture);
    // The bounds don't know that the model was moved, so the outset is added here. For a model
    // 0.17 deep around its origin, with an outset of 0.085, the box runs from 0.01 to 0.18 in
    // front of the wall.
    AddWall(object, bounds.Centre() + Vec3(0, 0, outset + Clear), size);

    auto& piece = object.Add<Kind>();
    piece.gridSystem = false;  // walls stand where they like
    piece.findInactiveBoxColliders = false;
    // Two probes, near the left and the right end, so that a piece can't hang half beyond the edge
    // of a wall. A piece 1 m wide has them 0.4 from its middle, and each reaches 5 cm behind the
    // piece's back.
    for (const float side : {-0.4f, 0.4f}) {
        auto& probe = object.AddChild("probe");
        probe.SetActive(false);
        probe.SetLocalPosition({bounds.Centre().x + side * size.x, bounds.Centre().y, 0});
        probe.template Add<Engine::BoxCollider>().SetSize({0.02f, 0.02f, 0.1f});
        auto& touch = probe.template Add<Game::PlaceableColliders>();
        touch.touches = Engine::MaskOf(Engine::Layers::Wall);
        piece.requiredColliderEnter.push_back(touch);
    }
    // Only after the probes are listed: MakeMovable takes a filled requiredColliderEnter as the
    // sign of a wall piece and then leaves out the shade on the floor.
    MakeMovable(piece);
    // Must follow MakeMovable, which would set the area back to shop and storage.
    piece.buildArea = Game::BuildArea::All;
    MakePackable(object);
    return piece;
}

/// People walk over it, and furniture stands on it.
void BuildRug(SceneObject& object) {
    AddModel(object, "rug", {}, 0, Cloth("cream", "coral"));
    MakeSolid(object, false);
    object.Add<Trekmont::Surfaces::SurfaceIdentity>().m_Surface = "Soft";
    // The same area that MakeMovable gives to ordinary pieces, so they can be put on the rug as on
    // the shop's floor.
    object.Add<Game::BuildableGround>().buildArea = Game::BuildArea::ShopArea;
    MakeMovable(object.Add<Game::Placeable>());
    MakePackable(object);
}

/// A player who sits down here looks at the screen until the desktop fills his own.
void BuildDesk(SceneObject& object) {
    constexpr Vec3 Screen{0.12f, 1.055f, -0.11f};
    constexpr float Away = 0.5f, SittingDown = 0.3f;
    AddModel(object, "computer_desk");
    MakeSolid(object);
    // Needs the box from MakeSolid, which it cuts down to the table top.
    ShapeAbove(object, 0.77f);
    auto& computer = object.Add<Game::Computer::ComputerController>();
    computer.computerUI = AddComputerScreen(object);
    auto& eye = object.AddChild("seat");
    // Half a metre in front of the screen; the half turn below makes it look back at it.
    eye.SetLocalPosition(Screen + Engine::Forward * Away);
    eye.SetLocalEuler({0, 180, 0});
    // Off until somebody sits down, or its camera would compete for the view as soon as the desk
    // exists.
    eye.SetActive(false);
    auto& view = eye.Add<Engine::Camera>();
    view.priority = 1;
    view.blendIn = SittingDown;
    computer.computerCam = eye;
    auto& beside = object.AddChild("roller");
    beside.SetLocalPosition({-0.78f, 0.01f, 0.5f});
    computer.paintBrushSpawnPosition = beside;
    // There is no MakePackable here: the desk can be moved, but it doesn't go back into a box.
    MakeMovable(object.Add<Game::Placeable>());
    for (const char* step : {"order", "price"}) AddTutorialSign(object, step, Screen + Vec3(0, 0.42f, 0));
}

void BuildChair(SceneObject& object) {
    BuildFurniture(object, "chair");
    // The seat ends at 0.49, and the backrest gets a box of its own above it.
    ShapeAbove(object, 0.49f);
    auto& chair = object.Add<Game::WorkerChairController>();
    // From the front or from either side, but not from behind, where the backrest is.
    chair.walkPoint = AddStandingPoints(object, {{0, 0, 0.75f}, {0.75f, 0, 0.1f}, {-0.75f, 0, 0.1f}});
    chair.sitPoint = object.AddChild("seat");
}

/// It needs no box: it lies about until somebody picks it up.
void BuildPaintRoller(SceneObject& object) {
    auto& model = AddModel(object, "paint_roller", {}, 0, Cloth("cream"));
    object.SetLayer(Engine::Layers::Furniture);
    // Round where its sleeve ends, with a thin handle, so that it can't land standing up.
    constexpr float Radius = 0.036f, End = 0.33f, Thick = 0.02f;
    // A capsule no higher than it is wide is a ball. One at each end of the sleeve lets the roller
    // rest on the floor at the height of its radius.
    for (const float x : {-0.09f, 0.123f}) {
        auto& end = object.Add<Engine::CapsuleCollider>();
        end.SetRadius(Radius);
        end.SetHeight(2 * Radius);
        end.SetCentre({x, Radius, 0});
    }
    auto& handle = object.Add<Engine::BoxCollider>();
    handle.SetSize({Thick, Thick, End});
    handle.SetCentre({0, Radius, End / 2});
    AddAimCollider(object, {{-0.18f, 0, -0.07f}, {0.18f, 0.14f, 0.35f}});  // easy to find without aiming
    auto& roller = object.Add<Game::PaintRollerCarryable>();
    roller.carryLocalPositionOffset = {0.14f, 0.36f, -0.3f};
    roller.carryMoveLocalEuler = {115, -12, 172};
    // It gets the sounds of carrying but no MakePackable, so it never turns into a box.
    PrepareCarrying(roller);
    object.Add<Game::PaintingBrushController>().sleeve = model.Get<Engine::MeshRenderer>();
    // MakeLoose and not MakeMovable, which would freeze the body: the roller has to fall and come
    // to rest where it is dropped.
    MakeLoose(object, 2);
}

/// Can be painted. It is solid while the player carries the roller, in place of the furniture's own box.
void AddPaintableTop(SceneObject& object, float height, Engine::Vec2 size) {
    // The surface lies 4 mm above the model's own top, so that the two don't flicker through each
    // other.
    constexpr float Plank = 2, Above = 0.004f;
    PaintedSurface top(object, "top", Engine::Layers::Ground, {0, height + Above, 0});
    // The scale follows from the size: 2.2 by 1 gives 1.1 by 0.5. The offset of half the size
    // centres the surface on the piece.
    top.Put("building/floor", {-size.x / 2, 0, -size.y / 2}, {size.x / Plank, 1, size.y / Plank}, 180);
    // Measured from the raised surface downwards. For the stage, 0.16 high, the solid runs from
    // 0.004 to 0.164.
    top.AddSolid({0, -height / 2, 0}, {size.x, height, size.y});
    top.Finish(Game::PaintAreaType::Ground);
    top.object.Get<Game::PaintableArea>()->isDynamicPlaceableArea = true;
}

/// A low platform for the shop window.
void BuildStage(SceneObject& object) {
    constexpr float Height = 0.16f;
    AddModel(object, "building/stage");
    object.SetLayer(Engine::Layers::Furniture);
    AddCabinWall(object, {0, Height / 2, 0}, {2.2f, Height, 1});
    AddPaintableTop(object, Height, {2.2f, 1});
    object.Add<Game::BuildableGround>().buildArea = Game::BuildArea::MannequinStand;
    auto& stage = object.Add<Game::StandPlaceable>();
    // Two points in front and two behind, each half a metre from the edge, so the stage can be
    // served from both sides.
    stage.ItemTakePoints = AddStandingPoints(object, {{-0.55f, 0, 1}, {0.55f, 0, 1}, {-0.55f, 0, -1}, {0.55f, 0, -1}});
    MakeMovable(stage);
    MakePackable(object);
}

void BuildTrashBin(SceneObject& object) {
    AddModel(object, "trash_bin/trash_bin");
    MakeSolid(object);
    auto& bin = object.Add<Game::TrashBoxController>();
    bin.TrashPoint = object.AddChild("inside");
    bin.TrashPoint->SetLocalPosition({0, 0.55f, 0});  // things are shrunk to fit in
    bin.lidSound = {"trash"};
    // The lid turns about the hinge's z axis, and is shut at 175 degrees.
    auto& mount = object.AddChild("mount");
    mount.SetLocalPosition({0, 0.62f, -0.175f});
    // The quarter turn lays the hinge's z axis across the bin, so the lid swings up from the back
    // edge.
    mount.SetLocalEuler({0, -90, 0});
    bin.capPivot = mount.AddChild("hinge");
    bin.capPivot->SetLocalEuler({0, 0, 175});
    // Lines the lid up with the bin again, whatever the mount and the hinge have turned. This
    // fixes the shut pose at 175 degrees, and later turns of the hinge carry the lid from there.
    AddModel(*bin.capPivot, "trash_bin/lid").SetRotation(object.Rotation());
    MakeMovable(object.Add<Game::Placeable>());
    MakePackable(object);
}

}  // namespace

const Template Counter("Counter", BuildCheckout);
const Template FittingRoom("FittingRoom", BuildFittingRoom);
const Template DoorCabin("DoorCabin", BuildCabinWithDoor);
const Template Stage("Stage", BuildStage);
const Template Mirror("Mirror", BuildMirror);
const Template TallPlant("TallPlant", [](SceneObject& object) { BuildPlant(object, "plant/plant_1"); });
const Template BroadPlant("BroadPlant", [](SceneObject& object) { BuildPlant(object, "plant/plant_0"); });
const Template Desk("Desk", BuildDesk);
const Template Chair("Chair", BuildChair);
const Template PaintRoller("PaintRoller", BuildPaintRoller);
const Template StorageShelf("StorageShelf", BuildStorageShelf);
const Template Rug("Rug", BuildRug);
// AddMusic comes last because it looks for the model's renderer, which BuildFurniture has to add
// first.
const Template Speaker("Speaker",
                       [](SceneObject& object) { AddMusic(BuildFurniture<Game::Speaker>(object, "speaker")); });
const Template WallSpeaker("WallSpeaker", [](SceneObject& object) {
    // The same model as the standing speaker, moved forward by half its depth so that its back
    // meets the wall.
    constexpr float HalfDepth = 0.085f;
    AddMusic(BuildOnWall<Game::Speaker>(object, "speaker", HalfDepth));
});
const Template WallClock("WallClock", [](SceneObject& object) {
    BuildOnWall(object, "wall_decor/clock");
    AddClockHands(object);
});
const Template Pictures("Pictures", [](SceneObject& object) { BuildOnWall(object, "wall_decor/pictures"); });
const Template Stool("Stool", [](SceneObject& object) { BuildFurniture(object, "stool"); });
const Template TrashBin("TrashBin", BuildTrashBin);

void AddMusic(Game::Speaker& speaker) {
    auto& object = speaker.Owner();
    auto& source = object.Add<Engine::AudioSource>();
    source.group = "Music";
    source.inUnison = true;
    // Mostly placed in the room, with a fifth heard evenly from everywhere. It is at its loudest
    // within 5 and fades out towards 22.
    source.spatialBlend = 0.8f;
    source.minDistance = 5;
    source.maxDistance = 22;
    speaker.membrane = object.GetInChildren<Engine::MeshRenderer>()->Owner();
}

void AddClockHands(SceneObject& clock) {
    // Both hands are added at the clock's own origin, and the component gets them to turn.
    auto& hands = clock.Add<Trekmont::WorldManagement::WallClock>();
    hands.hourHand = AddModel(clock, "wall_decor/hour_hand");
    hands.minuteHand = AddModel(clock, "wall_decor/minute_hand");
}

}  // namespace Velmora::Furniture
