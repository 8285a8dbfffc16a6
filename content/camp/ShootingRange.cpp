/*
 * Builds the range under one parent object: boards that fall, tins on a log, a dummy with health
 * and a cap, and a bench with weapons and ammunition. The helpers join model, collider, surface
 * and behaviour for one kind of thing, and AddShootingRange decides where each goes.
 */
#include "content/camp/ShootingRange.h"

#include "content/camp/CampParts.h"
#include "content/camp/FallingTarget.h"
#include "content/camp/HoppingTin.h"
#include "content/camp/Items.h"
#include "content/camp/PracticeDummy.h"
#include "content/camp/RespawnsAtDawn.h"
#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/HealthManager.h"
#include "framework/Vitals/Hitbox.h"
#include "framework/Vitals/RagdollDeathModule.h"
#include "framework/_Core/Character.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;

constexpr float BoardAt = 0.92f;

SceneObject& AddPiece(SceneObject& things, const char* model, Vec3 place, float turn) {
    auto& object = AddModel(things, model, place, turn);
    object.SetLayer(Engine::Layers::Furniture);
    return object;
}

void AddTarget(SceneObject& things, Vec3 place, float turn) {
    auto& stand = AddPiece(things, "target/target", place, turn);
    CampParts::AddFurnitureCollider("Wood", stand);
    // A child of the stand, so its place and turn count from there. It gets a collider of its own
    // because FallingTarget sits on the board and not on the stand.
    auto& board = AddPiece(stand, "target/board", {0, BoardAt, 0}, 0);
    CampParts::AddFurnitureCollider("Wood", board);
    board.Add<FallingTarget>().m_Audio = {"place_hard"};
}

void AddTin(SceneObject& things, Vec3 place) {
    // The turn comes from the place, so that tins in a row don't all face the same way: x = -10.1
    // gives -909 degrees, which is the same as 171.
    auto& tin = AddPiece(things, "target/tin", place, place.x * 90);
    auto& shape = tin.Add<Engine::BoxCollider>();
    shape.SetSize({0.09f, 0.125f, 0.09f});
    // Half the height, which puts the bottom of the box at the tin's origin.
    shape.SetCentre({0, 0.0625f, 0});
    tin.Add<Engine::Rigidbody>().SetMass(0.15f);
    tin.Add<HoppingTin>();
    tin.Add<Trekmont::Surfaces::SurfaceIdentity>().m_Surface = "Tin";
}

/// On a log with a flat collider: on the triangles of its model they would tremble until they fall.
void AddTins(SceneObject& things, Vec3 place, float turn) {
    // Length, height and depth of the box. The tins take their height from it too, so they stand
    // exactly on the collider, whatever the model looks like.
    constexpr Vec3 Log{1.5f, 0.43f, 0.38f};
    auto& log = AddPiece(things, "woodland/log_bench", place, turn);
    log.Add<Trekmont::Surfaces::SurfaceIdentity>().m_Surface = "Wood";
    auto& shape = log.Add<Engine::BoxCollider>();
    shape.SetSize(Log);
    shape.SetCentre({0, Log.y / 2, 0});
    // The tins are 0.3 apart and 0.09 wide, which leaves about 0.2 between them. PointToWorld
    // gives world positions and AddTin uses them as places under things, so this relies on things
    // standing unturned at the origin.
    for (const float along : {-0.45f, -0.15f, 0.15f, 0.45f}) AddTin(things, log.PointToWorld({along, Log.y, 0}));
}

/// A hat of its own, which the head carries along.
void AddCap(SceneObject& things, SceneObject& dummy) {
    constexpr float Crown = 1.74f;
    auto& head = dummy.AddChild("head");
    head.SetLocalPosition({0, Crown, 0});
    // Under things and not under the dummy, so that the cap can be moved by itself. It starts in
    // the pose of the head.
    auto& cap = things.AddChild("cap");
    cap.SetPose(head.Position(), head.Rotation());
    // Lowered by as much as the head is raised, so that the model sits where it would on the whole
    // mannequin, while the cap turns about the crown.
    AddModel(cap, "mannequin_man/worn_cap", {0, -Crown, 0}, 0, Cloth("coral", "cream"));
    auto& follow = dummy.Add<Trekmont::RagdollDeathModule>();
    // The cap takes the part of the module's camera and follows the head in its stead.
    follow.m_Camera = cap;
    follow.m_HeadTransform = head;
    follow.m_HeadLerpSpeed = 9;
}

