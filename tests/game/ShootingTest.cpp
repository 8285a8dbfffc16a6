/*
 * Tries the weapons and tools in the camp as a player would, by buttons, keys and looks, and then
 * examines ammunition, projectiles, targets and the parts of the screen. The fixture places the
 * player before the first target; a test gives him items and lets time pass before it acts, since
 * weapons need time to be drawn, loaded and aimed. Rounds are counted both in the pack and in the
 * weapon's own property, which shows where each one went. Targets, tins, friends and the practice
 * dummy are judged by how they move or tilt.
 */
#include <algorithm>
#include <cmath>
#include <string>
#include <vector>

#include "content/camp/FallingTarget.h"
#include "content/camp/HitReaction.h"
#include "content/camp/PracticeDummy.h"
#include "engine/input/Input.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Rect.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/Building/StructureManager.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/Wieldables/Firearms/FirearmScopedAimer.h"
#include "framework/Wieldables/Firearms/ScopeUI.h"
#include "framework/Wieldables/IReloadHandler.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/Wieldables/ShaftedProjectile.h"
#include "framework/Wieldables/Wieldable.h"
#include "framework/_Core/Player.h"
#include "store/UI/Crosshair/CrosshairManagerUI.h"
#include "tests/game/CampPlayTest.h"

namespace Velmora {
namespace {

using Engine::Vec3;
using Trekmont::Player;
using Trekmont::InventorySystem::Item;

/// In the camp, with a weapon in the hands and the first target ahead.
class ShootingTest : public CampPlayTest {
protected:
    void SetUp() override {
        CampPlayTest::SetUp();
        target = Engine::Scenes::FindFirst<FallingTarget>();
        StandBefore(7);
    }
    // Puts the player the given distance in front of the target's middle, with his eyes 1.65 m
    // above the ground, and turns his view to it. A positive pitch looks down, hence the minus:
    // for a middle 0.7 m below the eyes and 7 m away, atan2(-0.7, 7) is -5.7 degrees and the pitch
    // 5.7.
    void StandBefore(float distance) {
        const Vec3 aim = target->Owner().PointToWorld({0, 0.36f, 0});
        const Vec3 place = aim + target->Owner().Forward() * distance;
        const Vec3 way = aim - Vec3(place.x, 1.65f, place.z);
        Me().characterMotor->Teleport({place.x, 0.05f, place.z});
        LookAlong(way, -glm::degrees(std::atan2(way.y, std::hypot(way.x, way.z))));
        // Time for the body and the view to settle before anything is aimed.
        Play(0.4f);
    }
    Item& Give(const std::string& name, Items where, int count = 1) {
        const auto item = MakeItem(name, count);
        Me().Inventory()->AddItem(item, where);
        // A second is enough to draw a weapon given to the holster. The item returned is the one
        // put into the inventory, so tests can watch its ammunition change.
        Play(1);
        return *item;
    }
    static int Packed(const std::string& name) { return Count(name, Items::Storage); }
    // The height of a unit vector is the cosine of its tilt, so below 0.5 means tilted by more
    // than 60 degrees.
    bool IsDown() const { return target->Owner().Up().y < 0.5f; }

