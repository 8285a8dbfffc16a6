/*
 * Builds the casino on its lot: shell and street front first, then panels and carpet, and after
 * that tables, lamps, machines and guests. All of it hangs below one house object and is placed in
 * its frame, so the lot's pose turns and moves the whole at once. Room size and door come from
 * constants that the functions share. Tables and the people behind them are placed by separate
 * numbers, and have to be moved together.
 */
#include "content/town/Casino.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <string>

#include "casino-kits/roulette/RoomManager.h"
#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/parts/Doors.h"
#include "content/people/PersonLook.h"
#include "content/scenes/Building.h"
#include "content/scenes/Soundscape.h"
#include "content/town/BlackjackTable.h"
#include "content/town/Hours.h"
#include "content/town/Houses.h"
#include "content/town/RouletteTable.h"
#include "content/town/SlotMachine.h"
#include "content/town/SolidNumber.h"
#include "content/town/TownPlan.h"
#include "engine/audio/AudioSource.h"
#include "engine/navigation/NavObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Light.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/Scenes.h"
#include "framework/Effects/LightEffect.h"
#include "legacy/Game/Casino/CasinoOpenLeaveDoor.h"
#include "settings/FollowsAmbientVolume.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;

// Seen from the door: x to the left, the street at z = 0, the room behind it.
constexpr float Half = 6, Deep = 13, Door = 4.5f;  // the door's piece begins there, from the front wall's start

/// In brass, and by night as bright as the bulbs around it make it.
void AddName(SceneObject& front, Vec3 place) {
    auto& name = AddSolidWord(front, {"Houses", "Board casino"}, place, 1.45f, "white", 5.5f);
    // A copy, so that tint and flatness stay with this sign and other white things keep their
    // look.
    const auto brass = Cloth("white")->Copy();
    brass->tint = Engine::Colour::FromHex("#E8B45C");
    brass->flat = 0.8f;
    name.Owner().Get<Engine::MeshRenderer>()->SetSharedMaterial(brass);
}

/// A player who walks along the wall slides past it to the door, and stays far enough away to see its frame: from
/// closer by, curtain and lamp would seem to be all around him.
void MakeBaySolid(SceneObject& bay) {
    constexpr float Away = 0.22f, Aside = 0.7f, Thick = 0.2f, Over = 0.06f;  // the bay's own corner would hold him
    MakeSolid(bay);
    auto& body = *bay.Get<Engine::BoxCollider>();
    // The box grows by 0.22 and its centre moves by half of that, so the back stays at the wall
    // and just the street side comes forward.
    body.SetSize(body.Size() + Vec3(0, 0, Away));
    body.SetCentre(body.Centre() + Vec3(0, 0, Away / 2));
    // The top corner on the street side, in the bay's frame. On either side a slanted box runs
    // from there back to the wall, which it meets 0.7 farther out; turn and length follow from
    // that triangle. A corner 0.7 in front of the wall would give 45 degrees and a length of 0.99,
    // plus 0.06 at each end.
    const Vec3 corner = body.Centre() + body.Size() * 0.5f;
    for (const float side : {-1.0f, 1.0f}) {
        auto& slant = AddPoint(bay, "slant", {side * (corner.x + Aside / 2), corner.y / 2, corner.z / 2},
                               side * glm::degrees(std::atan2(corner.z, Aside)));
        slant.SetLayer(Engine::Layers::Furniture);
        auto& end = slant.Add<Engine::BoxCollider>();
        end.SetSize({std::hypot(corner.z, Aside) + 2 * Over, corner.y, Thick});
        // Most of the thickness lies behind the slanted line, from -0.17 to 0.03, so that the face
        // a player slides along stays close to it.
        end.SetCentre({0, 0, Over / 2 - Thick / 2});
    }
}

