/*
 * Defines the templates of all that can be built or carried here, and hands them to the databases.
 * Parts of a cabin go through BuildPart and join at sockets: floors offer places to floors and
 * walls, walls to roofs, gables and half walls, roofs to ridges. What stands alone goes through
 * BuildFurniture and StandOnAllCorners instead. FitTo and StandOnAllCorners both fill a piece's
 * m_Stability, with places where something has to be. AddStartedCabin uses the same templates to
 * put a half-finished cabin into the scene, with beams to carry beside it.
 */
#include "content/camp/Pieces.h"

#include <string>
#include <vector>

#include "content/camp/CampPlan.h"
#include "content/camp/Items.h"
#include "content/camp/Stations.h"
#include "content/camp/held/Held.h"
#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/parts/Doors.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Standstill.h"
#include "engine/scene/Template.h"
#include "framework/Building/Buildable.h"
#include "framework/Building/Carriable.h"
#include "framework/Building/CarriableDefinition.h"
#include "framework/Building/PlaceableDatabase.h"
#include "framework/Building/Placeables/StorageStation.h"
#include "framework/Building/Socket.h"
#include "framework/Building/StructureManager.h"
#include "framework/Building/StructurePreview.h"
#include "framework/Effects/ParticleBurst.h"
#include "framework/Interaction/MaterialChanger.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Template;
using Engine::Vec3;
using namespace Trekmont::BuildingSystem;

// Models stand on the piece below, on a grid of 2 m; their outside looks forward.
constexpr float Side = 1, Base = 0.30f, High = 2.40f, Rise = 1.20f;
// Leaves 0.06 between a wall's middle and the edge of its floor (1 - 0.94). The wall lines of two
// adjoining floors are therefore 0.12 apart, which AddTop has to bridge.
constexpr float WallLine = 0.94f;  // from the middle of a floor to that of its wall

// These ids tie three things together: the requirements of the pieces, the material that a carried
// beam counts as, and the entries that AddPieces makes in the materials database.
enum Material : int { Log = 1, Plank = 2 };

const Template Dust("building dust", [](SceneObject& object) {
    auto& dust = object.Add<Trekmont::ParticleBurst>();
    dust.m_Mesh = Engine::Model::LoadMesh("woodland/rock_0");
    dust.m_Material = std::make_shared<Engine::Material>("dust");
    dust.m_Material->tint = {0.93f, 0.85f, 0.70f, 0.5f};
    dust.m_Count = 14;
    dust.m_Size = 0.22f;
    dust.m_Radius = 0.7f;
    dust.m_Speed = 1.4f;
    dust.m_Gravity = -0.6f;
    dust.m_Duration = 0.7f;
});

// What cabin parts and furniture have in common. One mesh is both drawn and collided with, and the
// name is also the beginning of the description's key: "Roof" leads to "Roof text".
Buildable& BuildPiece(SceneObject& object, int id, const char* name, const std::string& model, int logs, int planks) {
    object.SetLayer(Engine::Layers::Building);
    auto& renderer = object.Add<Engine::MeshRenderer>();
    renderer.mesh = Engine::Model::LoadMesh(model);
    object.Add<Engine::MeshCollider>().SetMesh(renderer.mesh);
    object.Add<Trekmont::Surfaces::SurfaceIdentity>().m_Surface = "Wood";
    auto& piece = object.Add<Buildable>();
    piece.m_MaterialChanger = object.Add<Trekmont::MaterialChanger>();
    piece.m_PlaceableId = id;
    piece.m_PlaceableName = name;
    piece.m_PlaceableDescription = std::string(name) + " text";
    // A count of 0 leaves the material out of the list altogether: a ridge (0 logs, 1 plank) asks
    // for planks only, and a torch for nothing.
    if (logs > 0) piece.m_BuildRequirements.push_back({Log, logs});
    if (planks > 0) piece.m_BuildRequirements.push_back({Plank, planks});
    // Defaults. Floor, Bench and Bag replace one of them, and calculate their bounds after that.
    piece.m_BoundsScale = 0.9f;
    piece.m_BoundsGroundOffset = 0.05f;
    piece.m_PlacementAudio = {"place_soft"};
    piece.m_BuildAudio = {"place_hard"};
    piece.m_PlacementFX = piece.m_BuildFX = Dust;
    return piece;
}

