/*
 * Builds the spear in the hand and, as a template of its own, the one that flies. The held spear
 * is a Polearm with two swings, a throw and a stab, and an aimer beside them. The throw spawns
 * Thrown and switches off the grip with everything on it. Poses and camera changes are tied to
 * events by name, and those names must be among the ones the held spear declares. The grip and
 * both hands have to exist before the moves are added to them.
 */
#include "content/camp/held/Held.h"
#include "content/camp/held/Shaft.h"
#include "content/furniture/Props.h"
#include "content/parts/HeldParts.h"
#include "content/screens/Crosshair.h"
#include "engine/scene/SceneObject.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Wieldables/CharacterAimBlocker.h"
#include "framework/Wieldables/CharacterRayGenerator.h"
#include "framework/Wieldables/CharacterUseBlocker.h"
#include "framework/Wieldables/FPWieldablePoses.h"
#include "framework/Wieldables/Melee/BasicMeleeSwing.h"
#include "framework/Wieldables/Melee/MeleeBasicAimer.h"
#include "framework/Wieldables/Melee/Polearm.h"
#include "framework/Wieldables/Melee/ThrowMeleeSwing.h"
#include "framework/Wieldables/ShaftedProjectile.h"
#include "framework/Wieldables/WieldableCameraFOV.h"