/// On the street's side of the front wall.
void AddFront(SceneObject& house) {
    constexpr float Storey = 3.25f, Bay = 3.62f, Crest = Storey + 3.62f, HalfDoor = WallPlan::DoorWidth / 2;
    auto& front = AddPoint(house, "front", {0, 0, WallThickness});
    const auto add = [&front](const char* model, Vec3 place = {}) -> SceneObject& {
        return AddModel(front, std::string("casino_front/") + model, place);
    };
    add("front");
    for (const float x : {-Bay, Bay}) {
        auto& bay = add("bay", {x, 0, 0});
        MakeBaySolid(bay);
        BlockCarCamera(bay);
    }
    BlockCarCameraAtFront(add("canopy"));
    for (const float side : {-1.98f, 1.98f}) {
        constexpr Vec3 Post{0.12f, 2.5f, 0.12f};
        // Passers-by and a driver's view take no notice of this layer.
        AddSolid(front, "post", Engine::Layers::Default, {side, Post.y / 2, 1.61f}, Post)
            .Add<Engine::NavObstacle>()
            .size = Post;
    }
    // From here up, heights build on Storey: the upper floor at 3.25, sign and name at 4.27, the
    // crest at 6.87.
    AddLitWindows(add("upper", {0, Storey, 0}), "upper");
    add("sign", {0, Storey + 1.02f, 0.10f});
    AddName(front, {0, Storey + 1.02f, 0.10f});
    add("crest", {0, Crest, -0.02f});
    AddLamplight(front, "casino_front/lights");

    constexpr float Hinge = HalfDoor - 0.01f;  // at the frame, so that the leaves meet in the middle
    auto& leaf = add("leaf", {Hinge, 0, -0.06f});
    auto& other = add("leaf", {-Hinge, 0, -0.06f});
    // One model serves for both leaves: turned half round at its hinge, it reaches towards the
    // middle from the other side.
    other.SetLocalEuler({0, 180, 0});
    for (auto* one : {&leaf, &other}) MakeSolid(*one, false);
    MakeDoor(leaf, &other);

    auto& doorway = AddPoint(house, "doorway", {0, 1, 0.1f});
    auto& murmur = AddAmbience(doorway, "casino_ambience");
    murmur.Owner().Add<Tunewell::FollowsAmbientVolume>();
    murmur.SetEnabled(false);
    auto& inside = doorway.Add<Hollwick::CasinoOpenLeaveDoor>();
    inside.ambianceCasino = murmur;
    // Looked up on the house, so AddShell has to add the room light before it calls AddFront.
    inside.hall = house.Get<Engine::RoomLight>();
}

void AddShell(SceneObject& house) {
    AddFloorAndCeiling(house, {.from = {-Half, -Deep}, .to = {Half, 0}});
    AddModel(house, "casino/carpet", {0, 0.004f, WallThickness / 2})
        .SetLocalScale({WallPlan::DoorWidth / 2, 1, WallThickness / 2});  // in the door
    // Each wall runs from its start along its yaw: 180 is towards negative x, 90 towards negative
    // z. The front wall starts at x = 6, so the door's piece begins at 6 - 4.5 = 1.5, left of the
    // middle as seen from the door.
    AddWall(house, {.name = "front wall", .start = {Half, 0, 0}, .yaw = 180, .length = 2 * Half, .door = Door});
    AddWall(house, {.name = "back wall", .start = {-Half, 0, -Deep}, .yaw = 0, .length = 2 * Half});
    AddWall(house, {.name = "left wall", .start = {Half, 0, -Deep}, .yaw = 270, .length = Deep});
    AddWall(house, {.name = "right wall", .start = {-Half, 0, 0}, .yaw = 90, .length = Deep});

    // The list walks round the room, so that each corner needs 90 degrees more than the one
    // before. In another order the pieces would face the wrong way.
    constexpr std::array Corners{Vec3(-Half, 0, -Deep), Vec3(-Half, 0, 0), Vec3(Half, 0, 0), Vec3(Half, 0, -Deep)};
    float yaw = 0;
    for (const auto corner : Corners) {
        AddModel(house, "building/corner", corner, yaw);
        yaw += 90;
    }

    constexpr float Inset = 0.1f, HalfDoor = WallPlan::DoorWidth / 2;  // the walls
    // The box reaches 0.1 beyond the room on all sides, x from -6.1 to 6.1 and z from -13.1 to
    // 0.1, so that the walls' inner faces lie inside it and not on its edge. The rectangle is the
    // opening of the door.
    AddRoomLight(house, {{-Half - Inset, -Inset, -Deep - Inset}, {Half + Inset, CeilingHeight + Inset, Inset}},
                 {{{-HalfDoor, 0}, {HalfDoor, WallPlan::DoorHeight}}});

    AddFront(house);
    const auto look = Cloth("#F0DDBB", "accent");
    for (const float side : {-1.0f, 1.0f})
        for (const float along : {0.25f, 0.75f})
            AddSideWall(house, {side * (Half + WallThickness), 0, -along * Deep}, 2, look);
    AddBackWall(house, -Deep - WallThickness, 2 * Half, 2, look);
}

/// Pieces of two metres side by side; the last one is as long as there is room.
void Line(float from, float to, auto&& add) {
    constexpr float Piece = 2;
    // From 0 to 13 this gives six full pieces and a last one with its middle at 12.5 and a scale
    // of 0.5. The callback gets that scale, not the length. The margin of 0.01 keeps rounding from
    // adding a sliver at the end.
    for (float at = from; at < to - 0.01f; at += Piece) {
        const float length = std::min(Piece, to - at);
        add(at + length / 2, length / Piece);
    }
}