/// A piece that joins a cabin where that space is free.
Buildable& BuildPart(SceneObject& object, int id, const char* name, const std::string& model, SocketType space,
                     int logs, int planks) {
    auto& piece = BuildPiece(object, id, name, "timber/" + model, logs, planks);
    piece.m_PlaceableIcon = Engine::Texture::Load("ui/pieces/" + model + ".png");
    piece.m_BuildableType = BuildableType::SocketBased;
    // A part needs the same kind of space that it then takes up, so a wall, a window and a door
    // compete for one place.
    piece.m_NeededSpace = piece.m_SpacesToOccupy = space;
    // Only a foundation can do without a socket, so that a cabin can begin with it.
    piece.m_RequiresSockets = space != SocketType::Foundation;
    // Roof and BuildGable trim the bounds by hand. They have to do it after this call, which would
    // overwrite their values.
    piece.CalculateLocalBounds();
    return piece;
}

// The place is seen from the piece, but the offsets in `fitting` are seen from the socket: a
// template, where it goes and, if needed, how it is turned.
Socket& AddSocket(SceneObject& piece, Vec3 place, float radius, std::vector<Socket::PieceOffset> fitting) {
    auto& object = piece.AddChild("socket");
    object.SetLocalPosition(place);
    auto& socket = object.Add<Socket>();
    socket.m_Radius = radius;
    socket.m_PieceOffsets = std::move(fitting);
    return socket;
}

// The sockets hold the addresses of templates that are defined further down, and some point at
// each other. With `extern` these are declarations only; without it they would be definitions
// already.
extern const Template Floor, Wall, Window, Doorway, WideDoorway, Roof, Ridge, LeftGable, RightGable, HalfWall;

const Template Floor("Foundation", [](SceneObject& object) {
    auto& piece = BuildPart(object, 1, "Foundation", "foundation", SocketType::Foundation, 2, 2);
    piece.m_BoundsGroundOffset = 0.65f;  // its feet
    piece.m_PlaceOnBuildables = false;
    // Once more, because BuildPart has calculated them with the default ground offset.
    piece.CalculateLocalBounds();
    // Room for the walls and the roof: a player who builds beside a stall or below a tree would only find out later.
    constexpr float Step = 0.12f, Aside = 0.12f, Top = Base + High;  // over the floor; round its edge, for the walls
    // A box over the floor's own outline, wider by `aside` all round, between two heights.
    const auto room = [&ground = piece.m_LocalBounds](float aside, float from, float to) {
        return Engine::Bounds{{ground.min.x - aside, from, ground.min.z - aside},
                              {ground.max.x + aside, to, ground.max.z + aside}};
    };
    // With Top at 0.30 + 2.40 = 2.70, the room for the walls reaches from 0.42 to 2.70 and 0.12
    // beyond the edge; that for the roof reaches from 2.70 to 3.90, right above the floor.
    piece.m_SpaceAbove = {room(Aside, Base + Step, Top), room(0, Top, Top + Rise)};
    for (const float yaw : {0.0f, 90.0f, 180.0f, 270.0f}) {
        // One socket at the middle of each edge. For yaw 0 it is at (0, 0.30, 1): the next floor
        // comes to (0, 0, 2), one grid step on and level with this one, and a wall to (0, 0.30,
        // 0.94), with its outside looking away from the floor.
        const Vec3 out = Engine::FromEuler({0, yaw, 0}) * Engine::Forward, in = out * (WallLine - Side);
        AddSocket(object, out * Side + Vec3(0, Base, 0), 0.6f,
                  {{&Floor, out * Side - Vec3(0, Base, 0)},
                   {&Wall, in, {0, yaw, 0}},
                   {&Window, in, {0, yaw, 0}},
                   {&Doorway, in, {0, yaw, 0}},
                   {&WideDoorway, in, {0, yaw, 0}}});
    }
});