    FallingTarget* target = nullptr;
};

TEST_F(ShootingTest, BowShootsArrowsThatStickInTheTarget) {
    EXPECT_FALSE(IsShown("Shots"));
    Give("Arrow", Items::Storage, 5);
    Give("Bow", Items::Holster);
    TakePicture("bow-empty");
    Press("Reload");
    Play(1);
    // Five arrows less the one now on the string.
    EXPECT_EQ(Packed("Arrow"), 4);
    TakePicture("bow");
    // The bow is drawn while the button is held and shoots when it is let go, so a short press
    // wouldn't do.
    Hold("Use", 1);
    TakePicture("bow-shot");
    ASSERT_TRUE(PlayUntil([this] { return IsDown(); }, 1.5f));
    TakePicture("bow-hit");
    Play(1.5f);
    // The bow takes the next arrow by itself, without another press of Reload.
    EXPECT_EQ(Packed("Arrow"), 3) << "the next one is on the string";
    const auto* arrow = Engine::Scenes::FindFirst<Trekmont::WieldableSystem::ShaftedProjectile>();
    ASSERT_TRUE(arrow && arrow->IsStuck());
}

TEST_F(ShootingTest, ShotsHitTargetsOnlyWithinTheirShape) {
    const auto& dummy = Engine::Scenes::FindFirst<PracticeDummy>()->Owner();
    // Points are given in the object's own coordinates. The two at the target's edge lie on a
    // diagonal, 0.31 m and 0.40 m from its middle, because there a round shape differs most from a
    // square one, which would also catch the second.
    const struct {
        const Engine::SceneObject& object;
        Engine::Vec2 at;
        bool isHit;
        const char* where;
    } shots[]{{target->Owner(), {0, 0.36f}, true, "the middle"},
              {target->Owner(), {0.22f, 0.58f}, true, "the rim"},
              {target->Owner(), {0.28f, 0.64f}, false, "past it"},
              {dummy, {0, 1.3f}, true, "the chest"},
              {dummy, {0.01f, 1.7f}, true, "the head"},
              {dummy, {0, 0.5f}, true, "the pole"},
              {dummy, {0.04f, 0.5f}, false, "beside the pole"},
              {dummy, {-0.2f, 0.87f}, false, "beside the hand"}};
    for (const auto& [object, at, isHit, where] : shots) {
        const Vec3 from = object.PointToWorld({at.x, at.y, 1});
        // The ray starts 1 m in front and ends 0.5 m behind. Hitting something else counts as a
        // miss, so an object in the way can't pass for the target.
        const auto hit = Engine::Physics::Raycast(from, -object.Forward(), 1.5f);
        EXPECT_EQ(hit && hit->object == &object, isHit) << where;
    }
}

TEST_F(ShootingTest, NextArrowComesOnceThePlayerStopsRunning) {
    Give("Arrow", Items::Storage, 5);
    const auto& bow = Give("Bow", Items::Holster);
    Play(1);
    // A clear stretch, long enough to run along for the time needed.
    Me().characterMotor->Teleport({-8, 0.1f, -1});
    Me().lookHandler->SetLook(90, 0);
    Hold("Use", 1);
    // The only loaded arrow has to be gone, or the checks below would prove nothing.
    ASSERT_EQ(bow.GetProperty("ammo")->Integer(), 0);
    for (const auto key : {Engine::KeyCode::W, Engine::KeyCode::LeftShift}) Engine::Input::FeedKey(key, true);
    Play(1.3f);
    EXPECT_EQ(bow.GetProperty("ammo")->Integer(), 0) << "no hand is free for it";
    for (const auto key : {Engine::KeyCode::W, Engine::KeyCode::LeftShift}) Engine::Input::FeedKey(key, false);
    // He has stopped, so the arrow must now come without a key being pressed.
    Play(2);
    EXPECT_EQ(bow.GetProperty("ammo")->Integer(), 1);
}

TEST_F(ShootingTest, BowActsOnKeysPressedBeforeItIsInHand) {
    Give("Arrow", Items::Storage, 5);
    Give("Axe", Items::Holster);
    // Added without the wait in Give, so that the bow is already chosen but not yet in the hands
    // when the keys are pressed.
    Me().Inventory()->AddItem(MakeItem("Bow"), Items::Holster);
    Frames(2);
    ASSERT_TRUE(IsShown("Reload"));
    Tap(Engine::KeyCode::R);
    // Held down while the bow is drawn from the holster and loaded; letting go at the end has to
    // release an arrow.
    Engine::Input::FeedKey(Engine::KeyCode::Mouse0, true);
    ASSERT_NE(Held(), "Bow");
    Play(3);
    Engine::Input::FeedKey(Engine::KeyCode::Mouse0, false);
    Play(0.3f);
    EXPECT_NE(Engine::Scenes::FindFirst<Trekmont::WieldableSystem::ShaftedProjectile>(), nullptr);
}

TEST_F(ShootingTest, InteractPromptIsHiddenWhileAimingThroughAScope) {
    auto& rifle = Give("Air rifle", Items::Holster);
    rifle.GetProperty("Sight")->SetItemId(Trekmont::ItemDatabase::GetItemByName("Scope")->m_Id);
    // Beside the bench, looking down at something that can be taken, so that the prompt has a
    // reason to show.
    Me().characterMotor->Teleport({-1.2f, 0.1f, 0.6f});
    Me().lookHandler->SetLook(-70, 45);
    Play(0.5f);
    const auto& ring = Engine::Scenes::FindFirst<Trekmont::UISystem::CrosshairManagerUI>()->m_crosshairCircle;
    // Each turn checks first and then presses Aim, which switches between aiming and not aiming.
    // The values are thus the state before each press: off, on, and off again.
    for (const bool aims : {false, true, false}) {
        EXPECT_EQ(IsShown("interact"), !aims);
        EXPECT_EQ(ring->ActiveSelf(), !aims);
        Press("Aim");
        Play(0.5f);
    }
}

TEST_F(ShootingTest, AirRifleShootsAndUsesItsScopeAndMagazine) {
    Give("Pellets", Items::Storage, 30);
    auto& rifle = Give("Air rifle", Items::Holster);
    Press("Reload");
    Play(0.7f);
    TakePicture("rifle-reload");
    Play(1.2f);
    // Without the larger magazine the rifle takes 4 rounds: 30 - 4 = 26.
    EXPECT_EQ(Packed("Pellets"), 26);
    TakePicture("rifle");
    Press("Use");
    Frames(3);
    TakePicture("rifle-shot");
    EXPECT_TRUE(PlayUntil([this] { return IsDown(); }, 0.5f));
    EXPECT_EQ(rifle.GetProperty("ammo")->Integer(), 3);
    // The width of the crosshair stands for the spread. It is looked up anew each time, as it
    // changes while he aims.
    const auto spread = [] { return Engine::Scenes::FindObject("crosshair of guns")->Get<Engine::Rect>()->size.x; };
    Play(1);
    const float fromTheHip = spread();
    Press("Aim");
    Play(1);
    EXPECT_LT(spread(), fromTheHip / 2);
    TakePicture("rifle-aim");
    Press("Aim");

    // The parts are set on the item itself, and the weapon in the hands has to take them up while
    // it is held.
    rifle.GetProperty("Sight")->SetItemId(Trekmont::ItemDatabase::GetItemByName("Scope")->m_Id);
    rifle.GetProperty("Magazine")->SetItemId(Trekmont::ItemDatabase::GetItemByName("Magazine")->m_Id);
    Press("Reload");
    Play(2);
    // The fitted magazine raises the capacity from 4 to 16, and the 3 rounds left are made up to
    // that number.
    EXPECT_EQ(rifle.GetProperty("ammo")->Integer(), 16);
    TakePicture("rifle-fitted");
    Press("Aim");
    Play(1);
    TakePicture("rifle-scope");
    const auto belt = [] { return Engine::Scenes::FindObject("belt")->Get<Engine::CanvasGroup>()->alpha; };
    EXPECT_EQ(belt(), 0) << "it would lie over the glass";
    // A hidden belt must not react to touches either. If it did, this tap on its first slot would
    // put the rifle away.
    Tap(Engine::Scenes::FindObject("belt 1")->Get<Engine::Rect>()->ScreenPosition());
    Play(0.5f);
    EXPECT_EQ(Held(), "Air rifle") << "nobody means a slot that he doesn't see";
    // Changes how many shots one press fires: 16 - 3 = 13.
    Press("Shots");
    Press("Use");
    Play(0.5f);
    EXPECT_EQ(rifle.GetProperty("ammo")->Integer(), 13) << "three at once";
    // Each shot enlarges the icon for a moment. Three in quick succession must not add up and
    // leave it larger.
    EXPECT_EQ(Engine::Scenes::FindObject("Shots")->Find("icon")->LocalScale(), Vec3(1)) << "it swelled with each";

    const auto& seen = *Engine::Scenes::FindFirst<Trekmont::WieldableSystem::FirearmScopedAimer>()->m_ObjectToDisable;
    // The gun is hidden by shrinking it to nothing while the view goes through the scope.
    EXPECT_EQ(seen.LocalScale().x, 0);
    Press("Aim");
    // Waits for the moment when the gun comes back; by then the picture of the scope has to be
    // nearly gone, or both would be seen at once.
    EXPECT_TRUE(PlayUntil([&] { return seen.LocalScale().x > 0; }, 1));
    EXPECT_LT(Trekmont::WieldableSystem::ScopeUI::Instance->m_CanvasGroup->alpha, 0.1f) << "not through its own glass";
    EXPECT_GT(belt(), 0.9f);
}

TEST_F(ShootingTest, MuzzlePuffIsSeenAgainAfterAShotThroughTheScope) {
    auto& rifle = Give("Air rifle", Items::Holster);
    rifle.GetProperty("Sight")->SetItemId(Trekmont::ItemDatabase::GetItemByName("Scope")->m_Id);
    // Loaded directly, so the test needs neither pellets nor the time to reload.
    rifle.GetProperty("ammo")->SetInteger(4);
    Press("Aim");
    Play(1);
    Press("Use");
    Play(0.1f);
    // The gun has no size while the scope is in use, and a position worked out by dividing by that
    // size wouldn't be a number. One such coordinate spoils the whole sum, so a single check
    // covers all three.
    for (const auto* body : Engine::Scenes::FindAll<Engine::Rigidbody>()) {
        const Vec3 place = body->Owner().Position();
        EXPECT_TRUE(std::isfinite(place.x + place.y + place.z)) << body->Owner().name;
    }
    Play(1);
    Press("Aim");
    Play(1);
    // This shot is fired from the hip, where the puff can be seen and has to have its full size
    // again.
    Press("Use");
    Frames(3);
    const auto& puffs = *Me().Owner().FindDeep("puff");
    ASSERT_EQ(puffs.ChildCount(), 1U);
    EXPECT_NEAR(puffs.Child(0).WorldScale().x, 1, 0.01f);
}

TEST_F(ShootingTest, PlayerWhoRunsWhileReloadingSeesTheEmptyMagazineBackInPlace) {
    Give("Pellets", Items::Storage, 30);
    auto& rifle = Give("Air rifle", Items::Holster);
    rifle.GetProperty("Magazine")->SetItemId(Trekmont::ItemDatabase::GetItemByName("Magazine")->m_Id);
    Me().characterMotor->Teleport({-8, 0.1f, -1});
    Me().lookHandler->SetLook(90, 0);
    Play(0.5f);
    // Taken once and kept, so the rifle has to stay in the hands until the end of the test.
    auto* held = Me().GetModule<Trekmont::IWieldablesController>()->ActiveWieldable();
    // The cast to a reference throws if the weapon held can't be reloaded, so a wrong weapon ends
    // the test here.
    const auto& firearm = dynamic_cast<Trekmont::WieldableSystem::IReloadHandler&>(*held);
    const auto& drum = *Me().Owner().FindDeep("magazine");
    // The resting place has to be noted before the reload starts to move the magazine.
    const Vec3 fitted = drum.LocalPosition();
    Press("Reload");
    Play(0.3f);
    // Running breaks off the reload while the magazine is still out of its place.
    Engine::Input::FeedKey(Engine::KeyCode::W, true);
    Engine::Input::FeedKey(Engine::KeyCode::LeftShift, true);
    ASSERT_TRUE(PlayUntil([&] { return !firearm.IsReloading(); }, 1));
    ASSERT_EQ(rifle.GetProperty("ammo")->Integer(), 0);
    // Shows that the interruption came at a telling moment: the magazine is at least 2 cm away and
    // has to find its way back within 0.35 s.
    EXPECT_GT(glm::distance(drum.LocalPosition(), fitted), 0.02f);
    Play(0.35f);
    EXPECT_LT(glm::distance(drum.LocalPosition(), fitted), 0.001f);
    const auto dropped = [] {
        return std::ranges::count_if(Engine::Scenes::FindAll<Engine::Rigidbody>(),
                                     [](const auto* body) { return body->Owner().name == "empty magazine"; });
    };
    // A reload that was broken off drops nothing. The complete one below drops exactly one empty
    // magazine.
    EXPECT_EQ(dropped(), 0);
    for (const auto key : {Engine::KeyCode::W, Engine::KeyCode::LeftShift}) Engine::Input::FeedKey(key, false);
    Play(1);
    Press("Reload");
    EXPECT_TRUE(PlayUntil([&] { return dropped() == 1; }, 2));
}

TEST_F(ShootingTest, StickLiesInFrontOfTheScope) {
    auto& rifle = Give("Air rifle", Items::Holster);
    rifle.GetProperty("Sight")->SetItemId(Trekmont::ItemDatabase::GetItemByName("Scope")->m_Id);
    const auto stickColour = [this] {
        const auto place = Engine::Scenes::FindObject("knob")->Get<Engine::Rect>()->ScreenPosition();
        // Draws the whole picture but keeps one pixel, at the middle of the knob. If the scope's
        // picture lay over the stick, its colour would change.
        const auto picture = Draw()->Copy(Engine::ToInt(place.x), Engine::ToInt(place.y), 1, 1);
        return picture->Pixels();
    };
    const auto before = stickColour();
    Press("Aim");
    Play(1);
    EXPECT_EQ(stickColour(), before);
}

TEST_F(ShootingTest, ShotsButtonStaysInPlaceWhenInteractAppears) {
    Give("Air rifle", Items::Holster);
    const auto place = [] { return Engine::Scenes::FindObject("Shots")->Get<Engine::Rect>()->ScreenPosition(); };
    // The button's place has to be noted while the prompt is still hidden, so that a shift caused
    // by its appearance would show.
    ASSERT_FALSE(IsShown("interact"));
    const auto before = place();
    Me().characterMotor->Teleport({-1.2f, 0.1f, 0.6f});
    Me().lookHandler->SetLook(-70, 45);
    Play(0.5f);
    TakePicture("rifle-find");
    ASSERT_TRUE(IsShown("interact")) << "something to take";
    EXPECT_EQ(place(), before);
}

TEST_F(ShootingTest, ItemsLaidOutOnTheBenchStayThere) {
    Me().characterMotor->Teleport({-1.2f, 0.1f, 0.6f});
    Me().lookHandler->SetLook(-70, 45);
    Play(0.3f);
    TakePicture("bench");
    // Items that slide or roll slowly get time to fall off the bench.
    Play(3);
    TakePicture("bench-later");
    for (const auto* pickup : Engine::Scenes::FindAll<Trekmont::ItemPickup>()) {
        const auto& name = pickup->Item()->Name();
        const Vec3 place = pickup->Owner().Position();
        if (name != "Bow" && name != "Arrow" && name != "Cork gun" && name != "Pellets") continue;
        // Items with the same names may lie elsewhere in the camp; those more than 1.5 m from the
        // bench are left out.
        if (glm::distance(place, {-2.3f, 0.5f, 1.2f}) > 1.5f) continue;
        // Higher than 0.4 m is still on the bench and not on the ground beside it.
        EXPECT_GT(place.y, 0.4f) << name;
    }
}

TEST_F(ShootingTest, TinsStayOnTheirLogUntilTheyAreHit) {
    const auto tins = [] {
        // Copies the positions, so the first list keeps the old places while the tins are
        // simulated.
        std::vector<Vec3> places;
        for (const auto* surface : Engine::Scenes::FindAll<Trekmont::Surfaces::SurfaceIdentity>()) {
            if (surface->m_Surface == "Tin") places.push_back(surface->Owner().Position());
        }
        return places;
    };
    const auto before = tins();
    // A minute is long enough for small errors of the simulation to add up to a visible creep.
    Play(60);
    const auto after = tins();
    // Has to hold before the lists are compared in pairs; with no tins found, the loop would pass
    // without checking anything.
    ASSERT_EQ(before.size(), 4u);
    for (std::size_t i = 0; i < before.size(); ++i) EXPECT_LT(glm::distance(before[i], after[i]), 0.01f);
}

TEST_F(ShootingTest, ArrowIsStillInTheDummyAfterLoading) {
    Give("Arrow", Items::Storage, 5);
    Give("Bow", Items::Holster);
    const Vec3 place = Engine::Scenes::FindFirst<PracticeDummy>()->Owner().Position();
    // Three metres in front of the dummy; the look of 180 degrees turns the player towards it.
    Me().characterMotor->Teleport(place + Vec3(0, 0.05f, 3));
    Me().lookHandler->SetLook(180, 6);
    Play(1);
    Hold("Use", 1);
    Play(2);
    // Looks the arrow up on each call, because after loading it is another object than the one
    // that was shot.
    const auto where = [] {
        return Engine::Scenes::FindFirst<Trekmont::WieldableSystem::ShaftedProjectile>()->Owner().Position();
    };
    const Vec3 stuck = where();
    // An arrow lying on the ground would also stay in place, so it first has to be stuck well
    // above it.
    ASSERT_GT(stuck.y, 0.7f);
    SaveAndReturn();
    Play(1);
    EXPECT_LT(glm::distance(where(), stuck), 0.05f);
}

TEST_F(ShootingTest, ArrowInADoorSwingsWithIt) {
    Give("Arrow", Items::Storage, 5);
    Give("Bow", Items::Holster);
    const auto& cabin = Engine::Scenes::FindFirst<Trekmont::BuildingSystem::StructureManager>()->Owner();
    // Given in the cabin's own coordinates, so the player stands before its front and looks
    // straight at it however the cabin is turned.
    Me().characterMotor->Teleport(cabin.PointToWorld({-1, 0.05f, -3.6f}));
    Me().lookHandler->SetLook(cabin.Euler().y, 0);
    Play(1);
    Hold("Use", 1);
    Play(1);
    const auto& arrow = *Engine::Scenes::FindFirst<Trekmont::WieldableSystem::ShaftedProjectile>();
    const auto doors = Engine::Scenes::FindAll<Trekmont::Door>();
    // The cabin may have several doors; the one nearest to the arrow is taken as the one that was
    // hit.
    auto& door = **std::ranges::min_element(
        doors, {}, [&](const auto* each) { return glm::distance(each->Owner().Position(), arrow.Owner().Position()); });
    // The arrow's place as seen from the door. It stays the same while the door turns if the arrow
    // turns with it, whereas its place in the world changes.
    const auto place = [&] { return door.Owner().PointToLocal(arrow.Owner().Position()); };
    const Vec3 before = place();
    ASSERT_TRUE(arrow.IsStuck());
    door.OnInteract(Me());
    Play(2);
    ASSERT_TRUE(door.IsOpen());
    EXPECT_LT(glm::distance(place(), before), 0.01f);
    Engine::Input::FeedKey(Engine::KeyCode::W, true);
    // He starts at -3.6 in the cabin's depth, so passing -1 means that neither door nor arrow
    // stops him.
    EXPECT_TRUE(PlayUntil([&] { return cabin.PointToLocal(Me().Owner().Position()).z > -1; }, 3)) << "the way is free";
}

TEST_F(ShootingTest, CorkFliesToTheEndOfItsStringAndReturns) {
    Engine::Input::FeedKey(Engine::KeyCode::LeftControl, true);  // as with a keyboard
    Engine::Input::FeedKey(Engine::KeyCode::LeftControl, false);
    // Much closer than in the other tests, because the cork goes no further than its string.
    StandBefore(1.6f);
    const auto& gun = Give("Cork gun", Items::Holster);
    TakePicture("cork-gun");
    const auto* hands = Me().GetModule<Trekmont::IWieldablesController>();
    // The string is stretched along its own depth, so that scale tells how far out the cork is:
    // near 0 in the barrel and above 0.7 close to the end.
    const auto& string = *hands->ActiveWieldable()->Object().FindDeep("string");
    EXPECT_LT(string.LocalScale().z, 0.01f) << "the cork is in";
    const auto isOut = [&] { return string.LocalScale().z > 0.7f; };
    Press("Use");
    ASSERT_TRUE(PlayUntil(isOut, 0.3f));
    Frames(2);
    TakePicture("cork-gun-shot");
    // The far end of the string, seen from the player's eyes. A sideways offset of 0.02 for each
    // metre of depth is an angle of about 1.1 degrees.
    const Vec3 cork = Me().ViewTransform()->PointToLocal(string.PointToWorld({0, 0, 1}));
    EXPECT_LT(std::hypot(cork.x, cork.y) / cork.z, 0.02f) << "it is seen where he aims";
    EXPECT_TRUE(PlayUntil([this] { return IsDown(); }, 0.5f));
    // Repeated, because a cork that doesn't come back properly may show only on a later shot. Each
    // turn waits until it has returned and then shoots again.
    for (int i = 0; i < 5; ++i) {
        Play(0.6f);
        EXPECT_EQ(gun.GetProperty("ammo")->Integer(), 1) << "back in its barrel";
        Press("Use");  // pressed and released within one frame
        EXPECT_TRUE(PlayUntil(isOut, 0.3f));
    }
    // The first tap empties the hands and the second brings the gun back. The cork has to be in
    // the barrel by then, although its flight was cut short.
    for (const auto* held : {"", "Cork gun"}) {  // the gun is put away before the cork is back
        Tap(Engine::KeyCode::Alpha1);
        Play(1);
        ASSERT_EQ(Held(), held);
    }
    EXPECT_EQ(gun.GetProperty("ammo")->Integer(), 1);
}

TEST_F(ShootingTest, ACorkKnocksTinsOffTheirLog) {
    Give("Cork gun", Items::Holster);
    float distance = 0.6f;  // from close by, looking steeply down, to the string's end
    for (const auto* surface : Engine::Scenes::FindAll<Trekmont::Surfaces::SurfaceIdentity>()) {
        if (surface->m_Surface != "Tin") continue;
        const auto& tin = surface->Owner();
        const Vec3 middle = tin.PointToWorld({0, 0.06f, 0});
        // Turns the offset by 60 degrees about the vertical, so he stands to one side of the tin
        // at the chosen distance. The tins are taken at 0.6 m, 1.1 m, 1.6 m and so on.
        const Vec3 place = middle + Engine::FromEuler({0, 60, 0}) * Vec3(0, 0, distance);
        Me().characterMotor->Teleport({place.x, 0.05f, place.z});
        Play(0.3f);
        Face(middle);
        // The view takes a moment to follow, so the shot has to wait for it.
        Play(0.4f);
        Press("Use");
        Play(1.5f);
        // Lower than the log's top, so the tin was knocked off and not merely moved.
        EXPECT_LT(tin.Position().y, 0.35f) << distance << " m away";
        distance += 0.5f;
    }
}

TEST_F(ShootingTest, BlowsWithHandToolsDoNotShootTinsAway) {
    // Kept in a variable because the search below returns a position inside this list.
    const auto all = Engine::Scenes::FindAll<Trekmont::Surfaces::SurfaceIdentity>();
    auto& tin = (*std::ranges::find(all, "Tin", &Trekmont::Surfaces::SurfaceIdentity::m_Surface))->Owner();
    auto& body = *tin.Get<Engine::Rigidbody>();
    const Vec3 onTheLog = tin.Position(), place = onTheLog + Engine::FromEuler({0, 60, 0}) * Vec3(0, 0, 0.6f);
    for (const auto* tool : {"Hammer", "Knife", "Axe", "Spear"}) {
        Give(tool, Items::Holster);
        // Each tool finds the tin where it stood at first and at rest; otherwise the speed left
        // from the last blow would count for the next.
        tin.SetPose(onTheLog, Engine::NoRotation);
        body.SetVelocity({0, 0, 0});
        body.SetAngularVelocity({0, 0, 0});
        Me().characterMotor->Teleport({place.x, 0.05f, place.z});
        Play(0.3f);
        Face(onTheLog + Vec3(0, 0.06f, 0));
        Play(0.3f);
        Press("Use");
        float fastest = 0;
        // The condition notes the highest speed and is always false, so the full 0.6 s are played
        // and a short peak isn't missed.
        PlayUntil([&] { return fastest = std::max(fastest, glm::length(body.Velocity())), false; }, 0.6f);
        // Faster than 2 shows that the blow hit, and slower than 20 that it pushed the tin rather
        // than shot it away.
        EXPECT_GT(fastest, 2) << tool;
        EXPECT_LT(fastest, 20) << tool;
    }
}

TEST_F(ShootingTest, EmptyWeaponTellsWhichAmmoIsMissing) {
    for (const auto& [weapon, rounds] : {std::pair{"Bow", "Arrow"}, {"Air rifle", "Pellets"}}) {
        // No rounds are given along with the weapon, so pressing Use can neither shoot nor reload
        // and has to lead to the message.
        Give(weapon, Items::Holster);
        Press("Use");
        Frames(2);
        TakePicture(std::string("no-rounds-") + rounds);
        EXPECT_TRUE(IsTold({"General1", "No rounds left", {Engine::Wording("General1", rounds)}})) << weapon;
        Play(0.5f);
    }
}

TEST_F(ShootingTest, FriendHitByAShotHopsBackAndRecovers) {
    auto& rifle = Give("Air rifle", Items::Holster);
    rifle.GetProperty("ammo")->SetInteger(4);
    HitReaction* person = nullptr;
    for (auto* each : Engine::Scenes::FindAll<HitReaction>()) {
        // The test waits for the friend to move, so it needs one whose step is larger than zero.
        // If there are several, the last one found is taken.
        if (each->m_Step > 0) person = each;
    }
    // The player stands 2.7 m away at an angle: the square root of 2.2 * 2.2 + 1.6 * 1.6.
    const Vec3 place = person->Owner().Position(), from = place + Vec3(2.2f, 0, 1.6f);
    Me().characterMotor->Teleport(from);
    LookAlong(place - from, 10);
    Play(1);
    TakePicture("friend");
    Press("Use");
    ASSERT_TRUE(PlayUntil([&] { return glm::distance(person->Owner().Position(), place) > 0.3f; }, 1));
    TakePicture("friend-hit");
    // Not just near: he has to be back at his old place to within a centimetre, or repeated hits
    // would drive him through the camp.
    EXPECT_TRUE(PlayUntil([&] { return glm::distance(person->Owner().Position(), place) < 0.01f; }, 5));
    EXPECT_TRUE(person->Character()->HealthManager()->IsAlive());
}

TEST_F(ShootingTest, ArrowShotAtAFriendDropsToTheGround) {
    Give("Arrow", Items::Storage, 5);
    Give("Bow", Items::Holster);
    for (const auto* person : Engine::Scenes::FindAll<HitReaction>()) {
        // In front of each friend, wherever he faces, so that nothing behind or beside him stands
        // in the way.
        const Vec3 place = person->Owner().Position(), from = place + person->Owner().Forward() * 2.5f;
        Me().characterMotor->Teleport(from);
        Play(0.3f);
        Face(place + Vec3(0, 0.9f, 0));
        Play(1);
        Hold("Use", 1);
        Play(2);
        TakePicture("friend-arrow");
        // Arrows from earlier turns may still lie about, so the last one in the list is taken for
        // this shot.
        const auto* arrow = Engine::Scenes::FindAll<Trekmont::WieldableSystem::ShaftedProjectile>().back();
        EXPECT_FALSE(arrow->IsStuck());
        EXPECT_LT(arrow->Owner().Position().y, 0.6f);
        // Close to his feet: the arrow was stopped by him and neither passed through nor bounced
        // far away.
        EXPECT_LT(glm::distance(arrow->Owner().Position(), place), 2);
    }
}

TEST_F(ShootingTest, DummyFallsOverAtTheLastBlowAndGetsUpAgain) {
    Give("Axe", Items::Holster);
    const auto& dummy = Engine::Scenes::FindFirst<PracticeDummy>()->Owner();
    const auto& health = *dummy.Get<Trekmont::IHealthManager>();
    const Vec3 place = dummy.Position();
    Me().characterMotor->Teleport(place + Vec3(0, 0.05f, 1.1f));
    Me().lookHandler->SetLook(180, 20);
    Play(1);
    TakePicture("dummy");
    int blows = 0;
    // The limit ends the loop if the blows miss, so the test fails below instead of running
    // forever.
    for (; health.IsAlive() && blows < 10; ++blows) {
        // Checked before each blow: as long as it has health left, the dummy has to stand or to
        // have swung back upright.
        EXPECT_GT(dummy.Up().y, 0.99f);
        Press("Use");
        Play(1);
    }
    EXPECT_GT(blows, 1);
    EXPECT_TRUE(PlayUntil([&] { return dummy.Up().y < 0.5f; }, 2));
    TakePicture("dummy-down");
    // It gets its health back as well as its posture, within 7 s, and stands where it stood
    // before.
    EXPECT_TRUE(PlayUntil([&] { return health.IsAlive() && dummy.Up().y > 0.99f; }, 7));
    Play(1);
    EXPECT_LT(glm::distance(dummy.Position(), place), 0.01f);

    // Damage equal to the full health is enough for one blow. Only the direction is set besides,
    // so the fall must not depend on a strong push.
    Trekmont::DamageInfo arrow(health.MaxHealth());
    arrow.HitDirection = -Engine::Forward;
    dummy.Get<Trekmont::IHealthManager>()->ReceiveDamage(arrow);
    EXPECT_TRUE(PlayUntil([&] { return dummy.Up().y < 0.5f; }, 2)) << "also with little force";
}

}  // namespace
}  // namespace Velmora