/// One of the shop's mannequins.
void AddDummy(SceneObject& things, Vec3 place) {
    auto& dummy = things.AddChild("dummy");
    dummy.SetLocalPosition(place);
    dummy.SetLayer(Engine::Layers::Furniture);
    AddModel(dummy, "mannequin_man/half_stand");
    AddModel(dummy, "mannequin_man/half_body");
    // As slim as the model, so that nothing sticks in the air beside it.
    const struct {
        Vec3 centre, size;
    } parts[]{{{0, 0.025f, 0}, {0.3f, 0.05f, 0.3f}},
              {{0, 0.5f, 0}, {0.04f, 0.96f, 0.04f}},
              {{0.02f, 1.08f, 0}, {0.25f, 0.22f, 0.15f}},
              {{0.02f, 1.33f, 0}, {0.27f, 0.28f, 0.16f}},
              {{0.015f, 1.66f, 0}, {0.12f, 0.26f, 0.15f}},
              // the arms, one of them a little bent
              {{-0.15f, 1.28f, 0.03f}, {0.08f, 0.36f, 0.08f}},
              {{-0.145f, 1.03f, 0.09f}, {0.06f, 0.16f, 0.08f}},
              {{-0.125f, 0.88f, 0.18f}, {0.04f, 0.13f, 0.06f}},
              {{0.19f, 1.28f, -0.03f}, {0.08f, 0.36f, 0.08f}},
              {{0.212f, 0.96f, 0.03f}, {0.05f, 0.28f, 0.07f}}};
    // Ten boxes on one object make one body, so a hit on an arm meets the same object, with its
    // Hitbox and health, as a hit on the chest.
    for (const auto& [centre, size] : parts) {
        auto& shape = dummy.Add<Engine::BoxCollider>();
        shape.SetSize(size);
        shape.SetCentre(centre);
    }
    auto& body = dummy.Add<Engine::Rigidbody>();
    body.SetMass(8);
    // Forces don't move a kinematic body, so it stands firm on its small foot until something
    // changes this.
    body.SetKinematic(true);
    dummy.Add<Trekmont::Surfaces::SurfaceIdentity>().m_Surface = "Soft";
    dummy.Add<Trekmont::Character>();
    dummy.Add<Trekmont::Hitbox>();
    auto& health = dummy.Add<Trekmont::HealthManager>();
    health.m_StartingHealth = health.m_StartingMaxHealth = 60;
    AddCap(things, dummy);
    auto& habit = dummy.Add<PracticeDummy>();
    // PracticeDummy hears of blows, death and return only through these three, so the health
    // manager has to exist before they are joined.
    health.onDamageTaken.Add(&habit, &PracticeDummy::TakeBlow);
    health.m_OnDeathCallback.Add(&habit, &PracticeDummy::Topple);
    health.onRespawnCallback.Add(&habit, &PracticeDummy::StandUp);
}

/// For things so close together that they would push each other off the bench: each lies still until somebody takes it.
void Lay(SceneObject& things, const char* item, Vec3 place, Vec3 turn, int count = 1) {
    auto& object = things.AddChild(item);
    object.SetLocalPosition(place);
    object.SetLocalEuler(turn);
    Items::Lay(object, item, count);
    // This has to follow Items::Lay, since nothing else here gives the object its Rigidbody.
    object.Get<Engine::Rigidbody>()->SetKinematic(true);
}

}  // namespace

void AddShootingRange(SceneObject& things) {
    AddTarget(things, {-8.6f, 0, 0.2f}, 74);
    AddTarget(things, {-9.4f, 0, 2.2f}, 88);
    AddTarget(things, {-11.4f, 0, 1.1f}, 82);

    AddTins(things, {-10.1f, 0, -1.5f}, 60);

    AddDummy(things, {-3.4f, 0, -2.5f});

    constexpr Vec3 Counter{-2.3f, 0, 1.2f};
    constexpr float Turn = 80, Top = 0.43f;
    CampParts::AddFurnitureCollider("Wood", AddPiece(things, "woodland/log_bench", Counter, Turn));
    // Side by side along the bench, each on its flat side.
    const auto lay = [&](const char* item, Vec3 place, Vec3 turn, int count = 1) {
        // The place is measured from the middle of the bench along its own sides, then turned with
        // it and raised to its top: the bow's 0.027 ends at a height of 0.457.
        const Vec3 onTop = Engine::FromEuler({0, Turn, 0}) * (place + Vec3(0, Top, 0));
        // The bench's 80 degrees are added to the item's own turn, so the numbers below needn't
        // change if the bench is turned.
        Lay(things, item, Counter + onTop, turn + Vec3(0, Turn, 0), count);
    };
    lay("Bow", {0, 0.027f, -0.03f}, {0, 0, 90});
    lay("Arrow", {0, 0.03f, 0.10f}, {0, 94, 0}, 12);
    lay("Cork gun", {-0.45f, 0.027f, 0.12f}, {0, -90, 90});
    lay("Pellets", {-0.12f, 0.004f, 0.10f}, {}, 40);
    // Nothing lies here at first: the 40 on the bench are the first supply, and 20 more come with
    // the next dawn. It is 1.6 from the middle of a bench that reaches 0.75 to each side, so the
    // bench stays outside the 0.5 that RespawnsAtDawn searches.
    auto& more = things.AddChild("pellets");
    more.SetLocalPosition({-2.1f, 0.1f, -0.4f});
    auto& next = more.Add<RespawnsAtDawn>();
    next.m_Item = "Pellets";
    next.m_Count = 20;
}

}  // namespace Velmora