/// The same for the rooms on both sides, whichever floor the wall stands on: each closes its own roof.
void AddTop(SceneObject& wall) {
    constexpr float Across = -90;   // gables look sideways
    constexpr float Small = 0.07f;  // clear of what the other side has there
    const auto add = [&wall](float out, float yaw) -> Socket& {
        // From the wall's line back to the middle of the room, where a roof has its origin.
        const Vec3 middle = Engine::FromEuler({0, yaw, 0}) * Vec3(0, 0, -WallLine);
        return AddSocket(wall, {0, High, out}, Small,
                         {{&Roof, middle, {0, yaw, 0}},
                          {&LeftGable, Vec3(0), {0, yaw + Across, 0}},
                          {&RightGable, Vec3(0), {0, yaw + Across, 0}},
                          {&HalfWall, Vec3(0), {0, yaw, 0}}});
    };
    // For a wall at 0.94 from its floor's middle, `here` puts a roof right above that middle.
    // `behind` is 0.12 further out and turned round, so its roof comes to 0.94 + 0.12 + 0.94 =
    // 2.00, the middle of the next floor.
    auto &here = add(0, 0), &behind = add(2 * (Side - WallLine), 180);
    here.m_OtherSide = behind;
    behind.m_OtherSide = here;
}

// The leaf has a collider of its own, apart from the wall's, so that it blocks the way where the
// leaf is and not where it was built.
SceneObject& AddLeaf(SceneObject& wall, const char* model, float x, float yaw) {
    auto& leaf = AddModel(wall, model, {x, 0, 0}, yaw);
    leaf.Add<Engine::MeshCollider>().SetMesh(leaf.Get<Engine::MeshRenderer>()->mesh);
    return leaf;
}

const Template Wall("Wall", [](SceneObject& object) {
    BuildPart(object, 2, "Wall", "wall", SocketType::Wall, 1, 3);
    AddTop(object);
});
const Template Window("Window wall", [](SceneObject& object) {
    BuildPart(object, 3, "Window wall", "wall_window", SocketType::Wall, 1, 2);
    AddTop(object);
});
const Template Doorway("Door wall", [](SceneObject& object) {
    BuildPart(object, 4, "Door wall", "wall_door", SocketType::Wall, 1, 3);
    MakeDoor(AddLeaf(object, "timber/door", 0.48f, 0));
    AddTop(object);
});
const Template WideDoorway("Double door wall", [](SceneObject& object) {
    BuildPart(object, 9, "Double door wall", "wall_double", SocketType::Wall, 1, 3);
    // One model serves for both leaves: the one at -0.8 is turned by 180 degrees to face the one
    // at 0.8. It is made first because MakeDoor gets it together with the other.
    auto& second = AddLeaf(object, "timber/double_door", -0.8f, 180);
    MakeDoor(AddLeaf(object, "timber/double_door", 0.8f, 0), &second);
    AddTop(object);
});

/// Fits only where there is another piece at each of these places, even one that still waits for its materials. It is
/// finished after them.
void FitTo(Buildable& piece, const std::vector<Vec3>& places, const char* refusal) {
    constexpr Vec3 Half{0.15f, 0.2f, 0.15f};
    auto& fit = piece.m_Stability;
    // Ground and furniture are not among these layers, so they cannot stand in for the missing
    // piece.
    fit.Mask = Engine::MaskOf(Engine::Layers::Building, Engine::Layers::TransparentFx);
    // Each place becomes a box of 0.3 by 0.4 by 0.3 around it, as seen from the piece: a place at
    // height -0.2 covers -0.4 to 0.
    for (const Vec3 place : places) fit.Boxes.push_back({place - Half, place + Half});
    fit.Refusal = refusal;
}

const Template Roof("Roof", [](SceneObject& object) {
    auto& piece = BuildPart(object, 5, "Roof", "roof", SocketType::Roof, 1, 3);
    piece.m_Core = {{{-0.96f, 0.45f, 0.5f}, {0.96f, 0.9f, Side}}};
    // Its eaves need room, but reach over the wall, whose other side stays free for the next roof.
    piece.m_SpaceAbove = {piece.m_LocalBounds};
    // Has to come after the copy above, which keeps the full depth with the eaves. The piece's own
    // bounds now end just behind the wall line at 0.94.
    piece.m_LocalBounds.max.z = 0.95f;
    constexpr float Floor = -High - 0.22f;  // below what stands on it
    // A roof's origin is 2.70 above that of its floor, so these places are at 0.08 there and their
    // boxes end at 0.28, just below the boards at 0.30. Two opposite corners have to find
    // something.
    FitTo(piece, {{-0.6f, Floor, -0.6f}, {0.6f, Floor, 0.6f}}, "RestsOnWall");
    // At the high edge, opposite the wall. Two roofs that rise towards each other have this socket
    // at the same point.
    AddSocket(object, {0, Rise, -Side}, 0.3f, {{&Ridge, Vec3(0)}});
});

