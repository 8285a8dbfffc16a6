/*
 * Checks two parts of handling wieldables with objects built in code: how equipping, holstering
 * and named events set parameters on the animator, and which wieldables a character's hands
 * accept. The first test reads the parameters right after each call. The second lets frames pass,
 * because equipping takes time.
 */
#include "framework/Wieldables/Wieldable.h"

#include "engine/animation/Animator.h"
#include "engine/animation/AnimatorStates.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/testing/PlayTest.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/Wieldables/FPWieldableAnimator.h"
#include "framework/Wieldables/WieldablesController.h"
#include "framework/_Core/Character.h"

namespace Trekmont::WieldableSystem {
namespace {

using Engine::SceneObject;

class WieldableTest : public Engine::PlayTest {};

TEST_F(WieldableTest, WieldableEventsReachItsAnimator) {
    auto shared = std::make_shared<Engine::AnimatorStates>();
    shared->Add("Idle", "idle");
    // The state is entered by the "Equip" parameter and takes its speed from "EquipSpeed".
    // Holstering has a matching pair.
    shared->Add("Up", "up").On("Equip").SpeedFrom("EquipSpeed");
    shared->Add("Down", "down").On("Holster").SpeedFrom("HolsterSpeed");
    shared->Add("Swing", "swing").On("Swing");
    auto& axe = Engine::Template("axe", [&](SceneObject& object) {
                    // The event name has to be the same here, in the animation settings below and
                    // in the call to Announce.
                    object.Add<TMQEventHandler>().Declare({"On Swing"});
                    object.Add<Wieldable>();
                    auto& animation = object.Add<FPWieldableAnimator>();
                    animation.m_Animator = object.Add<Engine::Animator>();
                    // The states are shared between wieldables, and the pair replaces the clip
                    // "swing" with "chop" for this one.
                    animation.m_Clips = {shared, {{"swing", "chop"}}};
                    animation.m_AnimationSettings = {{{"On Swing"}, {{AnimatorParameterType::Trigger, "Swing"}}}};
                }).Make();
    auto& held = *axe.Get<Wieldable>();
    const auto& animator = *axe.Get<Engine::Animator>();
    EXPECT_EQ(animator.states->Find("Swing")->clip, "chop");

    held.OnHolster(2);
    EXPECT_EQ(animator.GetFloat("HolsterSpeed"), 2);
    EXPECT_TRUE(animator.GetBool("Holster"));
    // No speed is given, so 1 is used. The pending "Holster" must be cleared, or the animator
    // would still lower the axe after raising it.
    held.OnEquip();
    EXPECT_EQ(animator.GetFloat("EquipSpeed"), 1);
    EXPECT_TRUE(animator.GetBool("Equip"));
    EXPECT_FALSE(animator.GetBool("Holster")) << "it was taken up before it was down";
    held.Announce("On Swing");
    EXPECT_TRUE(animator.GetBool("Swing"));
}

TEST_F(WieldableTest, HandsEquipOnlyWieldablesTheySpawned) {
    const Engine::Template torch("torch", [](SceneObject& object) { object.Add<Wieldable>(); });
    auto& person = Engine::Template("person", [](SceneObject& object) {
                       object.Add<Character>();
                       object.Add<WieldablesController>().m_Hands = object.AddChild("hands");
                   }).Make();
    auto& hands = *person.Get<WieldablesController>();
    // This torch was made outside the hands and is refused, although it comes from the same
    // template as the accepted one.
    EXPECT_FALSE(hands.TryEquipWieldable(torch.Make().Get<Wieldable>(), 1));
    auto* own = hands.SpawnWieldable(torch);
    EXPECT_TRUE(hands.TryEquipWieldable(own, 1));
    Frames(2);
    EXPECT_EQ(hands.ActiveWieldable(), own);

    auto* next = hands.SpawnWieldable(torch);
    EXPECT_TRUE(hands.TryEquipWieldable(next, 1));
    // The second torch is destroyed while it is still being equipped. Equipping has to come to an
    // end all the same and leave the hands empty, without a pointer to the destroyed object.
    hands.DestroyWieldable(*next);
    EXPECT_TRUE(PlayUntil([&] { return !hands.IsEquipping(); }, 2));
    EXPECT_FALSE(hands.ActiveWieldable()) << "it was destroyed before it came up";
}

}  // namespace
}  // namespace Trekmont::WieldableSystem