void AddPanels(SceneObject& house) {
    // Panels stand 0.03 in front of the walls, since two faces in the same plane would flicker.
    constexpr float Before = 0.03f, HalfDoor = WallPlan::DoorWidth / 2;
    const auto add = [&house](Vec3 place, float yaw, float wide) {
        AddModel(house, "casino/wall_panel", place, yaw).SetLocalScale({wide, 1, 1});
    };
    AddModel(house, "casino/doorway", {0, 0, -Before}, 180);
    Line(-Half, Half, [&](float x, float wide) { add({x, 0, -Deep + Before}, 0, wide); });
    for (const float side : {-1.0f, 1.0f}) {
        // Counted from the door outwards on both sides, so a shortened piece ends up in the corner
        // and not beside the doorway.
        Line(HalfDoor, Half, [&](float x, float wide) { add({side * x, 0, -Before}, 180, wide); });
        Line(0, Deep, [&](float z, float wide) { add({side * (Half - Before), 0, -z}, side * -90, wide); });
    }
    // One line inside another: six pieces across and seven along the depth, the last row half as
    // deep, make 42 carpets.
    Line(-Half, Half, [&](float x, float wide) {
        Line(0, Deep, [&](float z, float deep) {
            auto& carpet = AddModel(house, "casino/carpet", {x, 0.004f, -z});
            carpet.SetLocalScale({wide, 1, deep});
            carpet.Get<Engine::MeshRenderer>()->castsShadow = false;
        });
    });
}

void AddTableLamp(SceneObject& house, Vec3 place) {
    auto& lamp = AddModel(house, "casino/table_lamp", {place.x, CeilingHeight + 0.2f, place.z});
    for (const float x : {-0.62f, 0.62f}) {
        auto& bulb = lamp.AddChild("bulb");
        // The lamp's origin is 0.2 above the ceiling, so the bulbs hang 1.22 below it. They are
        // 1.24 apart, and with a range of 1.9 their light overlaps over the middle of the table.
        bulb.SetLocalPosition({x, -1.42f, 0});
        bulb.Add<Engine::Light>();
        // They breathe in and out, slowly enough to be felt rather than seen.
        auto& glow = bulb.Add<Trekmont::LightEffect>();
        glow.m_PlayOnAwake = true;
        glow.m_Color = {0.42f, 0.29f, 0.15f};
        glow.m_Intensity = 1.05f;
        glow.m_Range = 1.9f;
        glow.m_Pulse = {.Enabled = true,
                        .Mode = Trekmont::LightEffect::PlayMode::Loop,
                        .Duration = 4,
                        .Color = {0.56f, 0.20f, 0.16f},
                        .IntensityAmplitude = 0.5f,
                        .RangeAmplitude = 0.1f,
                        .ColorWeight = 0.5f};
    }
}

void AddGuests(SceneObject& house) {
    const auto add = [&](int look, Vec3 place, float yaw) {
        AddSolidPerson(AddPoint(house, "guest", place, yaw), look);
    };
    // These places follow the tables in AddCasino: croupiers stand 1.3 behind a roulette table's
    // middle, dealers 1.2 behind a card table's. Whoever moves a table must move its person too.
    add(LookOf("Croupier"), {1.2f, 0, -4.9f}, 10);  // deals at the roulette table
    add(LookOf("Dealer"), {-3.3f, 0, -4.6f}, -5);   // and at the cards
    add(19, {1.2f, 0, -8.9f}, 10);
    add(17, {-3.3f, 0, -8.6f}, -5);
    add(14, {4.1f, 0, -10.9f}, 180);
}

}  // namespace

void AddCasino(Engine::Scene& scene) {
    const auto& lot = TownPlan::Casino;
    auto& house = scene.Add("casino");
    house.SetPose(lot.At(lot.Middle()), Engine::FromEuler({0, lot.yaw, 0}));
    AddShell(house);
    AddPanels(house);

    house.Add<Casino::RoomManager>();
    constexpr Vec3 Roulette{1.6f, 0, -3.6f}, Cards{-3.3f, 0, -3.4f};
    MakeRouletteTable(AddPoint(house, "roulette", Roulette, 0));
    AddTableLamp(house, Roulette);
    MakeBlackjackTable(AddPoint(house, "blackjack", Cards, 0));
    AddTableLamp(house, Cards);
    // The regulars' tables repeat the first pair 4 deeper in the room: roulette at z = -7.6, cards
    // at -7.4.
    constexpr Vec3 Behind{0, 0, -4};
    MakeRouletteTable(AddPoint(house, "regulars' roulette", Roulette + Behind, 0), TableFor::Regulars);
    AddTableLamp(house, Roulette + Behind);
    MakeBlackjackTable(AddPoint(house, "regulars' blackjack", Cards + Behind, 0), TableFor::Regulars);
    AddTableLamp(house, Cards + Behind);
    constexpr std::array Colours{"coral", "accent_light", "mustard", "plum", "coral"};
    for (std::size_t i = 0; i < Colours.size(); ++i) {
        const auto name = "slot machine " + std::to_string(i + 1);
        // The row runs from x = 4.4 down to -0.2 in steps of 1.15, half a unit off the back wall.
        // A sixth colour would put a machine at -1.35, almost below the sconce at -1.6.
        const Vec3 place{4.4f - 1.15f * static_cast<float>(i), 0, -Deep + 0.5f};
        MakeSlotMachine(AddPoint(house, name.c_str(), place, 0), Colours.at(i));
    }
    for (const float x : {-1.6f, 5.4f}) AddModel(house, "casino/sconce", {x, 1.95f, -Deep + 0.05f});
    AddGuests(house);
}

}  // namespace Velmora