const Template Ridge("Ridge", [](SceneObject& object) {
    // One place on each side of the line, 0.35 away from it: a single roof is not enough to hold a
    // ridge.
    FitTo(BuildPart(object, 6, "Ridge", "ridge", SocketType::Roof, 0, 1), {{0, -0.2f, 0.35f}, {0, -0.2f, -0.35f}},
          "FitsBetweenRoofs");
});

// A roof over a wall, seen from the wall's top: how far in, towards the wall's ends, and at its own high and low edge.
constexpr float RoofIn = -0.3f, RoofEnd = 0.65f, RoofHigh = 1, RoofLow = 0.2f;
// Seen from a piece on top of a wall, its box covers the uppermost 0.4 of that wall.
constexpr Vec3 WallBelow{0, -0.2f, 0};

/// Below a roof that rises with it. Its inside looks back to the left.
void BuildGable(SceneObject& object, int id, const char* name, const char* model, float highEnd) {
    auto& piece = BuildPart(object, id, name, model, SocketType::Wall, 0, 2);
    constexpr float Boards = 0.035f;  // its post may touch what closes the room behind it
    piece.m_LocalBounds.min.x = -Boards;
    piece.m_LocalBounds.max.x = Boards;
    // The sign of `highEnd` tells which way the slope has to rise. The left gable looks for a roof
    // at height 1 near z = 0.65 and at 0.2 near z = -0.65, the right one the other way round; so
    // neither goes below a roof that falls where it should rise.
    FitTo(piece, {WallBelow, {RoofIn, RoofHigh, highEnd}, {RoofIn, RoofLow, -highEnd}}, "FitsBelowSlope");
}
const Template LeftGable("Left gable",
                         [](SceneObject& object) { BuildGable(object, 7, "Left gable", "gable_right", RoofEnd); });
const Template RightGable("Right gable",
                          [](SceneObject& object) { BuildGable(object, 8, "Right gable", "gable", -RoofEnd); });

/// Below the high edge of a roof, also between two rooms.
const Template HalfWall("Half wall", [](SceneObject& object) {
    // Both ends, at -0.65 and 0.65, look at height 1. Along a low edge the roof would be near 0.2,
    // and along a slope only one end would find it.
    FitTo(BuildPart(object, 10, "Half wall", "half_wall", SocketType::Wall, 0, 2),
          {WallBelow, {-RoofEnd, RoofHigh, RoofIn}, {RoofEnd, RoofHigh, RoofIn}}, "FitsBelowHighEdge");
});

// A function and not only a template, because AddStartedCabin applies it to an object that is in
// the scene already.
void BuildCabin(SceneObject& object) {
    auto& saved = object.Add<Trekmont::SaveableObject>();
    // Written out, while BuildFurniture takes the object's name: the started cabin's object is
    // called "cabin", but has to be saved under the same id as any other.
    saved.m_PrefabID = "Cabin";
    saved.m_SaveInWorldPosition = true;
    auto& parts = object.Add<StructureManager>();
    parts.m_BuildAudio = {"package"};
    parts.m_BuildableMask = Engine::MaskOf(Engine::Layers::Building, Engine::Layers::TransparentFx);
    object.Add<StructurePreview>();
}
const Template Cabin("Cabin", BuildCabin);

// --- what stands alone ---------------------------------------------------------------------------------------

/// Called when all its models are there. No corner may hang over an edge.
void StandOnAllCorners(Buildable& piece) {
    constexpr float Uneven = 0.15f, Foot = 0.05f;
    piece.CalculateLocalBounds();
    piece.m_Stability.Mask =
        Engine::MaskOf(Engine::Layers::Ground, Engine::Layers::Furniture, Engine::Layers::Building);
    // 0.4 of the size is four fifths of the way from the middle to the edge: a piece 1.5 wide is
    // tested at -0.6 and 0.6. The corners are counted from the origin, so a model should have its
    // middle there.
    const Vec3 half = piece.m_LocalBounds.Size() * 0.4f;
    for (const float x : {-half.x, half.x}) {
        for (const float z : {-half.z, half.z}) {
            // Something has to be within 0.15 above or below the foot, which is how uneven the
            // ground may be.
            piece.m_Stability.Boxes.push_back({{x - Foot, -Uneven, z - Foot}, {x + Foot, Uneven, z + Foot}});
        }
    }
}

