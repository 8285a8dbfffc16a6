/*
 * Builds the axe held in the hands: a melee weapon with two pairs of strokes, one pair that
 * gathers trees and one plain, plus the grip, model and hands that show them. Strokes, moves,
 * recoil and camera are tied together only by event names: a swing carries the name, and whatever
 * is listed under that name answers it. AddStroke gives the common values and AddChop changes some
 * for trees. The grip has to be made before AddMoves can add to its poses.
 */
#include "content/camp/Trees.h"
#include "content/camp/held/Held.h"
#include "content/parts/HeldParts.h"
#include "engine/scene/SceneObject.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/Wieldables/CharacterRayGenerator.h"
#include "framework/Wieldables/CharacterUseBlocker.h"
#include "framework/Wieldables/FPWieldablePoses.h"
#include "framework/Wieldables/FPWieldableRecoil.h"
#include "framework/Wieldables/Melee/GatheringMeleeSwing.h"
#include "framework/Wieldables/Melee/MeleeWeapon.h"
#include "framework/Wieldables/WieldableCameraAnimator.h"

namespace Velmora::Held {
namespace {

using namespace HeldParts;
using namespace Trekmont::WieldableSystem;

// Used both as the attack delay and as the time of the second key in the two swing moves, so the
// blow and the picture stay together. Keep it between 0.18 and 0.42, the keys around it, or they
// run out of order.
constexpr float Lands = 0.30f;  // seconds from the start of a stroke

// Each call adds one more swing component and hands it back, so the caller can still change single
// values.
template <class Swing>
Swing& AddStroke(Engine::SceneObject& item, const char* event) {
    auto& swing = item.Add<Swing>();
    swing.m_SwingEvent = event;
    swing.m_SwingHitEvent = "On Swing Hit";
    // The same number as the last key of both swing moves, where the axe is back at rest.
    swing.m_AttackThreeshold = 0.85f;
    swing.m_AttackEffort = 0.07f;
    swing.m_AttackDelay = Lands;
    swing.m_HitDistance = 2;
    swing.m_ImpactForce = 2;
    swing.m_DurabilityRemove = 0;                   // it only wears on what it can cut
    swing.m_SwingAudio = Sound("throw", 1, 0.14f);  // over the wood's own sounds: a miss has no other sound
    return swing;
}

// AddStroke runs first, so the values set here win: reach goes from 2 to 2.4 and wear from 0 to 1,
// while effort and delay stay shared.
GatheringMeleeSwing& AddChop(Engine::SceneObject& item, const char* event) {
    auto& chop = AddStroke<GatheringMeleeSwing>(item, event);
    chop.m_ValidGatherables = {&TreeKind};
    chop.m_SwingAudio = Sound("throw", 0.5f, 0.14f);
    chop.m_HitDistance = 2.4f;
    chop.m_DurabilityRemove = 1;      // a dozen trees
    chop.m_MaxGatherDistance = 1.5f;  // looking at the trunk is enough, even straight ahead
    return chop;
}

/// Drawn back over a shoulder, then down across; a hit stops it where it is.
void AddMoves(Engine::SceneObject& grip) {
    // The poses must already be on the grip at this point.
    auto& moves = grip.Get<FPWieldablePoses>()->m_Moves;
    // Each key is a time, an offset and a turn. The last key has a time alone and so leads back to
    // rest.
    moves.push_back({"On Swing",
                     {{0.18f, {0.04f, 0.12f, -0.14f}, {-38, 10, -18}},
                      {Lands, {-0.10f, 0.04f, 0.10f}, {4, -34, 34}},
                      {0.42f, {-0.30f, -0.32f, -0.10f}, {14, -40, 40}},
                      {0.85f}},
                     {}});
    // Starts on the left, near where the first stroke ended (x -0.40 after -0.30), and crosses to
    // x 0.08, so the two strokes join.
    moves.push_back({"On Backswing",
                     {{0.18f, {-0.40f, 0.10f, -0.10f}, {-30, -40, 58}},
                      {Lands, {-0.16f, 0.06f, 0.12f}, {2, 6, 2}},
                      {0.42f, {0.08f, -0.10f, 0.04f}, {14, 40, -30}},
                      {0.85f}},
                     {}});
    // The first key lies close to the forward stroke's pose at Lands (x -0.08 beside -0.10), so
    // the axe seems to stick where it struck before it returns at 0.5.
    moves.push_back(
        {"On Swing Hit",
         {{0.06f, {-0.08f, 0.05f, 0.10f}, {3, -34, 26}}, {0.17f, {-0.07f, 0.04f, 0.09f}, {2, -33, 25}}, {0.5f}},
         {}});
}

}  // namespace

const Engine::Template Axe("Held axe", [](Engine::SceneObject& item) {
    // These names are repeated as plain text in the swings, moves, recoil and camera settings; a
    // misspelt one still compiles.
    item.Add<Trekmont::TMQEventHandler>().Declare(
        {"On Equip", "On Holster", "On Swing", "On Backswing", "On Swing Hit"});
    item.Add<CharacterRayGenerator>().m_SpreadModifiers = {{Trekmont::MotionStateType::Idle, 0}};
    item.Add<CharacterUseBlocker>().m_UseWithoutStamina = false;
    auto& axe = item.Add<MeleeWeapon>();
    axe.m_BaseWeight = 2;
    axe.m_UseText = {"KeyboardManagement", "Chop"};
    MakeDrawable(axe);
    using enum Trekmont::SelectionType;
    // Braces are evaluated from left to right, so the four swing components are added in the order
    // written. Both pairs use the same two events and therefore look alike.
    axe.m_Swings = {
        {Sequence, {AddChop(item, "On Swing"), AddChop(item, "On Backswing")}},
        {Sequence, {AddStroke<BasicMeleeSwing>(item, "On Swing"), AddStroke<BasicMeleeSwing>(item, "On Backswing")}}};

    // The last number repeats m_BaseWeight; change the two together.
    auto& grip = AddGrip(item, {0.345f, -0.208f, 0.80f}, {35, -33, -8}, 2);
    AddHeldModel(grip, "tools/axe");
    AddHand(grip, Hand::Right, Forearm::Low, {0, 0.02f, 0});
    AddHand(grip, Hand::Left, Forearm::Low, {0, -0.105f, -0.014f});
    AddMoves(grip);
    // The wood answers: in the hands first of all, and a little in the view.
    Trekmont::ShakeSettings tremble{
        .PositionAmplitude = {0.3f, 0.4f, 0.2f}, .RotationAmplitude = {1.2f, 1, 1.6f}, .Duration = 0.25f, .Speed = 30};
    // The recoil component is not added here, so it has to be on the item before this line. Its
    // settings and the camera's below answer only the hit event: a miss shakes nothing.
    item.Get<FPWieldableRecoil>()->m_RecoilSettings = {
        {{"On Swing Hit"}, FPWieldableRecoil::RecoilType::Shake, {}, tremble}};
    item.Add<WieldableCameraAnimator>().m_AnimationSettings = {{{"On Swing Hit"}, {{0, {{6, -4, 3}, 3}}}}};
});

}  // namespace Velmora::Held
