/*
 * Kills the player in the camp in the middle of different activities, and checks that the activity
 * ends, that the view lies with the fallen head and that he can respawn. Tests that need nothing
 * in between use one helper for the whole way from the damage to standing again; the others repeat
 * its steps, to look at the death page, restart the game or leave it. Eight seconds usually pass
 * between the damage and the respawn button. In the last test he is only burnt and survives.
 */
#include "engine/input/Input.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/Building/Carriable.h"
#include "framework/Building/IBuildingController.h"
#include "framework/Building/PlaceableDatabase.h"
#include "framework/Building/Placeables/Campfire.h"
#include "framework/Building/Placeables/SleepingBag.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/Sleeping/ISleepHandler.h"
#include "framework/UISystem/DeathUI.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/UISystem/Gameplay/Items/ItemWheelUI.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/Wieldables/IObjectCarryController.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/IPauseHandler.h"
#include "store/UI/PauseMenu/PauseMenuUI.h"
#include "tests/game/PackPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;

/// The player dies during different activities.
class DeathTest : public PackPlayTest {
protected:
    // The axe gives him something to hold, so that the check for empty hands after death means
    // more.
    void SetUp() override {
        PackPlayTest::SetUp();
        Me().Inventory()->AddItem(MakeItem("Axe"), Items::Holster);
        Play(1);
    }
    static const auto* Held() { return Me().GetModule<Trekmont::IWieldablesController>()->ActiveWieldable(); }
    static void ExpectViewFromTheFallenHead() {
        EXPECT_LT(glm::distance(Me().ViewTransform()->Position(), Scenes::FindObject("fallen head")->Position()), 0.1f);
    }
    // Checks both halves of a death: first the empty hands and the fallen view, then, three
    // seconds after the respawn, that no pause is left and that the eyes are 1.60 to 1.70 above
    // the feet, which is standing height. Tests put the player into an activity before calling it,
    // and afterwards check what became of that activity.
    void DieAndComeBack() {
        Me().HealthManager()->ReceiveDamage(1000);
        Play(8);
        EXPECT_FALSE(Me().HealthManager()->IsAlive());
        EXPECT_FALSE(Held());
        ExpectViewFromTheFallenHead();
        Press("respawn");
        Play(3);
        EXPECT_FALSE(Me().GetModule<Trekmont::IPauseHandler>()->PauseActive());
        EXPECT_NEAR(Me().ViewTransform()->Position().y - Me().Owner().Position().y, 1.65f, 0.05f);
    }
};

TEST_F(DeathTest, DeathCancelsThePieceBeingPlaced) {
    auto& building = *Me().GetModule<Trekmont::IBuildingController>();
    building.StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Wall"));
    Play(1);
    DieAndComeBack();
    EXPECT_FALSE(building.CurrentPlaceable());
    EXPECT_FALSE(IsShown("place piece"));
}

TEST_F(DeathTest, ViewFallsWithAPlayerWhoDiesWhileCrouchingDown) {
    Press("Crouch");
    // A tenth of a second is meant to catch him on the way down. The helper then checks that the
    // view still reaches the fallen head, and that he stands upright after the respawn instead of
    // keeping the crouch.
    Play(0.1f);
    DieAndComeBack();
}

TEST_F(DeathTest, DyingPlayerDropsCarriedLogs) {
    auto& arms = *Me().GetModule<Trekmont::IObjectCarryController>();
    // Any carriable lying in the camp tells what a log is; the two carried ones are made from its
    // definition.
    const auto* logs = Scenes::FindFirst<Trekmont::BuildingSystem::Carriable>()->m_Definition;
    for (int i = 0; i < 2; ++i) EXPECT_TRUE(arms.TryCarryObject(logs));
    Play(1);
    DieAndComeBack();
    EXPECT_EQ(arms.CarriedObjectsCount(), 0);
}

TEST_F(DeathTest, ToolWheelClosesWhenThePlayerDies) {
    Press("Tools");
    Play(0.5f);
    const auto& wheel = *Scenes::FindFirst<Trekmont::UISystem::ItemWheelUI>();
    ASSERT_TRUE(wheel.IsVisible());
    DieAndComeBack();
    EXPECT_FALSE(wheel.IsVisible());
}

TEST_F(DeathTest, DeathWhileSleepingEndsTheSleep) {
    const auto& sleep = *Me().GetModule<Trekmont::ISleepHandler>();
    Use(Scenes::FindFirst<Trekmont::SleepingBag>()->Owner(), 0.1f);
    ASSERT_TRUE(PlayUntil([&] { return sleep.SleepActive(); }, 5));
    Play(1);
    const auto hour = [] { return Trekmont::WorldManagement::WorldManager::Instance->GetGameTime().Hours; };
    const int lastHour = hour();
    DieAndComeBack();
    EXPECT_FALSE(sleep.SleepActive());
    // Adding 24 before the remainder keeps the difference right over midnight: from 23 to 0 gives
    // 1, which passes, and from 23 to 5 gives 6, which fails. Without it both would be negative
    // and pass.
    EXPECT_LE((hour() - lastHour + 24) % 24, 1) << "the night doesn't rush on without him";
    EXPECT_TRUE(IsShown("pause")) << "with all that is on the screen by day";
}