// Furniture belongs to no cabin, so it is saved on its own. BuildPart adds no SaveableObject,
// since its parts are held by the cabin's StructureManager.
Buildable& BuildFurniture(SceneObject& object, int id, const char* name, const std::string& model, int logs,
                          int planks) {
    auto& piece = BuildPiece(object, id, name, model, logs, planks);
    auto& saved = object.Add<Trekmont::SaveableObject>();
    saved.m_PrefabID = object.name;
    saved.m_SaveInWorldPosition = true;
    return piece;
}

const Template Bench("Log bench", [](SceneObject& object) {
    auto& piece = BuildFurniture(object, 20, "Log bench", "woodland/log_bench", 3, 0);
    piece.m_PlaceableIcon = Engine::Texture::Load("ui/pieces/bench.png");
    piece.m_BoundsGroundOffset = 0.15f;  // its feet
    StandOnAllCorners(piece);
});
const Template Chest("Storage crate", [](SceneObject& object) {
    auto& piece = BuildFurniture(object, 21, "Crate", "crate/crate", 1, 4);
    piece.m_PlaceableIcon = Engine::Texture::Load("ui/pieces/crate.png");
    MakeCrate(object, AddModel(object, "crate/lid", {0, 0.46f, -0.25f}));
    // Only after MakeCrate, as the StorageStation is not there before. A crate that the player
    // builds starts empty.
    object.Get<Trekmont::StorageStation>()->m_InitialItems.clear();
    StandOnAllCorners(piece);
});

/// Comes from the town, ready to burn.
const Template TorchPiece("Standing torch", [](SceneObject& object) {
    auto& piece = BuildFurniture(object, 22, "Standing torch", "torch/torch", 0, 0);
    piece.m_PlaceableIcon = Engine::Texture::Load("ui/pieces/torch.png");
    // Paid for with money alone: with 0 logs and 0 planks its list of materials stays empty.
    piece.requirementMoney = true;
    piece.buyPrice = 12;
    piece.m_PlaceOnBuildables = false;  // a floor of wood would burn
    StandOnAllCorners(piece);
    MakeTorch(object);
});

/// The town's, too, so that the player can sleep in a cabin of his own.
const Template Bag("Sleeping bag", [](SceneObject& object) {
    auto& piece = BuildFurniture(object, 23, "SleepingBag", "sleeping_bag/sleeping_bag", 0, 0);
    object.Get<Engine::MeshRenderer>()->SetSharedMaterial(Cloth("teal", "cream"));
    piece.m_PlaceableIcon = Engine::Texture::Load("ui/pieces/sleeping_bag.png");
    piece.requirementMoney = true;
    piece.buyPrice = 18;
    piece.m_LiesUnderfoot = true;
    piece.m_BoundsScale = 0.8f;  // its ends may lie against a wall
    StandOnAllCorners(piece);
    MakeSleepingBag(object);
});

// --- what is carried in the arms -----------------------------------------------------------------------------

extern const CarriableDefinition Beams;

void BuildBeam(SceneObject& object) {
    AddModel(object, "tree/log");
    MakeSolid(object, false);
    object.SetLayer(Engine::Layers::Interactable);
    object.Add<Engine::Rigidbody>().SetMass(15);
    object.Add<OutlinableZumo>();
    auto& beam = object.Add<Carriable>();
    // The definition points back at the template Beam, so one of the two has to be declared before
    // it is defined.
    beam.m_Definition = &Beams;
    beam.SetInteractionText({"KeyboardManagement", "Carry"});
    auto& saved = object.Add<Trekmont::SaveableObject>();
    saved.m_PrefabID = "Beam";
    saved.m_SaveInWorldPosition = true;
}
const Template Beam("Beam", BuildBeam);

const CarriableDefinition Beams{.m_Id = 1,
                                .m_BuildMaterial = Log,
                                .m_MaxCarryCount = 4,
                                .m_Wieldable = &Held::Logs,
                                .m_Carriable = &Beam,
                                .m_DropSettings = {.PositionOffset = {0, -0.4f, 0.9f},
                                                   .RotationRandomness = 0.05f,
                                                   .DropSpeed = 15,
                                                   .DropAngularFactor = 0,
                                                   .DropAudio = nullptr},
                                .m_CarrySound = {"pickup"}};

