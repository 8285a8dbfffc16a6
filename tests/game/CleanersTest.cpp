/*
 * Unlocks a cleaner, sends her to a dirty house and checks how the work ends, both through the
 * page's buttons and through direct calls to the company. The fixture puts the cleaners' page on a
 * bare screen of its own, so the tests start with the page already open. Page, clock and saved
 * game work on the same state: the dirt of one house and the cleaner's data.
 */
#include "content/town/CleaningCompany.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Cleaners/CleanerData.h"
#include "legacy/Game/Cleaners/CleanerUI.h"
#include "legacy/Game/Cleaners/WorkersManager.h"
#include "legacy/Game/CleaningHand/HouseDirty.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/TownPlayTest.h"

namespace Hollwick::PlayerWorkers {
namespace {

using Trekmont::WorldManagement::WorldManager;

class CleanersTest : public Velmora::TownPlayTest {
protected:
    void SetUp() override {
        TownPlayTest::SetUp();
        auto& screen = Engine::Ui::AddScreen("page", 50);
        Engine::Ui::AddBox(screen, "ground", {.fill = Engine::Theme::GetColour("surface")});
        screen.Child(0).Get<Engine::Rect>()->Fill();
        Velmora::AddCleanersPage(screen).OpenUI();
        Frames(2);
    }
    static HouseDirty& HomesDirt() {
        // Looked up again at each call, so the tests can go on using it after SaveAndReturn.
        constexpr int Home = 60;
        return *HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(Home)->Owner().Get<HouseDirty>();
    }
    static WorkersManager& Company() { return *WorkersManager::Instance; }
    // Null until the first cleaner is unlocked, which is how the tests tell whether she works for
    // the player.
    static const CleanerData* First() { return Company().GetCleanerData(Company().cleanerSettingSO.front().ID); }
};

TEST_F(CleanersTest, UnlockedCleanerCleansTheHouse) {
    const auto& cleaner = Company().cleanerSettingSO.front();
    // One point too few must leave her locked. Exactly unlockXP is enough and is spent completely,
    // hence the 0 below.
    Profile().skillPoint = cleaner.unlockXP - 1;
    Press("choose");
    EXPECT_EQ(First(), nullptr) << "too little experience";
    Profile().skillPoint = cleaner.unlockXP;
    Press("choose");
    ASSERT_NE(First(), nullptr);
    EXPECT_EQ(Profile().skillPoint, 0);
    TakePicture("cleaners");

    Press("choose");
    Frames(2);
    // From the houses one step back leads to the list of cleaners. There TryGoBack returns false,
    // as the page has no further level of its own.
    auto& page = *Engine::Scenes::FindFirst<CleanerUI>();
    EXPECT_TRUE(page.TryGoBack()) << "to the cleaners";
    EXPECT_FALSE(page.TryGoBack()) << "only the desktop is left";
    Press("choose");
    Frames(2);
    TakePicture("cleaners-houses");
    // Both are read before the press, because the press changes the money they are compared with.
    const int price = WorkersManager::GetHouseCleanPrice(cleaner, HomesDirt().houseNo), money = Money();
    EXPECT_GT(price, 0);
    Press("use");
    EXPECT_EQ(Money(), money - price);
    EXPECT_TRUE(Company().IsHouseCleaning(HomesDirt().houseNo));
    EXPECT_FALSE(Company().SendToHouse(cleaner, HomesDirt().houseNo)) << "she is there already";
    Frames(2);
    TakePicture("cleaners-busy");

    // The clock jumps instead of running through the work. For 120 minutes it is set to three
    // hours after the last full hour, which is past the end even if the hour is nearly over.
    const int hour = static_cast<int>(WorldManager::Instance->GetOclock());
    WorldManager::Instance->SetHour(hour + cleaner.cleanTimeMinutes / 60 + 1);
    Play(0.2f);
    EXPECT_TRUE(First()->IsIdle());
    EXPECT_EQ(HomesDirt().DirtyValue(), 0);
}

TEST_F(CleanersTest, UnfinishedCleaningIsDoneByTheNextMorning) {
    const auto& cleaner = Company().cleanerSettingSO.front();
    Profile().skillPoint = 100;
    Company().Unlock(cleaner);
    Company().SendToHouse(cleaner, HomesDirt().houseNo);
    // Taken after she was sent. The same value is expected after loading, so work that has only
    // begun takes no dirt away.
    const float dirt = HomesDirt().DirtyValue();
    constexpr int Walls = HousePaintDataHolder::InsideWalls, Colour = 3;
    HouseMarket::Instance->Find(HomesDirt().houseNo)->housePaintDataHolder.Paint(Walls, Colour);
    // A tool in hand isn't kept: after loading the hand has to be empty.
    HandWheelUI_Input::Instance->Choose(HandTool::Sponge);
    Play(0.5f);

    SaveAndReturn();
    ASSERT_TRUE(First());
    EXPECT_FALSE(First()->IsIdle());
    EXPECT_EQ(HomesDirt().DirtyValue(), dirt);
    EXPECT_EQ(HouseMarket::Instance->Find(HomesDirt().houseNo)->housePaintDataHolder.PaintOf(Walls), Colour);
    EXPECT_EQ(HandWheelUI_Input::Instance->Held(), HandTool::None);

    // The opening of the shop ends the work although the clock was never moved to its end.
    WorldManager::ShopOpens();
    EXPECT_TRUE(First()->IsIdle());
    EXPECT_LT(HomesDirt().DirtyValue(), 0.2f) << "a new day's stain at most";
}

}  // namespace
}  // namespace Hollwick::PlayerWorkers