/// He comes back where he last slept.
TEST_F(DeathTest, PlayerWhoSleptInATentCanCrawlOutAfterDying) {
    const auto& bed = *Scenes::FindObject("bed");
    // The way into the tent runs along the bed's right side. He starts 2.6 outside the point
    // beside the bed, and crawls in crouched.
    const Engine::Vec3 in = bed.Right(), inside = bed.Position() - bed.Forward() * 0.47f;
    const auto away = [&] { return glm::distance(Me().Owner().Position(), inside); };
    Me().characterMotor->Teleport(inside - in * 2.6f + Engine::Vec3(0, 0.1f, 0));
    LookAlong(in, 0);
    Press("Crouch");
    Hold(Engine::KeyCode::W, 2.2f);
    Face(bed.Position());
    Play(0.3f);
    Press("interact");
    Play(17);
    // He dies far from the tent, so being near the bed after the respawn can only come from having
    // slept there. The second press of Crouch makes him stand up again.
    Me().characterMotor->Teleport({-4, 0.1f, 0});
    Press("Crouch");
    Play(1);
    Me().HealthManager()->ReceiveDamage(1000);
    Play(8);
    Press("respawn");
    Play(3);
    ASSERT_LT(away(), 1.2f);
    TakePicture("camp-back-in-tent");
    // Crouch isn't pressed on the way out, so the standing height at the end has to come about by
    // itself once he has left the tent.
    LookAlong(-in, 0);
    Hold(Engine::KeyCode::W, 2.5f);
    EXPECT_GT(away(), 2);
    EXPECT_NEAR(Me().ViewTransform()->Position().y - Me().Owner().Position().y, 1.65f, 0.05f) << "he stands up outside";
}

TEST_F(DeathTest, DeathPageAppearsEvenWhenTimeRunsFast) {
    // At this speed a single frame covers a lot of game time. The page still has to be fully
    // visible after 20 frames, and the button has to work.
    Engine::Time::SetScale(200);
    Me().HealthManager()->ReceiveDamage(1000);
    Frames(20);
    Engine::Time::SetScale(1);
    EXPECT_EQ(Scenes::FindFirst<Trekmont::UISystem::DeathUI>()->page->alpha, 1);
    Press("respawn");
    EXPECT_TRUE(Me().HealthManager()->IsAlive());
}

TEST_F(DeathTest, DeadPlayerCanStillRespawnAfterARestart) {
    Me().HealthManager()->ReceiveDamage(1000);
    Play(8);
    Engine::Application::Close(true);
    EXPECT_TRUE(Trekmont::LevelManager::Instance()->IsSaving()) << "a question couldn't be read";
    FinishSaving();
    Restart();
    Load("Camp");
    // The death itself has to be in the save: after loading he still lies there, the loading cover
    // is gone and the respawn button works.
    Play(12);
    TakePicture("camp-still-out");
    ExpectViewFromTheFallenHead();
    EXPECT_FALSE(Trekmont::UISystem::FadeScreenUI::Instance()->loadingGameObject->IsActive());
    Press("respawn");
    EXPECT_TRUE(Me().HealthManager()->IsAlive());
}

TEST_F(DeathTest, DeadPlayerIsAskedBeforeANewCampIsLost) {
    auto& levels = *Trekmont::LevelManager::Instance();
    // One camp is saved and a new one begun, so that saving on closing would replace the older. He
    // first goes back from the question to the game and respawns, then dies again and leaves for
    // the main menu.
    levels.SaveGame();
    FinishSaving();
    levels.LoadScene("Camp");
    ASSERT_TRUE(PlayUntil([&] { return !levels.IsLoading(); }, 10));
    Play(10);
    Me().HealthManager()->ReceiveDamage(1000);
    Play(8);
    Engine::Application::Close(true);
    Play(0.5f);
    TakePicture("camp-leave-new");
    EXPECT_TRUE(IsShown("don't save"));
    EXPECT_FALSE(levels.IsSaving()) << "the older camp would be lost";
    Press("close leave question");
    Press("resume");
    Play(0.5f);
    Press("respawn");
    EXPECT_TRUE(Me().HealthManager()->IsAlive());

    Me().HealthManager()->ReceiveDamage(1000);
    Play(8);
    Engine::Application::Close(true);
    Play(0.5f);
    for (const char* button : {"close leave question", "main menu", "don't save"}) {
        Press(button);
        // The pauses are short, so that the checks below see the screen while he is still leaving.
        // The loading cover needs a higher canvas order than the pause menu to hide it.
        Play(0.04f);
    }
    TakePicture("camp-leaving-dead");
    const auto order = [](const auto& part) { return part.Owner().template Get<Engine::Canvas>()->order; };
    EXPECT_LT(order(*Scenes::FindFirst<Trekmont::UISystem::PauseMenuUI>()),
              order(*Trekmont::UISystem::FadeScreenUI::Instance()));
    EXPECT_FALSE(IsShown("respawn")) << "it would lie over the loading screen";
}

TEST_F(DeathTest, CampfireWindowClosesWhenThePlayerBurns) {
    Use(Scenes::FindFirst<Trekmont::Campfire>()->Owner(), 0.2f);
    const auto& window = *Me().GetModule<Trekmont::IInventoryInspectManager>();
    ASSERT_TRUE(window.InventoryOpen());
    // Puts him into the flames with the window still open. Burning has to close it within two
    // seconds while costing him little health, so the window closes because of the fire and not
    // because of a death.
    Me().characterMotor->Teleport({-0.05f, 0.6f, 5.4f});
    EXPECT_TRUE(PlayUntil([&] { return !window.InventoryOpen(); }, 2));
    EXPECT_GT(Me().HealthManager()->Health(), 85);
    EXPECT_TRUE(IsTold({"General1", "Burning"}));
    TakePicture("camp-burning");
}

}  // namespace
}  // namespace Velmora