namespace Velmora::Held {
namespace {

using namespace HeldParts;
using namespace Trekmont::WieldableSystem;

// Serves both as the throw's velocity and as the speed for full damage, so changing it keeps the
// two in step.
constexpr float Speed = 20;  // of a good throw
// Where the shaft ends along the model's own axis; the length is 1.06 + 0.90 = 1.96.
constexpr float Tip = 1.06f, End = -0.90f;

const Engine::Template Thrown("Thrown spear", [](Engine::SceneObject& object) {
    // The model is long along y. A quarter turn lays it along z, and the shift back by Tip brings
    // its point to the origin, where AddShaft puts the front of the box.
    AddModel(object, "tools/spear", {0, 0, -Tip}).SetLocalEuler({90, 0, 0});
    auto& spear = AddShaft(object, Tip - End, 1.4f);
    // AddShaft has set m_Pickup by now, so it can be used without a check.
    spear.m_Pickup->m_PrimaryFlags = Trekmont::InventorySystem::ItemContainerFlags::Holster;
    spear.m_MaxDamageSpeed = Speed;
    spear.m_MaxDamage = 60;
    spear.m_ImpactForce = 2;
    spear.m_PenetrationOffset = 0.2f;
    spear.m_TwangSettings = {
        .Enabled = true, .Duration = 0.7f, .Range = 4, .RandomRotation = {2, 2}, .Audio = {"arrow_hit"}};
    spear.m_TwangSettings.Audio.m_Pitch = 0.7f;  // it is thicker
});

// The swing lasts 0.6 seconds, as long as the poses of "On Stab". The hit comes at 0.16, just
// before the arm is fully out at 0.18.
void AddStab(Engine::SceneObject& item, Polearm& spear) {
    auto& stab = item.Add<BasicMeleeSwing>();
    stab.m_DamageType = Trekmont::DamageType::Stab;
    stab.m_SwingEvent = "On Stab";
    stab.m_AttackThreeshold = 0.6f;
    stab.m_AttackDelay = 0.16f;
    stab.m_HitDistance = 2.2f;
    stab.m_HitRadius = 0.06f;
    stab.m_Damage = 20;
    stab.m_ImpactForce = 1.5f;
    stab.m_SwingAudio = Sound("throw", 0.4f, 0.06f);
    spear.m_Swings.push_back({.Swings = {stab}});
}

// The swing is appended to the spear's list like the stab, so the order of the two calls decides
// which comes first.
void AddThrow(Engine::SceneObject& item, Polearm& spear, Engine::SceneObject& grip) {
    auto& flight = item.Add<ThrowMeleeSwing>();
    flight.m_Projectile = Thrown;
    flight.m_SpawnDirectionSpread = 0.5f;
    // The same 0.26 seconds as the last pose of "On Throw Start", so the spear flies off when the
    // arm is stretched out.
    flight.m_SpawnDelay = 0.26f;
    // Out of the hand beside the eyes, not through them, and to where he looks.
    flight.m_SpawnPositionOffset = {0.16f, 0.06f, 1.9f};
    flight.m_SpawnRotationOffset = {0.3f, -0.8f, 0};
    flight.m_ThrowVelocity = Speed;
    // The model and both hands hang on the grip, so they vanish together as the flying spear takes
    // over.
    flight.m_ObjectsToDisableOnThrow = {grip};
    flight.m_ThrowAudio = {Sound("throw", 0.8f, 0.16f)};
    spear.m_Swings.push_back({.Swings = {flight}});
}

/// It is thrown with one hand.
void AddMoves(Engine::SceneObject& grip, Engine::SceneObject& left) {
    // Raised is the aimed pose and also the base of the throw's first pose, which draws the arm
    // back by 0.16 from there. The throw therefore goes on from the aim without a jump.
    constexpr Engine::Vec3 Level{17, 8, 0}, Raised{-0.02f, 0.44f, 0.10f}, Away{-0.3f, -0.5f, 0.6f};
    auto& moves = grip.Get<FPWieldablePoses>()->m_Moves;
    // For the moves that name no object of their own; the left hand's are pushed directly, with
    // the hand as the last entry.
    const auto add = [&](const char* event, std::vector<FPWieldablePoses::Pose> poses) {
        moves.push_back({event, std::move(poses), {}});
    };
    add("On Stab", {{0.09f, {0.02f, 0.02f, -0.14f}, Level}, {0.18f, {-0.20f, 0.14f, 0.36f}, Level}, {0.6f}});
    add("On Aim Start", {{0.28f, Raised, Level}});
    add("On Aim End", {{0.28f}});
    add("On Throw Start",
        {{0.12f, Raised + Engine::Vec3(0.02f, 0.02f, -0.16f), Level}, {0.26f, {-0.02f, 0.30f, 0.36f}, Level}});
    moves.push_back({"On Aim Start", {{0.2f, Away}}, left});
    moves.push_back({"On Aim End", {{0.2f}}, left});
    moves.push_back({"On Throw Start", {{0.1f, Away}}, left});
    // The throw leaves the left hand Away. A pose at zero seconds puts it back at once when a
    // spear is drawn again.
    moves.push_back({"On Equip", {{0}}, left});
}

}  // namespace

const Engine::Template Spear("Held spear", [](Engine::SceneObject& item) {
    item.Add<Trekmont::TMQEventHandler>().Declare(
        {"On Equip", "On Holster", "On Stab", "On Aim Start", "On Aim End", "On Throw Start"});
    item.Add<CharacterRayGenerator>().m_SpreadModifiers = {{Trekmont::MotionStateType::Idle, 0.2f}};
    item.Add<CharacterUseBlocker>().m_UseWithoutStamina = false;
    item.Add<CharacterAimBlocker>();
    auto& spear = item.Add<Polearm>();
    auto& aimer = item.Add<MeleeBasicAimer>();
    aimer.m_AimSounds = Sound("aim", 0.5f);
    aimer.m_AimCrosshairIndex = Crosshairs::OfThrows;
    spear.m_Aimer = aimer;
    spear.m_BaseWeight = 1.4f;
    spear.m_UseText = {"KeyboardManagement", "Stab"};
    spear.m_AimedUseText = {"KeyboardManagement", "Throw"};
    MakeDrawable(spear);

    auto& grip = AddGrip(item, {0.30f, -0.30f, 0.52f}, {62, -14, 0}, 1.4f);
    AddHeldModel(grip, "tools/spear");
    AddHand(grip, Hand::Right, Forearm::Level, {0, 0, 0}, {0, 205, 0});
    auto& left = AddHand(grip, Hand::Left, Forearm::Level, {0, 0.36f, 0}, {0, 150, 0});
    // Needs the grip's FPWieldablePoses and the left hand, so it comes after both.
    AddMoves(grip, left);
    AddThrow(item, spear, grip);  // first: while it is aimed
    AddStab(item, spear);
    // This template does not add WieldableCameraFOV itself, so it has to be on the item by now
    // through the steps above.
    auto& eyes = *item.Get<WieldableCameraFOV>();
    eyes.m_CameraFOVSettings = {{.m_EventNames = {"On Aim Start"}, .FOVMod = 0.9f}};
    eyes.m_CameraFOVResetSettings = {"On Aim End"};
});

}  // namespace Velmora::Held
