#include "content/camp/held/Held.h"
#include "content/camp/held/HeldParts.h"
#include "engine/scene/SceneObject.h"
#include "framework/Events/NamedEvents.h"
#include "framework/Wieldables/CharacterRayGenerator.h"
#include "framework/Wieldables/FPWieldableAnimator.h"
#include "framework/Wieldables/Melee/GatheringMeleeSwing.h"
#include "framework/Wieldables/Melee/MeleeWeapon.h"

namespace Velmora::Held {
namespace {

using namespace HeldParts;
using namespace Trekmont::WieldableSystem;

constexpr float Lands = 0.30f;  // seconds from the start of a stroke

template <class Swing>
Swing& AddStroke(Engine::SceneObject& item, const char* event) {
    auto& swing = item.Add<Swing>();
    swing.m_SwingEvent = event;
    swing.SwingDuration = 0.85f;
    swing.AttackEffort = 0.07f;
    swing.m_AttackDelay = Lands;
    swing.m_HitDistance = 1.7f;
    swing.m_SwingAudio = Sound("throw", 0.5f, 0.14f);
    return swing;
}

GatheringMeleeSwing& AddChop(Engine::SceneObject& item, const char* event) {
    auto& chop = AddStroke<GatheringMeleeSwing>(item, event);
    chop.m_ValidGatherables = {"Tree"};
    chop.m_MaxGatherDistance = 1;  // whoever looks at the trunk means it
    return chop;
}

/// Drawn back over a shoulder, then down across; a hit stops it where it is.
void AddMoves(Engine::SceneObject& grip) {
    auto& moves = grip.Get<FPWieldableAnimator>()->m_Moves;
    moves.push_back({"On Swing",
                     {{0.18f, {0.04f, 0.12f, -0.14f}, {-38, 10, -18}},
                      {Lands, {-0.10f, 0.06f, 0.12f}, {4, -40, 34}},
                      {0.42f, {-0.34f, -0.10f, 0}, {10, -74, 62}},
                      {0.85f}},
                     {}});
    moves.push_back({"On Backswing",
                     {{0.18f, {-0.40f, 0.10f, -0.10f}, {-30, -40, 58}},
                      {Lands, {-0.16f, 0.06f, 0.12f}, {2, 6, 2}},
                      {0.42f, {0.08f, -0.10f, 0.04f}, {14, 40, -30}},
                      {0.85f}},
                     {}});
    moves.push_back(
        {"On Swing Hit",
         {{0.06f, {-0.08f, 0.05f, 0.10f}, {3, -34, 26}}, {0.17f, {-0.07f, 0.04f, 0.09f}, {2, -33, 25}}, {0.5f}},
         {}});
}

}  // namespace

const Engine::Template Axe("Held axe", [](Engine::SceneObject& item) {
    item.Add<Trekmont::NamedEvents>().Declare({"On Equip", "On Holster", "On Swing", "On Backswing", "On Swing Hit"});
    item.Add<CharacterRayGenerator>().m_SpreadModifiers = {{Trekmont::MotionStateType::Idle, 0}};
    auto& axe = item.Add<MeleeWeapon>();
    axe.m_BaseWeight = 2;
    axe.m_Holstering.Duration = 0.3f;
    using enum Trekmont::SelectionType;
    axe.m_Swings = {
        {Sequence, {AddChop(item, "On Swing"), AddChop(item, "On Backswing")}},
        {Sequence, {AddStroke<BasicMeleeSwing>(item, "On Swing"), AddStroke<BasicMeleeSwing>(item, "On Backswing")}}};

    auto& grip = AddGrip(item, {0.345f, -0.208f, 0.80f}, {35, -33, -8});
    AddHeldModel(grip, "tools/axe");
    AddRightHand(grip, {0, 0.02f, 0});
    AddLeftHand(grip, {0, -0.105f, -0.014f});
    AddMoves(grip);
});

}  // namespace Velmora::Held