// --- the cabin that is there ---------------------------------------------------------------------------------

/// Puts its pieces together when the scene begins; a loaded game replaces them.
class StartedCabin : public Engine::Component {
public:
    void OnStart() override {
        const Engine::Standstill quiet(Engine::Standstill::Sounds::Stop);  // nobody has just put them there
        constexpr float Top = Base + High;
        // Places and turns are seen from the cabin. They go through its pose, as the cabin itself
        // stands turned in the scene.
        const auto add = [this](const Template& piece, Vec3 place, float yaw = 0) {
            const auto& cabin = Owner();
            auto& part = Owner().Get<StructureManager>()->AddPart(
                piece, cabin.PointToWorld(place), cabin.Rotation() * Engine::FromEuler({0, yaw, 0}), false);
            // Each part takes up the sockets around it as soon as it is added. That is why those
            // that carry come first: floors, walls, gables and roofs, and the ridge at the end.
            part.SetActivationState(BuildableActivationState::Placed, false);
            part.OccupySurroundingSockets();
        };
        for (const float x : {-Side, Side})
            for (const float z : {-Side, Side}) add(Floor, {x, 0, z});
        // 1 + 0.94 = 1.94, the line on which the floors' own sockets would put a wall, so that
        // what the player adds later lines up.
        constexpr float Outside = Side + WallLine;
        add(Doorway, {-Side, Base, -Outside}, 180);
        add(WideDoorway, {-Side, Base, Outside});
        add(Window, {Side, Base, Outside});
        add(Wall, {-Outside, Base, Side}, 270);
        add(Window, {-Outside, Base, -Side}, 270);
        // A wall's yaw of 270 and the -90 of AddTop make 180. Turned like this, the high end of
        // each gable points to z = 0, where the ridge is.
        add(RightGable, {-Outside, Top, -Side}, 180);
        add(LeftGable, {-Outside, Top, Side}, 180);
        // Turned away from each other, both roofs rise from the outer walls to the middle and meet
        // at z = 0, at height 2.70 + 1.20 = 3.90.
        add(Roof, {-Side, Top, -Side}, 180);
        add(Roof, {-Side, Top, Side});
        add(Ridge, {-Side, Top + Rise, 0});
    }
};

}  // namespace

void AddPieces(Trekmont::PlaceableDatabase& pieces, Trekmont::BuildMaterialsDatabase& materials) {
    // The databases get addresses only. That works because the definitions and templates are
    // static and stay where they are for the whole run.
    CarriableDefinition::SetDefinitions({&Beams});
    pieces.m_Structure = &Cabin;
    pieces.m_PlaceableCategories = {
        {Trekmont::PlaceableDatabase::k_CustomBuildingCategoryName,
         {&Floor, &Wall, &Window, &Doorway, &WideDoorway, &Roof, &Ridge, &LeftGable, &RightGable, &HalfWall}},
        {"Camp", {&Bench, &Chest, &TorchPiece, &Bag}},
    };
    const auto add = [&](const char* name, Material id, const char* icon) {
        auto& material = materials.m_BuildingMaterials.emplace_back();
        material.m_Name = name;
        material.m_Id = id;
        material.m_Icon = icon;
        // The name also finds the item in the inventory, so a material has to be called exactly
        // like its item.
        material.m_Item = Items::IdOf(name);
        material.m_UseAudio = {"place_soft"};
    };
    add("Log", Log, "item-log");
    add("Plank", Plank, "item-plank");
}

void AddStartedCabin(Engine::Scene& scene) {
    auto& cabin = scene.Add("cabin");
    cabin.SetPose({CampPlan::Cabin.x, 0, CampPlan::Cabin.y}, Engine::FromEuler({0, 16, 0}));
    BuildCabin(cabin);
    // Needs the StructureManager that BuildCabin has added: OnStart hands it the parts.
    cabin.Add<StartedCabin>();
    for (int i = 0; i < 5; ++i) {
        auto& beam = scene.Add("beam");
        // Five beams side by side, 0.32 apart, from x = 0.8 to 2.08.
        beam.SetPose({0.8f + 0.32f * static_cast<float>(i), 0.02f, 9.9f}, Engine::FromEuler({0, 98, 0}));
        BuildBeam(beam);
    }
}

}  // namespace Velmora
