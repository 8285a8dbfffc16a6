/*
 * Lays out the park: a fence with a gate of two leaves, trees and benches, boards for what is yet
 * to come, and banknotes to find. AddPark places one parent object at a corner of the plot and
 * gives everything else relative to it, with x along the street and negative z leading deeper in.
 * Even the two boards across the street hang on that parent, so they move along with the park.
 */
#include "content/town/Park.h"

#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/town/Countryside.h"
#include "content/town/LuckyFind.h"
#include "content/town/Prints.h"
#include "content/town/SaleBoards.h"
#include "content/town/TownPlan.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/Scenes.h"
#include "framework/Building/Placeables/SecondDoorInteract.h"
#include "legacy/Game/City/NavMeshUpdateOnEnable.h"
#include "legacy/Game/Signs/ComingSoonInteract.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;
using Hollwick::ComingSoonType;
using namespace TownPlan;

constexpr float Piece = 2, Front = 1.4f;  // behind the line of the houses, where the bins stand
// With pieces of 2, the park is 12 wide and 8 deep.
constexpr int Wide = 6, Deep = 4;         // pieces
// Counted from 0, so it is the fifth piece, with its middle at x = 9.
constexpr int Gate = 4;                   // the piece that opens

// Fills the gap of one piece with two leaves, hung at its ends and turned towards each other.
// Around x = 9 they hang at 10 and 8.
void AddGate(SceneObject& park, Vec3 middle) {
    auto& gate = AddModel(park, "sale/gate", middle + Vec3(Piece / 2, 0, 0));
    MakeSolid(gate, false);
    MakeUsable(gate);
    auto& other = AddModel(park, "sale/gate", middle - Vec3(Piece / 2, 0, 0), 180);
    MakeSolid(other, false);
    MakeUsable(other);
    auto& door = gate.Add<Trekmont::Door>();
    // Needs the colliders, so both leaves must be made solid before this. The angles have opposite
    // signs because the leaves are mirrored, and so both swing to the same side.
    door.m_Leaves = {{gate, *gate.Get<Engine::Collider>(), {0, 85, 0}},
                     {other, *other.Get<Engine::Collider>(), {0, -85, 0}}};
    // The Door sits on the first leaf; this lets the second one work it too.
    other.Add<Trekmont::SecondDoorInteract>().m_Door = door;
    door.m_AnimationSpeed = 2;
    door.m_DoorOpen = {"slide"};
    door.m_AudioSource = gate.Add<Engine::AudioSource>();
    // The dog can't open it.
    auto& way = AddPoint(park, "way through the gate", middle).Add<Hollwick::NavMeshUpdateOnEnable>();
    way.m_NavMeshData = {{-Piece / 2, -0.5f, -0.2f}, {Piece / 2, 1, 0.2f}};
    // Starts disabled like the closed gate, and then follows each swing: enabled when open,
    // disabled when shut.
    way.SetEnabled(false);
    door.OnSwung.Add(&way, [&way](bool isOpen) { way.SetEnabled(isOpen); });
}

void AddFence(SceneObject& park) {
    const auto add = [&](Vec3 place, float yaw) { MakeSolid(AddModel(park, "sale/fence", place, yaw)); };
    for (int i = 0; i < Wide; ++i) {
        // Pieces are placed by their middle, so the first is at x = 1 and the last at 11.
        const float x = (static_cast<float>(i) + 0.5f) * Piece;
        if (i == Gate) AddGate(park, {x, 0, 0});
        else add({x, 0, 0}, 0);
        add({x, 0, -Piece * Deep}, 180);
    }
    for (int i = 0; i < Deep; ++i) {
        const float z = -(static_cast<float>(i) + 0.5f) * Piece;
        add({0, 0, z}, 90);
        // Each side is turned by its own yaw, so that all the pieces face the same way as seen
        // from within the park.
        add({Piece * Wide, 0, z}, -90);
    }
}

void AddSign(SceneObject& parent, ComingSoonType type, Vec3 place, float yaw) {
    auto& sign = AddSaleBoard(parent, place, yaw, {"soon"});
    sign.SetLocalScale(LowBoard);
    MakeUsable(sign);
    sign.Add<Hollwick::ComingSoonInteract>().type = type;
}

// The parent stands on the ground while the note floats at 0.7. The trigger reaches from the
// ground up to 1.6, so the player needs only to walk through it.
void AddBanknote(SceneObject& parent, Vec3 place) {
    auto& note = parent.AddChild("banknote");
    note.SetLocalPosition(place);
    AddModel(note, "money/banknote", {0, 0.7f, 0}, 0, Print("note"));
    auto& reach = note.Add<Engine::BoxCollider>();
    reach.SetSize({0.9f, 1.6f, 0.9f});
    reach.SetCentre({0, 0.8f, 0});
    reach.SetTrigger(true);
    note.Add<Engine::AudioSource>().clip = Engine::AudioClip::Load("money_in");
    note.Add<LuckyFind>();
}

}  // namespace

void AddPark(Engine::Scene& scene) {
    auto& park = scene.Add("park");
    // The origin is the front corner at the start of the plot, so places in the park have x from 0
    // to 12 and z from 0 to -8.
    park.SetPosition(Park.At(Park.from, Front));
    AddFence(park);
    AddTree(park, "street/tree", {3, 0, -5.5f}, 40);
    AddTree(park, "street/tree", {9.6f, 0, -6}, 200);
    MakeSolid(AddModel(park, "street/bench", {6.2f, 0, -7}));
    MakeSolid(AddModel(park, "street/bench", {1, 0, -2.6f}, 90));
    MakeSolid(AddModel(park, "street/planter", {4.6f, 0, -7.2f}));
    AddSign(park, ComingSoonType::huntPoster, {4.6f, 0, -0.8f}, 180);
    AddSign(park, ComingSoonType::BoxSand, {0.9f, 0, -5.4f}, 90);
    AddSign(park, ComingSoonType::weapon, {8, 0, -7.2f}, 0);
    AddSign(park, ComingSoonType::deer, {11.2f, 0, -6.6f}, -90);
    AddSign(park, ComingSoonType::weaponPoster, {11.2f, 0, -2.4f}, -90);
    constexpr float Pavement = 12.6f;         // of the other side of the street, seen from the park
    // Comes to 11.65, on the street's side of the pavement, while Wall below comes to 13.65, close
    // to the houses.
    constexpr float Kerb = Pavement - 0.95f;  // the way from the bus to the door is along the wall
    AddSign(park, ComingSoonType::CasinoCar, {Casino.Middle() + 5.2f, 0, Kerb}, FacingSouth);
    constexpr float Wall = Pavement + 1.05f;  // nobody gets caught behind it, beside the model houses
    AddSign(park, ComingSoonType::Accountant, {Office.to - 0.5f, 0, Wall}, FacingSouth);
    for (const auto place : {Vec3(8.6f, 0, -3), Vec3(6.4f, 0, -4.6f), Vec3(2, 0, -6.9f)}) AddBanknote(park, place);
}

}  // namespace Velmora
