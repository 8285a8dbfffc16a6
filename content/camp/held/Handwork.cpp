/*
 * Builds the held hammer and knife, which share one recipe, AddBlow, and differ in the numbers
 * they pass to it. Each template makes its grip first, because AddBlow hangs the model and the
 * hand on that grip and appends the swing's poses to it. The hit and the motion are set in
 * separate places, in BasicMeleeSwing and in the poses, and the event "On Swing" with matching
 * times is what holds them together.
 */
#include "content/camp/held/Held.h"
#include "content/parts/HeldParts.h"
#include "engine/scene/SceneObject.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/Wieldables/CharacterRayGenerator.h"
#include "framework/Wieldables/CharacterUseBlocker.h"
#include "framework/Wieldables/FPWieldablePoses.h"
#include "framework/Wieldables/Melee/BasicMeleeSwing.h"
#include "framework/Wieldables/Melee/MeleeWeapon.h"

namespace Velmora::Held {
namespace {

using namespace HeldParts;
using namespace Trekmont::WieldableSystem;

// The times must agree with the poses: the hammer lands at 0.26, the time of its second pose, and
// lasts 0.62, just past its last pose at 0.6.
struct Blow {
    const char* verb;
    float kilograms, lands, lasts;  // seconds
    float damage;
    // A pose with only a time, such as {0.6f}, leaves place and turn at their defaults, which ends
    // the swing without an offset.
    std::vector<FPWieldablePoses::Pose> poses;
};

/// What is swung with one hand. The model hangs in a grip whose hand sits `hand` above the origin.
void AddBlow(Engine::SceneObject& item, Engine::SceneObject& grip, const char* model, float hand, const Blow& blow) {
    // "On Swing" is written three times, here, in m_SwingEvent and with the poses, and has to be
    // the same in all of them.
    item.Add<Trekmont::TMQEventHandler>().Declare({"On Equip", "On Holster", "On Swing"});
    item.Add<CharacterRayGenerator>().m_SpreadModifiers = {{Trekmont::MotionStateType::Idle, 0}};
    item.Add<CharacterUseBlocker>().m_UseWithoutStamina = false;
    auto& weapon = item.Add<MeleeWeapon>();
    weapon.m_BaseWeight = blow.kilograms;
    weapon.m_UseText = {"KeyboardManagement", blow.verb};
    MakeDrawable(weapon);
    auto& swing = item.Add<BasicMeleeSwing>();
    swing.m_SwingEvent = "On Swing";
    swing.m_AttackThreeshold = blow.lasts;
    swing.m_AttackDelay = blow.lands;
    swing.m_HitDistance = 1.5f;
    swing.m_Damage = blow.damage;
    swing.m_ImpactForce = 1.5f;
    swing.m_SwingAudio = Sound("throw", 0.4f, 0.06f);
    weapon.m_Swings = {{Trekmont::SelectionType::Sequence, {swing}}};
    AddHeldModel(grip, model);
    AddHand(grip, Hand::Right, Forearm::Low, {0, hand, 0});
    // The grip must already carry FPWieldablePoses, since the result of Get is used at once. The
    // moves are appended, so those the grip came with stay.
    grip.Get<FPWieldablePoses>()->m_Moves.push_back({"On Swing", blow.poses, {}});
}

}  // namespace

const Engine::Template Hammer("Held hammer", [](Engine::SceneObject& item) {
    AddBlow(item, AddGrip(item, {0.26f, -0.17f, 0.64f}, {24, -38, -8}, 1.2f), "hand_tools/hammer", -0.02f,
            {.verb = "Hit",
             .kilograms = 1.2f,
             .lands = 0.26f,
             .lasts = 0.62f,
             .damage = 18,
             .poses = {{0.15f, {0.02f, 0.10f, -0.06f}, {-40, 12, -6}},
                       {0.26f, {-0.12f, -0.03f, 0.12f}, {16, 12, 6}},
                       {0.34f, {-0.12f, -0.04f, 0.12f}, {18, 12, 6}},
                       {0.6f}}});
});

const Engine::Template Knife("Held knife", [](Engine::SceneObject& item) {
    // The hand sits 6 mm below the grip's origin here, against 2 cm for the hammer.
    AddBlow(item, AddGrip(item, {0.215f, -0.125f, 0.60f}, {34, -34, -6}, 0.4f), "hand_tools/knife", -0.006f,
            {.verb = "Cut",
             .kilograms = 0.4f,
             .lands = 0.17f,
             .lasts = 0.52f,
             .damage = 12,
             .poses = {{0.09f, {0.05f, 0.03f, -0.05f}, {-10, 14, -18}},
                       {0.17f, {-0.12f, 0.01f, 0.10f}, {4, -20, 24}},
                       {0.25f, {-0.27f, -0.05f, 0.04f}, {6, -42, 40}},
                       {0.5f}}});
});

}  // namespace Velmora::Held
