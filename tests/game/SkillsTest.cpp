/*
 * Plays through the skill tree, the dog, the partner and the first choices of a new player, mostly
 * by pressing named buttons and letting game time pass. The SkillsTest cases set the profile or
 * choose a partner directly and then check points, saves, names and distances. The NewcomerTest
 * cases load the town themselves and begin at the character choice. Many checks depend on what
 * earlier steps in the same test left behind, such as the points remaining, the typed text or the
 * player's position, so steps can't be reordered freely.
 */
#include "content/town/TownPlan.h"
#include "engine/input/Input.h"
#include "engine/navigation/NavAgent.h"
#include "engine/storage/Preferences.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/People/Wife.h"
#include "legacy/Game/People/WifeControl.h"
#include "legacy/Game/Pets/Dog.h"
#include "legacy/Game/Player/PlayerCharacter.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "store/Utility/EventManager.h"
#include "tests/game/TownPlayTest.h"

namespace Hollwick {
namespace {

using Engine::Scenes;
using Holder = SkillTree::SkillHolder;
using Trekmont::WorldManagement::WorldManager;

class SkillsTest : public Velmora::TownPlayTest {
protected:
    static int Points() { return Profile().skillPoint; }
};

TEST_F(SkillsTest, SkillPointsUnlockSkillsInOrder) {
    // The budget for the steps below: Bank 1 costs 40 and leaves 60, Casino 0 costs 50 and leaves
    // 10, PlantSkill 0 takes the last 10. Later the points are set to 40, and FarmAreaUpgrade 0
    // costs 30 and leaves 10. A changed price shifts every number after it.
    Profile().skillPoint = 100;
    Press("Skills");
    Play(0.3f);
    const float now = WorldManager::Instance->GetOclock();
    TakePicture("skills");
    Press("skill Bank 2");
    EXPECT_FALSE(IsShown("unlock skill")) << "the one before comes first";
    Press("skill Bank 1");
    Press("unlock skill");
    EXPECT_EQ(Points(), 60);
    EXPECT_TRUE(SkillTree::Has(&Holder::bankSkill, 1));
    EXPECT_FALSE(IsShown("unlock skill"));
    Press("skill Bank 2");
    Play(0.2f);
    TakePicture("skills-too-dear");
    // The refusal must cost nothing: the 10 points expected after Casino 0 only come out if all 60
    // are still there.
    EXPECT_FALSE(SkillTree::Unlock(SkillTree::Chains[3], 2));
    Press("skill Casino 0");
    Press("unlock skill");
    EXPECT_EQ(Points(), 10);
    Press("Farm skills");
    int grown = 0;
    Velmora::EventManager::OnFarmAreaLevelSkillUnlock.Add(nullptr, [&] { ++grown; });
    Press("skill PlantSkill 0");
    Press("unlock skill");
    EXPECT_EQ(Points(), 0);
    Play(0.3f);
    TakePicture("skills-farm");
    Profile().skillPoint = 40;
    Press("skill FarmAreaUpgrade 0");
    Press("unlock skill");
    // Counted since before PlantSkill 0 was unlocked, so that skill must not have raised the
    // event, and the farm upgrade must have raised it exactly once.
    EXPECT_EQ(grown, 1);
    EXPECT_EQ(Points(), 10);
    Press("Town skills");
    EXPECT_FALSE(IsShown("skill PlantSkill 0"));
    // Compared without tolerance, although several stretches of play lie between: the clock must
    // stand still while the page is open.
    EXPECT_EQ(WorldManager::Instance->GetOclock(), now) << "reading takes none of the day";
    Press("close skills");
    EXPECT_TRUE(IsShown("pause"));

    SkillTree::AddNewSkillPoint(SkillPointType::BoughtHouse);
    Velmora::Game::PlayerDatabase::AddNewSkillPoint(5000);
    // The two calls start from the 10 points left above and must add 5020 together.
    EXPECT_EQ(Points(), 5030) << "no level takes them away";
}

TEST_F(SkillsTest, SkillBoughtWhileTimeStandsStillCountsAsUnsavedWork) {
    auto& levels = *Trekmont::LevelManager::Instance();
    // Starts a save and waits until it is done. The step further down calls SaveGame alone, to
    // have a save still under way.
    const auto save = [&] {
        levels.SaveGame();
        Velmora::FinishSaving();
    };
    Profile().skillPoint = 100;
    Press("Skills");
    save();
    EXPECT_FALSE(levels.HasUnsavedWork());
    Press("skill Bank 1");
    Press("unlock skill");
    EXPECT_TRUE(levels.HasUnsavedWork());
    levels.SaveGame();
    Frames(1);
    // Unlocked between the start of the save and its end. Finishing that save must not mark this
    // change as saved; only the next full save may. Bank 1 has left 60 points to pay with.
    ASSERT_TRUE(SkillTree::Unlock(SkillTree::Chains[0], 0));
    Velmora::FinishSaving();
    EXPECT_TRUE(levels.HasUnsavedWork()) << "the second skill came too late for that save";
    save();
    EXPECT_FALSE(levels.HasUnsavedWork());
}

TEST_F(SkillsTest, OlderSavesGetTheSkillTreeAndPointsToSpend) {
    Profile().skillHolder = {};
    Profile().skillPoint = 0;
    // The second round stands for loading again: the points must stay at 60 and not grow to 120.
    for (int loaded = 0; loaded < 2; ++loaded) {
        Velmora::EventManager::OnPlayerDatabaseLoad();
        EXPECT_TRUE(SkillTree::Has(&Holder::landSkill));
        EXPECT_FALSE(SkillTree::Has(&Holder::lawyerSkill));
        EXPECT_EQ(Points(), 60);
    }
}

TEST_F(SkillsTest, NamedDogFollowsThePlayer) {
    auto& dog = *Scenes::FindFirst<Dog>();
    StandBefore(dog.Owner());
    Trekmont::Player::LocalPlayer()->lookHandler->SetLook(dog.Owner().Euler().y + 180, 42);
    Play(0.3f);
    TakePicture("dog");
    const auto& at = dog.Owner();
    LookAt(at.PointToWorld({0, 0.3f, 0.1f}), at.PointToWorld({0.1f, 0.1f, 0.7f}));
    Play(0.3f);
    EXPECT_TRUE(IsShown("interact")) << "however close";
    Press("interact");
    EXPECT_FALSE(IsShown("yes")) << "he doesn't know how to keep one";
    // Until now the dog could be approached but no question came up. The same button leads to
    // "yes" once this skill is unlocked.
    ASSERT_TRUE(SkillTree::Unlock(SkillTree::Chains[0], 0));
    Frames(10);
    Press("interact");
    Play(0.3f);
    Press("yes");
    Play(0.3f);
    Engine::Input::FeedText("B");
    Frames(2);
    Press("pet named");
    EXPECT_TRUE(dog.Name().empty()) << "too short";
    Press("pet name field");
    // Added to the "B" that was refused as too short, which makes "Bello". The field is pressed
    // again first so that it takes the text.
    Engine::Input::FeedText("ello");
    Frames(2);
    TakePicture("pet-name");
    Tap(Engine::KeyCode::Return);
    EXPECT_EQ(dog.Name(), "Bello");
    Play(0.5f);
    TakePicture("dog-named");

    auto& player = *Trekmont::Player::LocalPlayer();
    const auto away = [&] { return glm::distance(dog.Owner().Position(), player.Owner().Position()); };
    // Puts the player 3.5 further along z; the dog has six seconds to come within 2.5.
    player.characterMotor->Teleport(player.Owner().Position() + Engine::Vec3(0, 0, 3.5f));
    EXPECT_TRUE(PlayUntil([&] { return away() < 2.5f; }, 6));
    player.characterMotor->Teleport(Velmora::TownPlan::Start);
    Play(1);
    EXPECT_LT(away(), 5) << "also after a ride";

    // Belongs to no scene, so it can only have the name from the saved members.
    Dog other;
    other.LoadMembers(dog.SaveMembers());
    EXPECT_EQ(other.Name(), "Bello");
}

TEST_F(SkillsTest, CompanionIsStillBesideThePlayerAfterLoading) {
    PlayerCharacter::Instance->ChooseWife(1);
    const auto outside = GoHome().PointToWorld({0, 0.1f, 3});
    Scenes::FindFirst<WifeControl>()->ComeAlong();
    Trekmont::Player::LocalPlayer()->characterMotor->Teleport(outside);
    Play(2);
    Trekmont::LevelManager::Instance()->SaveGame();
    Velmora::FinishSaving();
    // References into the old scene are of no use after this, so the player, the companion and the
    // home are all looked up again below.
    Restart();
    Load("Town");
    WaitForCover();
    Play(1);
    ASSERT_TRUE(WifeControl::Along);
    const auto& me = Trekmont::Player::LocalPlayer()->Owner();
    EXPECT_LT(glm::distance(WifeControl::Along->Owner().Position(), me.Position()), 3);
    const auto& home = GoHome();
    EXPECT_FALSE(WifeControl::Along) << "the walk is over";
    Trekmont::Player::LocalPlayer()->lookHandler->SetLook(home.Euler().y, 0);  // looks out of the door
    // Exactly one: the companion from the walk must not remain beside a second one at home.
    EXPECT_TRUE(PlayUntil([] { return Scenes::FindAll<WifeControl>().size() == 1; }, 3));
    // In the home's own coordinates the spot outside was at z 3; values below -1 lie indoors.
    EXPECT_LT(home.PointToLocal(Scenes::FindFirst<WifeControl>()->Owner().Position()).z, -1) << "both are inside";
}

TEST_F(SkillsTest, CompanionMatchesThePlayersPaceAndKeepsADistance) {
    PlayerCharacter::Instance->ChooseWife(1);
    const auto& home = GoHome();
    Scenes::FindFirst<WifeControl>()->ComeAlong();
    auto& player = *Trekmont::Player::LocalPlayer();
    player.characterMotor->Teleport(home.PointToWorld({-1, 0.1f, 3}));
    LookAlong(home.Right(), 8);
    Play(2);
    const auto& companion = WifeControl::Along->Owner();
    const auto away = [&] { return glm::distance(player.Owner().Position(), companion.Position()); };
    // The key stays down until it is released below, so the player keeps walking while the frames
    // are sampled.
    Engine::Input::FeedKey(Engine::KeyCode::W, true);
    Play(3);
    // Start values beyond any expected speed, so the first frame replaces both. A range from 1.4
    // to 1.6 would pass with a difference of 0.2.
    float slowest = 100, fastest = 0;
    for (int frame = 0; frame < 50; ++frame) {
        Frames(1);
        const float speed = companion.Get<Engine::NavAgent>()->speed;
        slowest = std::min(slowest, speed);
        fastest = std::max(fastest, speed);
    }
    EXPECT_LT(fastest - slowest, 0.3f);
    EXPECT_LT(away(), 4.5f);
    Engine::Input::FeedKey(Engine::KeyCode::W, false);
    Play(4);
    Face(companion.PointToWorld({0, 1.5f, 0}));
    Play(0.5f);
    TakePicture("partner-stops");
    // Standing still, the companion must settle between 1.9 and 2.5 away: neither crowding the
    // player nor out of reach for a talk.
    EXPECT_GT(away(), 1.9f);
    EXPECT_LT(away(), 2.5f);
    EXPECT_TRUE(IsShown("interact")) << "near enough to talk";
}

class NewcomerTest : public Velmora::GamePlayTest {
protected:
    NewcomerTest() : GamePlayTest(true) {}
};

TEST_F(NewcomerTest, NewPlayerChoosesANameCharacterAndPartner) {
    Load("Town");
    ASSERT_TRUE(PlayUntil([this] { return IsShown("choose character"); }, 8));
    Play(1);
    const double before = Velmora::Game::PlayerDatabase::Instance()->money;
    Press("player name");
    // One character is enough, because it is added to the name already in the field.
    Engine::Input::FeedText("!");
    Frames(2);
    TakePicture("characters");
    Press("choose character");
    Play(0.3f);
    TakePicture("partners");
    Press("choose");
    Frames(2);
    EXPECT_TRUE(PlayerCharacter::Instance->Wife());
    EXPECT_EQ(Engine::Preferences::GetString("PLAYER_NAME"), "Nadia!");
    EXPECT_EQ(Velmora::Game::PlayerDatabase::Instance()->money, before + 35'000);
    Play(1);
    EXPECT_FALSE(IsShown("choose character"));
    EXPECT_TRUE(IsShown("pause"));
    Velmora::SkipLessons();
    auto& home = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(60)->Owner();
    auto& player = *Trekmont::Player::LocalPlayer();
    // Puts the player at the same spot in the home each time, turned by `looks` degrees from the
    // direction of the house.
    const auto comeHome = [&](float looks, const char* picture) {
        player.characterMotor->Teleport(home.PointToWorld({1.4f, 0.4f, -2.4f}));
        player.lookHandler->SetLook(home.Euler().y + looks, 8);
        Play(1);
        TakePicture(picture);
    };
    comeHome(225, "partner-at-home");
    Velmora::EventManager::updateWifeStatus();
    Play(0.5f);
    TakePicture("household-money");
    EXPECT_TRUE(IsShown("toast")) << "else nobody knows where the money comes from";
    auto& partner = *Scenes::FindFirst<Wife>();
    // Noted before the player goes away, since the partner must be found more than 1 from here on
    // the return.
    const auto waitedAt = partner.Owner().Position();
    player.characterMotor->Teleport(home.PointToWorld({-1, 0.1f, 30}));
    Play(0.5f);
    comeHome(270, "partner-elsewhere");
    EXPECT_GT(glm::distance(partner.Owner().Position(), waitedAt), 1);
    const auto away = [&] { return glm::distance(partner.Owner().Position(), player.Owner().Position()); };
    // Talks to the partner directly, wherever the player is looking, and gives the first answer.
    const auto ask = [&] {
        partner.OnInteract(player);
        Play(1);
        TakePicture("partner-talks");
        Press("answer 1");
        Play(2);
    };
    ask();
    TakePicture("partner-comes-along");
    // This talk takes two answers: `ask` gave the first, and this one follows it.
    Press("answer 1");
    Play(2);
    // Leads the partner out in short legs. Each must be caught up with to within 2.7 before the
    // next begins.
    for (const Engine::Vec3 place :
         {Engine::Vec3(-1.3f, 0.1f, 1.5f), Engine::Vec3(-1, 0.1f, 3), Engine::Vec3(9, 0.1f, 3)}) {
        player.characterMotor->Teleport(home.PointToWorld(place));
        EXPECT_TRUE(PlayUntil([&] { return away() < 2.7f; }, 12)) << place.x << " " << away();
    }
    player.lookHandler->SetLook(home.Euler().y - 90, 8);
    Play(1);
    TakePicture("partner-outside");
    ask();
    player.lookHandler->SetLook(home.Euler().y + 90, 8);
    // Becomes empty when the partner is destroyed. The plain reference `partner`, and `away` which
    // uses it, must not be used after that.
    Engine::Ref<Wife> gone(partner);
    player.characterMotor->Teleport(home.PointToWorld({30, 0.1f, 3}));
    EXPECT_TRUE(PlayUntil([&] { return !gone; }, 5));
}

TEST_F(NewcomerTest, PlayerWhoLeavesBeforeChoosingAPartnerIsAskedAgain) {
    Load("Town");
    ASSERT_TRUE(PlayUntil([this] { return IsShown("choose character"); }, 8));
    Play(1);
    Press("choose character");
    // Leaves between the two choices: the character is chosen, the partner is not. After the
    // return the partner question must come up by itself.
    SaveAndReturn();
    ASSERT_TRUE(PlayUntil([this] { return IsShown("live alone"); }, 2));
    Press("live alone");
    // This time the question has been answered, and living alone must be remembered as an answer
    // too.
    SaveAndReturn();
    Play(1);
    EXPECT_FALSE(IsShown("live alone")) << "he has answered";
}

}  // namespace
}  // namespace Hollwick
