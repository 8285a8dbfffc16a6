/*
 * Tries out a polearm in a small scene of its own, without the game around it. SetUp builds a
 * warrior whose spear has two swings, one for aiming and one for the rest, and attaches an item
 * that can wear out. The tests then call the spear directly, let time pass, and look at the number
 * of onUse events or at the item's durability.
 */
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/testing/PlayTest.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Wieldables/IRayGenerator.h"
#include "framework/Wieldables/Melee/BasicMeleeSwing.h"
#include "framework/Wieldables/Melee/MeleeBasicAimer.h"
#include "framework/Wieldables/Melee/Polearm.h"
#include "framework/_Core/Character.h"

namespace Trekmont::WieldableSystem {
namespace {

using Engine::SceneObject;

// Casts from the given offset straight ahead with no spread, so whether a swing hits depends only
// on how far away the wall is.
class StraightAhead : public Engine::Component, public IRayGenerator {
public:
    Engine::Ray GenerateRay(float, Engine::Vec3 localOffset) override { return {localOffset, Engine::Forward}; }
    float GetRaySpread() const override { return 0; }
};

/// Can only swing while the weapon is aimed.
class Lunge : public BasicMeleeSwing {
public:
    // Looks for the polearm on its own object, so both components have to be added to the same
    // one.
    bool CanSwing() const override { return Owner().Get<Polearm>()->IsAiming(); }
};

class MeleeTest : public Engine::PlayTest {
protected:
    Polearm* spear = nullptr;
    InventorySystem::ItemInfo kind{1, "Spear"};
    // Kept here because the spear is handed only a plain pointer to it.
    std::shared_ptr<InventorySystem::Item> item;
    int swings = 0;

    void SetUp() override {
        PlayTest::SetUp();
        const Engine::Template warrior("warrior", [](SceneObject& object) {
            object.Add<Character>();
            auto& arm = object.AddChild("arm");  // which no swing may hit
            // Stands between the spear's origin and the wall, so a swing that took the warrior's
            // own colliders into account would stop here.
            arm.SetLocalPosition({0, 0, 0.3f});
            arm.Add<Engine::BoxCollider>().SetSize(Engine::Vec3(0.1f));
            auto& held = object.AddChild("spear");
            held.Add<StraightAhead>();
            auto& polearm = held.Add<Polearm>();
            polearm.m_Aimer = held.Add<MeleeBasicAimer>();
            auto& lunge = held.Add<Lunge>();
            auto& stab = held.Add<BasicMeleeSwing>();
            // Makes the lunge much slower than the stab, which the test of the aimed spear relies
            // on.
            lunge.m_AttackThreeshold = 2;
            polearm.m_Swings = {{.Swings = {lunge}}, {.Swings = {stab}}};
        });
        auto& object = warrior.Make();
        spear = object.Find("spear")->Get<Polearm>();
        spear->RayGenerator = object.Find("spear")->Get<StraightAhead>();
        spear->onUse.Add(nullptr, [this] { ++swings; });
        // The properties have to be in place before the item is made from this kind. Durability
        // begins at 3.
        kind.m_Properties = {{"Durability", 1, InventorySystem::ItemPropertyType::Float, 3}};
        item = std::make_shared<InventorySystem::Item>(kind, 1);
        spear->AttachItem(item.get());
        spear->OnEquip();
        // The spear can't be used while it is being raised; 0.5 s is too short for that, 0.7 s is
        // enough.
        Play(0.7f);
    }
    /// Swings since the last call.
    int Swings() { return std::exchange(swings, 0); }
    // The condition is never met, so PlayUntil runs for the full time and uses the spear at each
    // check.
    void Hold(float seconds) {
        PlayUntil(
            [this] {
                spear->Use(UsePhase::Hold);
                return false;
            },
            seconds);
    }
};

TEST_F(MeleeTest, SwingsAgainOnceTheLastSwingIsOver) {
    spear->Use(UsePhase::Start);
    spear->Use(UsePhase::Start);
    EXPECT_EQ(Swings(), 1);
    Hold(1);
    // The swing above began at 0 s, so the next ones fall at about 0.3, 0.6 and 0.9 s.
    EXPECT_EQ(Swings(), 3) << "one in 0.3 s";
    spear->m_SwingContinuosly = false;
    Hold(1);
    EXPECT_EQ(Swings(), 0);

    spear->RegisterUseBlocker(*spear);
    spear->Use(UsePhase::Start);
    EXPECT_EQ(Swings(), 0);
    spear->UnregisterUseBlocker(*spear);
    spear->OnEquip();
    Play(0.5f);
    spear->Use(UsePhase::Start);
    EXPECT_EQ(Swings(), 0) << "it is still on its way up";
    Play(0.2f);
    spear->Use(UsePhase::Start);
    EXPECT_EQ(Swings(), 1);
}

TEST_F(MeleeTest, AimedSpearSwingsMoreSlowly) {
    spear->StartAiming();
    EXPECT_TRUE(spear->IsAiming());
    spear->Use(UsePhase::Start);
    EXPECT_EQ(Swings(), 0) << "it has to be raised first";
    Play(0.32f);
    spear->Use(UsePhase::Start);
    EXPECT_EQ(Swings(), 1);
    // Ends before the lunge's 2 s are over, whereas the stab would have come several times.
    Hold(1.5f);
    EXPECT_EQ(Swings(), 0) << "this one takes longer";

    spear->RegisterAimBlocker(*spear);
    EXPECT_FALSE(spear->IsAiming());
    // Lifting the block doesn't bring the aim back; it has to be started again.
    spear->UnregisterAimBlocker(*spear);
    EXPECT_FALSE(spear->IsAiming());
    Play(1);
    spear->StartAiming();
    spear->OnHolster(1);
    EXPECT_FALSE(spear->IsAiming());
}

TEST_F(MeleeTest, SpearHitsOnlyWithinItsReachAndWearsOut) {
    // The wall is 0.02 thick, so its near face is at 0.66 here and at 0.57 once moved; the reach
    // ends somewhere between.
    SceneObject& wall = Engine::Template("wall", [](SceneObject& object) {
                            object.Add<Engine::BoxCollider>().SetSize({1, 1, 0.02f});
                        }).Make({0, 0, 0.67f});
    const auto& left = *item->GetProperty("Durability");
    spear->Use(UsePhase::Start);
    Play(0.4f);
    EXPECT_EQ(left.Float(), 3) << "out of reach";
    wall.SetPosition({0, 0, 0.58f});
    spear->Use(UsePhase::Start);
    Play(0.1f);
    EXPECT_EQ(left.Float(), 3) << "it lands a little later";
    Play(0.3f);
    EXPECT_EQ(left.Float(), 1);
    spear->Use(UsePhase::Start);
    spear->OnHolster(1);
    Play(0.7f);
    // A hit costs 2, so 3 became 1, and the next one stops at 0 instead of going below.
    EXPECT_EQ(left.Float(), 0) << "it landed on its way down";
    spear->AttachItem(item.get());
    // Forgets the swings counted so far, so that only those with the worn-out spear remain.
    Swings();
    Hold(1);
    EXPECT_EQ(Swings(), 0);
    spear->StartAiming();
    EXPECT_FALSE(spear->IsAiming());
}

}  // namespace
}  // namespace Trekmont::WieldableSystem
