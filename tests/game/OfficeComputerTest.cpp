/*
 * Plays the computers of the town the way a player does: it presses controls by their names, lets
 * game time pass and then looks at what is shown, at the game's managers and at the money. SitDown
 * and SitDownAt bring him to a computer, and Open then switches between its applications. The
 * steps build on each other, so the time played between a press and a check belongs to the test.
 * Some tests step around the screen, raising events or changing money, letters and houses
 * directly, to set up a state that would take long to play to.
 */
#include "engine/scene/Scenes.h"
#include "engine/ui/LongList.h"
#include "framework/Input/Focus.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/PlayerPauseHandler.h"
#include "legacy/Game/Casino/BlackJackNew.h"
#include "legacy/Game/Computer/ComputerUISystemManager.h"
#include "legacy/Game/Computer/MailManager.h"
#include "legacy/Game/Computer/OfficeComputer.h"
#include "legacy/Game/House/HouseAdvertsUI.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/NavigationMap/NavigationMap.h"
#include "legacy/Game/People/HouseSeller.h"
#include "store/Utility/EventManager.h"
#include "tests/game/TownPlayTest.h"

namespace Hollwick {
namespace {

using Trekmont::WorldManagement::WorldManager;

class OfficeComputerTest : public Velmora::TownPlayTest {
protected:
    // Sits down at the computer at home. The blackjack tests use SitDownAt themselves, as they
    // need the computer that holds the cards.
    OfficeComputer& SitDown() { return SitDownAt<OfficeComputer>(&GoHome()); }
    // Works from the desktop and from within an application alike. The "desktop" button is shown
    // only while a page is open, so its presence tells whether to go back first.
    void Open(const char* application) {
        if (IsShown("desktop")) Press("desktop");
        Press(application);
        Play(0.2f);
    }
};

TEST_F(OfficeComputerTest, EveryApplicationOpensAndReturnsToTheDesktop) {
    auto& computer = SitDown();
    TakePicture("office-computer");
    for (const char* application : {"Web", "MyRentedHouses", "Mail", "CoinMarketButton", "CleaningCompany", "Photos",
                                    "Items", "LEADERBOARD", "Wallpapers"}) {
        Open(application);
        TakePicture(std::string("office-computer-") + application);
        // The button back to the desktop stands for an opened page. Open presses it at the start
        // of the next round.
        EXPECT_TRUE(IsShown("desktop")) << application;
    }
    Open("MyRentedHouses");
    Press("house photos");
    Play(0.2f);
    TakePicture("office-computer-house-photos");
    // The enlarged photo is itself the button that closes it, so it has to be gone after the
    // press.
    Press("house photo page");
    EXPECT_FALSE(IsShown("house photo page"));
    Press("desktop");
    Press("leave the desk");
    Play(0.5f);
    EXPECT_FALSE(computer.IsOpen());
    EXPECT_TRUE(IsShown("interact")) << "he can sit down again";
}

TEST_F(OfficeComputerTest, EscapeGoesBackStepByStepWithoutPausing) {
    auto& computer = SitDown();
    Open("Mail");
    PressEscape();
    // The first Escape closes only the page: the computer is still on, but there is no way back to
    // the desktop since he is on it. The second Escape leaves the desk, and neither may reach the
    // pause menu.
    EXPECT_TRUE(computer.IsOpen() && !IsShown("desktop"));
    PressEscape();
    EXPECT_FALSE(computer.IsOpen());
    EXPECT_FALSE(Trekmont::PlayerPauseHandler::Instance->PauseActive());
    Press("interact");
    Play(0.5f);
    EXPECT_TRUE(IsShown("leave the desk")) << "it begins with the desktop";

    PressEscape();
    // The page is chosen while nobody sits at the computer, so the choice has to last until he
    // sits down. A visible "desktop" button then proves that he didn't start on the desktop.
    computer.desktop->OpenMail();
    Press("interact");
    Play(0.5f);
    EXPECT_TRUE(IsShown("desktop")) << "it begins with the page that was opened for him";
}

TEST_F(OfficeComputerTest, HudThatWasHiddenBeforeStaysHidden) {
    // This hold lives until the end of the test, so the hud is still hidden by someone else when
    // he leaves the desk. Leaving may give up only the computer's own claim, and alpha has to stay
    // 0.
    const auto hold = Trekmont::Focus::Hide({.hud = true});
    SitDown();
    Press("leave the desk");
    Play(0.5f);
    EXPECT_EQ(Engine::Scenes::FindObject("navigation")->Get<Engine::CanvasGroup>()->alpha, 0);
}

TEST_F(OfficeComputerTest, NewLetterShowsANoticeOnScreen) {
    constexpr int Home = 60;
    // Raises the event directly instead of playing through a whole rent. He isn't at a computer,
    // so the letter has to make itself known in the town.
    Velmora::EventManager::OnEndHouseRent(Home);
    Play(0.5f);
    EXPECT_TRUE(IsShown("notice"));
    TakePicture("new_mail");
    Press("pause");
    Play(0.5f);
    EXPECT_TRUE(Trekmont::Focus::Current->Hidden().hud) << "the map makes way for the menu";
    TakePicture("paused_town");
    Press("resume");
    EXPECT_FALSE(Trekmont::Focus::Current->Hidden().hud);
}

TEST_F(OfficeComputerTest, BlackjackHandIsKeptWhileAnotherApplicationIsOpen) {
    using State = Casino::BlackJackNew::State;
    auto& game = *Engine::Scenes::FindObject("cards")->Get<Casino::BlackJackNew>();
    int settled = 0;
    // A negative change counts as 0 because the stake has already left his money by then. A lost
    // hand so expects 4900 at the end, and a change of 200 expects 5100.
    game.OnSettled.Add(nullptr, [&](int change) { settled = std::max(change, 0); });
    SitDownAt<OfficeComputer>(game.Owner().Parent());
    Open("Blackjack");
    Press("chip 100");
    Press("Deal");
    Play(0.8f);
    Open("Mail");
    EXPECT_TRUE(PlayUntil([this] { return IsShown("toast"); }, 3)) << "he is told what becomes of them";
    Play(3);
    Open("Blackjack");
    TakePicture("office-blackjack");
    // At least two cards, not exactly two, show that the hand was kept while the mail was open.
    EXPECT_GE(game.Player().cards, 2);
    // The hand may have ended while he was away, and then there is no "Stand" to press.
    if (game.Now() == State::Playing) Press("Stand");
    Play(2);
    TakePicture("office-blackjack-end");
    ASSERT_TRUE(PlayUntil([&] { return game.Now() == State::Betting; }, 20));
    EXPECT_EQ(Money(), 4900 + settled);
}

TEST_F(OfficeComputerTest, OnlyABlackjackPlayerWhoDealsIsToldThatHeCannotPay) {
    using State = Casino::BlackJackNew::State;
    auto& game = *Engine::Scenes::FindObject("cards")->Get<Casino::BlackJackNew>();
    SitDownAt<OfficeComputer>(game.Owner().Parent());
    Open("Blackjack");
    Press("chip 1000");
    // The chip is laid while he can still afford it. Going to the mail and back lets the money
    // shrink under a bet that already lies there.
    Open("Mail");
    Profile().BeginWith(50);  // spent elsewhere
    Open("Blackjack");
    Press("Deal");
    Play(0.5f);
    EXPECT_TRUE(IsShown("toast"));
    EXPECT_EQ(game.Now(), State::Betting);

    Profile().BeginWith(5000);
    Press("Deal");
    // PlayUntil asks this again and again, and each time it also presses "Stand" if it can. The
    // round so reaches its end whatever cards are dealt.
    const auto isSettled = [&] {
        if (IsShown("Stand")) Press("Stand");
        return game.Now() == State::Settling;
    };
    ASSERT_TRUE(PlayUntil(isSettled, 20));
    Play(1);
    // Clears the earlier messages before the money shrinks, so that a toast seen at the end can
    // only come from the new round. With 50 left the bet of 1000 can't be laid again, and it has
    // to drop to 0 silently.
    Trekmont::UISystem::MessageDisplayerUI::DismissAll();
    Profile().BeginWith(50);
    ASSERT_TRUE(PlayUntil([&] { return game.Now() == State::Betting; }, 20));
    Play(0.5f);
    EXPECT_EQ(game.CurrentBed(), 0);
    EXPECT_FALSE(IsShown("toast")) << "he hasn't asked for anything";
}

TEST_F(OfficeComputerTest, HouseAdvertsStayUsableAfterTheSellersLeave) {
    SitDown();
    Open("Web");
    TakePicture("office-adverts");
    // The adverts are already on the page when their sellers vanish. The list is then filled
    // again, which has to work without them.
    for (auto* owner : Engine::Scenes::FindAll<HouseSeller>()) owner->Owner().Destroy();
    Frames(2);
    Engine::Scenes::FindFirst<HouseAdvertsUI>()->list->SetCount(1);  // as happens when it is scrolled
    Frames(2);
    EXPECT_TRUE(IsShown("card"));
    Press("show on the map");
    EXPECT_TRUE(NavigationMap::Instance->IsOpen() && NavigationMap::Instance->CurrentGoal());
}

TEST_F(OfficeComputerTest, PlayerGetsALetterForEachHouseBoughtOrSold) {
    constexpr int House = 41;
    auto& mail = *MailManager::Instance;
    const auto before = mail.Letters().size();
    Profile().BeginWith(500'000);
    ASSERT_TRUE(HouseMarket::Instance->TryBuy(House, 100, false));
    // The newest letter is at the front of the list, which the checks below rely on.
    ASSERT_EQ(mail.Letters().size(), before + 1);
    EXPECT_EQ(mail.Letters().front()->houseNo, House);
    SitDown();
    EXPECT_TRUE(IsShown("unpaid")) << "the icon is marked";
    EXPECT_TRUE(IsShown("new letters"));
    Open("Mail");
    EXPECT_TRUE(mail.Letters().front()->isRead);
    EXPECT_TRUE(mail.HasUnread()) << "the others wait";

    // Saved while the bought letter is at the front and read. Loading it after the sale has to
    // bring back both, and drop the letter about the sale.
    const auto saved = mail.SaveMembers();
    HouseMarket::Instance->Sell(*HouseMarket::Instance->Find(House), 100);
    Play(0.2f);
    EXPECT_EQ(mail.Letters().front()->kind, Letter::Kind::Sold);
    // The mail page is open when this letter arrives, yet arriving in front doesn't count as being
    // read.
    EXPECT_FALSE(mail.Letters().front()->isRead) << "the open letter stays open";
    EXPECT_TRUE(IsShown("toast")) << "the corner is out of sight here";
    mail.LoadMembers(saved);
    EXPECT_EQ(mail.Letters().front()->kind, Letter::Kind::Bought);
    EXPECT_TRUE(mail.Letters().front()->isRead);
}

TEST_F(OfficeComputerTest, RentDueLetterIsNotSentDuringACourtCase) {
    auto& house = *HouseMarket::Instance->Find(HouseMarket::Instance->homeNo);
    house.unpaidRentCount = 1;
    house.leasedDay = WorldManager::Instance->TotalDays();
    // The court case has to come first. The other way round, the rent letter of the first pass
    // would still be at the front in the second and look like a new one.
    for (const bool isInCourt : {true, false}) {
        house.givenToTheCase = isInCourt;
        WorldManager::ShopOpens();
        EXPECT_EQ(MailManager::Instance->Letters().front()->kind == Letter::Kind::RentDue, !isInCourt);
    }
}

}  // namespace
}  // namespace Hollwick
