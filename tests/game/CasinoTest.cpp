/*
 * Checks roulette, blackjack and the slot machines, first as bare rules and then as they are
 * played in the town. The rule tests need no scene: they build hands, sample random draws or add
 * up the possible outcomes. The fixture tests sit the player down at a device, press its buttons,
 * touch objects through the camera and let time run, then compare his money with what OnResult or
 * OnSettled announced. Stakes leave his money when a round starts and winnings come when it is
 * settled, so most sums are counted from 5000. As the outcomes are random, expectations are worked
 * out from the announced result, and listeners must be added before the round they are to hear.
 */
#include <array>
#include <map>

#include "casino-kits/blackjack/Game.h"
#include "casino-kits/roulette/BetSpace.h"
#include "casino-kits/roulette/GhostStack.h"
#include "casino-kits/roulette/ResultManager.h"
#include "casino-kits/roulette/SceneRoulette.h"
#include "casino-kits/roulette/Wheel.h"
#include "casino-kits/roulette/WheelNumbers.h"
#include "casino-kits/roulette/WinSequence.h"
#include "engine/audio/AudioSource.h"
#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/UISystem/PositionAtScreenPoint.h"
#include "legacy/Game/Casino/BlackJackIntreact.h"
#include "legacy/Game/Casino/BlackJackTable.h"
#include "legacy/Game/Casino/CardBlackJack.h"
#include "legacy/Game/Casino/ChipStack.h"
#include "legacy/Game/Casino/RuletIntreact.h"
#include "legacy/Game/Casino/SlotMachineIntreact.h"
#include "legacy/Game/Computer/OfficeComputer.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/TownPlayTest.h"

namespace Casino {
namespace {

using Engine::Random;

TEST(CasinoRulesTest, RouletteWheelPicksEveryNumberEquallyOften) {
    constexpr int Spins = 100'000;
    for (const auto* wheel : {&EuropeanWheel(), &AmericanWheel()}) {
        // One slot for each value from 0 to 37, enough for the larger wheel of 38 numbers. The
        // checked at() throws if a wheel picks anything outside that range.
        std::array<int, 38> counts{};
        for (int i = 0; i < Spins; ++i) ++counts.at(static_cast<std::size_t>(wheel->PickNumber()));
        const double expected = double(Spins) / static_cast<double>(wheel->numbers.size());
        double chiSquare = 0;
        for (const int number : wheel->numbers) {
            const double off = counts.at(static_cast<std::size_t>(number)) - expected;
            // The chi-square sum: each number adds its squared distance from the expected count,
            // divided by that count. With 37 numbers about 2703 hits are expected, so a number hit
            // 2755 times adds roughly 52 * 52 / 2703 = 1.
            chiSquare += off * off / expected;
        }
        EXPECT_LT(chiSquare, 75) << "once in several thousand runs of a fair wheel";
    }
}

// Adds the cards one by one in the order given, so a test can also check that the total doesn't
// depend on when the ace came. An ace is passed as 1, and the hand itself decides whether it
// counts as 11.
Hand HandOf(std::initializer_list<int> values) {
    Hand hand;
    for (const int value : values) hand.Add({"", value});
    return hand;
}

TEST(CasinoRulesTest, AceCountsAsElevenUnlessTheHandWouldBust) {
    const auto total = [](std::initializer_list<int> values) { return HandOf(values).total; };
    EXPECT_EQ(total({1, 10}), 21);
    EXPECT_EQ(total({10, 1}), 21);
    EXPECT_EQ(total({2, 1}), 13);
    EXPECT_EQ(total({1, 5, 5}), 21);
    // 11 + 5 + 6 would be 22, so the ace falls back to 1 and the total is 12. In the next line the
    // ace comes last and has to be counted low at once: 10 + 2 + 11 is 23, so 13.
    EXPECT_EQ(total({1, 5, 6}), 12);
    EXPECT_EQ(total({10, 2, 1}), 13);
}

TEST(CasinoRulesTest, DealtBlackjackWinsEvenAgainstTheBanksBlackjack) {
    // Both hands total 21, but one has it from two cards and the other from three. Payouts include
    // the stake: 20 for 10 is a win, 10 is the stake returned. A drawn 21 therefore still gets its
    // stake back against the bank's two-card 21.
    const auto atOnce = HandOf({1, 10}), drawn = HandOf({10, 6, 5});
    EXPECT_EQ(TableRules().Payout(10, atOnce, atOnce), 20);
    EXPECT_EQ(TableRules().Payout(10, drawn, drawn), 10);
    EXPECT_EQ(TableRules().Payout(10, drawn, atOnce), 10);
}

/// With a simple way of playing, over many games.
TEST(CasinoRulesTest, BlackjackAndSlotMachinePayBackTheExpectedShare) {
    constexpr int Games = 200'000;
    const auto draw = [](const Hand& hand) {
        // Ranks 11 to 13 are cut to 10, so tens come up four times in thirteen. A hand that
        // already holds an ace draws from 2 upwards and never gets a second one.
        const int rank = Random::RangeInclusive(hand.hasAce ? 2 : 1, 13);
        return Card{"", std::min(rank, 10)};
    };
    double returned = 0;
    for (int i = 0; i < Games; ++i) {
        Hand player, bank;
        for (int card = 0; card < 2; ++card) {
            player.Add(draw(player));
            bank.Add(draw(bank));
        }
        while (player.total < 16) player.Add(draw(player));
        while (!player.IsBust() && bank.DrawsAgainst(player)) bank.Add(draw(bank));
        // With a stake of 1, the sum divided by the number of games is the share that comes back
        // to the player. It has to lie between 0.70 and 0.95, so the bank keeps an edge without
        // taking nearly everything.
        returned += TableRules().Payout(1, player, bank);
    }
    EXPECT_GT(returned / Games, 0.70);
    EXPECT_LT(returned / Games, 0.95) << "the bank sees the player's cards before it draws";

    // No sampling is needed here: three reels with eight symbols give 8 * 8 * 8 = 512
    // combinations, and each is scored once. The average must be 100 within 0.1, so the whole sum
    // may stray from 51200 by only about 51. Changing a single score can be enough to break this.
    double paid = 0;
    for (int a = 0; a < 8; ++a)
        for (int b = 0; b < 8; ++b)
            for (int c = 0; c < 8; ++c) paid += SlotMachineController::Score(std::array{a, b, c});
    EXPECT_NEAR(paid / 512, 100, 0.1);
}

// These rules differ from TableRules: two equal blackjacks only return the stake, while a
// blackjack against a lesser hand brings three times the stake. Both blackjack sums fit (stake +
// stake / 2) * 2 in whole chips: 15 * 2 = 30 for a stake of 10, and 7 * 2 = 14 for 5.
TEST(CasinoRulesTest, RegularsBlackjackFollowsItsOwnPayoutAndDrawingRules) {
    const Kit::Game rules;
    const auto best = HandOf({1, 10}), nineteen = HandOf({10, 9}), seventeen = HandOf({10, 7}),
               bust = HandOf({10, 9, 5});
    EXPECT_EQ(rules.Payout(10, best, nineteen), 30);
    EXPECT_EQ(rules.Payout(5, best, nineteen), 14) << "half a chip isn't paid";
    EXPECT_EQ(rules.Payout(10, best, best), 10);
    EXPECT_EQ(rules.Payout(10, nineteen, seventeen), 20);
    EXPECT_EQ(rules.Payout(10, bust, bust), 0);
    EXPECT_EQ(HandOf({1, 1, 1, 10}).total, 13);

    // The bank's decision is partly random, so it is asked 2000 times and the share of draws is
    // returned. At 0.7 the standard deviation of that share is about 0.01, which makes the
    // tolerance of 0.06 nearly six deviations wide. The cases expected to be 0 must not draw even
    // once.
    const auto draws = [&](const Hand& bank, const Hand& player) {
        int count = 0;
        for (int i = 0; i < 2000; ++i) count += rules.BankDraws(bank, player);
        return count / 2000.0;
    };
    EXPECT_NEAR(draws(seventeen, seventeen), 0.7, 0.06);
    EXPECT_EQ(draws(nineteen, seventeen), 0);
    EXPECT_EQ(draws(HandOf({10, 6}), bust), 0);
}

class CasinoTest : public Velmora::TownPlayTest {
protected:
    // Taps the middle of the object's collider as the camera shows it, so the object needs a
    // collider of its own and must be in view. The ASSERT only leaves this helper: the calling
    // test goes on after the failure.
    void Touch(const Engine::SceneObject& object) {
        const auto* reach = object.Get<Engine::Collider>();
        const auto point = Engine::Camera::WorldToScreen(reach->WorldBounds().Centre());
        ASSERT_TRUE(point) << object.name;
        Tap(Engine::Vec2(*point));
    }
    // FinishSaving has to follow SaveGame, so that a test which restarts right afterwards finds
    // the save complete.
    static void Save() {
        Trekmont::LevelManager::Instance()->SaveGame();
        Velmora::FinishSaving();
    }
    // Starts the game again and loads the town from what was saved. Tests look up their scene
    // objects anew afterwards instead of using references from before.
    void Return() {
        Restart();
        Load("Town");
        WaitForCover();
    }
};

TEST_F(CasinoTest, RouletteTableOffersEveryBet) {
    std::map<std::size_t, int> places;  // by how many numbers a bet covers
    for (const auto* space : Engine::Scenes::FindFirst<SceneRoulette>()->Owner().GetAllInChildren<BetSpace>())
        ++places[space->winningNumbers.size()];
    // The counts follow from a cloth with one zero and twelve rows of three. Pairs: 24 within
    // rows, 33 between rows and 3 with the zero make 60. Threes: 12 rows and 2 with the zero.
    // Fours: 11 * 2 corners, sixes: 11 neighbouring rows, twelves: 3 dozens and 3 columns,
    // eighteens: the six even chances.
    const std::map<std::size_t, int> expected{{1, 37}, {2, 60}, {3, 14}, {4, 22}, {6, 11}, {12, 6}, {18, 6}};
    EXPECT_EQ(places, expected);
}

TEST_F(CasinoTest, RouletteChargesAndPaysExactAmounts) {
    auto& table = *SitDownAt<RuletIntreact>().sceneRoulette;
    // Finds the bet on exactly this one number, not a pair or row that also contains it. The
    // result is dereferenced without a check, so the number must have a bet of its own on the
    // cloth.
    const auto space = [&](int number) -> BetSpace& {
        return **std::ranges::find_if(table.cloth->betSpaces, [number](const auto& known) {
            return known->winningNumbers == std::vector{number};
        });
    };
    Press("chip 100");
    Touch(space(17).Owner());
    Touch(space(17).Owner());
    Press("Undo");
    EXPECT_EQ(table.TotalBet(), 100);
    // Press and release are fed separately with two frames after each, so that the game sees a
    // whole click of button 1. The bet of 100 must survive it, neither growing nor being taken
    // back.
    for (const bool down : {true, false}) {
        const auto place = Engine::Camera::WorldToScreen(space(17).Owner().Position());
        Engine::Input::FeedPointer(0, Engine::Vec2(*place), down, 1);
        Frames(2);
    }
    EXPECT_EQ(table.TotalBet(), 100) << "a right click lays nothing";
    Press("chip 25");
    Touch(space(0).Owner());
    EXPECT_EQ(Money(), 5000) << "nothing is paid before the spin";
    Touch(space(36).Owner());
    TakePicture("roulette");
    // 0 is a real result, so -1 stands for "not yet heard". The listener stays in place for the
    // second spin as well, which is why number is set back to -1 before the player leaves.
    int number = -1, won = 0;
    table.OnResult.Add(nullptr, [&](int result, int win) {
        number = result;
        won = win;
    });
    Press("Spin");
    EXPECT_EQ(Money(), 5000 - 150);
    Play(3);
    TakePicture("roulette-spin");
    ASSERT_TRUE(PlayUntil([&] { return number >= 0; }, 40));
    // A single number brings 36 times its chip, stake included: 100 * 36 = 3600 on 17 and 25 * 36
    // = 900 on 0 or 36. The three bets are on different numbers, so at most one can win.
    EXPECT_EQ(won, number == 17 ? 3600 : number == 0 || number == 36 ? 900 : 0);
    EXPECT_EQ(Money(), 5000 - 150 + won);
    TakePicture("roulette-result");
    ASSERT_TRUE(PlayUntil([&] { return table.BetsEnabled(); }, 5));
    EXPECT_EQ(table.TotalBet(), 0);
    // Lays a chip and takes it back, so that "Bet again" is checked against the last spin's 100 +
    // 25 + 25 and not against this later attempt.
    Press("chip 25");
    Touch(space(0).Owner());
    Press("Undo");
    Press("menu");
    EXPECT_FALSE(table.BetsEnabled());
    Press("sound");
    Press("music");
    TakePicture("roulette-music");
    EXPECT_TRUE(IsShown("music volume"));
    PressEscape();
    EXPECT_TRUE(IsShown("leave")) << "only the menu is closed";
    Press("Bet again");
    EXPECT_EQ(table.TotalBet(), 150) << "whatever was tried meanwhile";
    Press("Spin");
    Play(1);
    number = -1;
    // Read after the second spin has been charged. Leaving has to settle the round within the
    // press itself, because number and money are checked before any more time is played.
    const int paid = Money();
    Press("leave");
    EXPECT_GE(number, 0) << "settled for who doesn't wait";
    EXPECT_TRUE(table.BetsEnabled()) << "for who sits down next";
    EXPECT_EQ(Money(), paid + won);
    Play(0.5f);
    EXPECT_TRUE(IsShown("toast")) << "he is told how it ended";
    EXPECT_EQ(space(17).Owner().Find("chips")->ChildCount(), 0) << "and the cloth is clear";
}

TEST_F(CasinoTest, RouletteCutsARepeatedBetToTheLimitAndSaysSo) {
    auto& table = *SitDownAt<RuletIntreact>().sceneRoulette;
    Press("chip 100");
    // Twelve chips of 100 make 1200. Even if the spin loses, 3800 of the 5000 is left, so the
    // later cut to 1000 comes from the limit and not from a lack of money.
    for (int number = 1; number <= 12; ++number) Touch(*table.Owner().FindDeep("bet " + std::to_string(number)));
    EXPECT_EQ(table.TotalBet(), 1200);
    Press("Spin");
    ASSERT_TRUE(PlayUntil([&] { return table.BetsEnabled(); }, 50));
    Press("Bet again");
    Play(0.5f);
    TakePicture("roulette-limit");
    EXPECT_EQ(table.TotalBet(), 1000);
    EXPECT_TRUE(IsShown("limits"));
    Press("leave");
    Play(1);
    Press("interact");
    Play(1);
    EXPECT_FALSE(IsShown("limits")) << "that was before he got up";
}

TEST_F(CasinoTest, PlayerIsToldThatHeCannotPayForTheSameBetAgain) {
    auto& table = *SitDownAt<RuletIntreact>().sceneRoulette;
    Press("chip 100");
    Touch(*table.Owner().FindDeep("bet 7"));
    Press("Spin");
    ASSERT_TRUE(PlayUntil([&] { return table.BetsEnabled(); }, 50));
    // Overwrites whatever the spin left, so the test doesn't depend on where the ball fell: 50
    // can't pay for the repeated 100. The toast is checked to be absent first, so the one seen
    // later belongs to "Bet again".
    Profile().BeginWith(50);
    EXPECT_FALSE(IsShown("toast"));
    Press("Bet again");
    EXPECT_EQ(table.TotalBet(), 0);
    EXPECT_TRUE(IsShown("toast"));
}

class CasinoInNarrowWindowTest : public CasinoTest {
protected:
    // The size is set in the constructor because GoogleTest runs that before SetUp.
    CasinoInNarrowWindowTest() {
        width = 960;
        height = 1080;
    }
};

TEST_F(CasinoInNarrowWindowTest, EveryRouletteBetIsOnTheScreen) {
    const auto& table = *SitDownAt<RuletIntreact>().sceneRoulette;
    TakePicture("roulette-narrow");
    for (const auto& space : table.cloth->betSpaces) {
        const auto point = Engine::Camera::WorldToScreen(space->Owner().Position());
        ASSERT_TRUE(point);
        EXPECT_TRUE(point->x > 0 && point->x < static_cast<float>(width)) << space->Owner().name;
    }
}

TEST_F(CasinoInNarrowWindowTest, SlotMachineHintFitsOnTheScreen) {
    const auto& hint = *SitDownAt<SlotMachineIntreact>().hint->GetInParents<Engine::Canvas>();
    TakePicture("slots-narrow");
    // Half of the canvas's width in its own space, scaled to the world, gives the middle of its
    // right edge. If that point is left of the window's right border, the hint isn't cut off
    // there.
    const Engine::Vec3 end(hint.worldSize.x * hint.worldScale / 2, 0, 0);
    EXPECT_LT(Engine::Camera::WorldToScreen(hint.Owner().PointToWorld(end))->x, static_cast<float>(width));
}

TEST_F(CasinoInNarrowWindowTest, BlackjackTotalsAreBesideTheirCards) {
    const auto& device = SitDownAt<BlackJackIntreact>();
    Press("chip 100");
    Press("Deal");
    Play(2.6f);
    Press("Stand");
    Play(1);
    TakePicture("blackjack-narrow");
    const auto& table = *device.Owner().Get<BlackJackTable>();
    const std::pair<const char*, Engine::Vec3> sides[] = {{"You", table.playerCardTransform},
                                                          {"Bank", table.bankerCardTransform}};
    for (const auto& [name, card] : sides) {
        const auto& total = *device.page->FindDeep(name)->Get<Engine::Rect>();
        // The card positions are kept relative to the table, so they go through the table's
        // transform before the camera. Each total may be at most 30 pixels higher or lower than
        // the cards it belongs to.
        const auto place = Engine::Camera::WorldToScreen(table.Owner().PointToWorld(card));
        EXPECT_NEAR(total.ScreenPosition().y, place->y, 30) << name;
    }
}

TEST_F(CasinoTest, RouletteChipGrowsUnderThePointerAndSoundsWhenChosen) {
    auto& seat = SitDownAt<RuletIntreact>();
    const auto& chip = *seat.page->FindDeep("chip 25");
    // Moves the pointer over the chip, or away from it by the given offset, with no button held,
    // and then gives the change of size 0.4 seconds to finish.
    const auto point = [&](Engine::Vec2 away = {0, 0}) {
        Engine::Input::FeedPointer(0, chip.Get<Engine::Rect>()->ScreenPosition() + away, false);
        Play(0.4f);
    };
    point();
    EXPECT_NEAR(chip.LocalScale().x, 1.2f, 0.01f);
    TakePicture("roulette-chip");
    point({0, -200});
    EXPECT_EQ(chip.LocalScale().x, 1);
    const auto isHeard = [&seat] {
        const auto plays = [](const auto* source) { return source->IsPlaying(); };
        return std::ranges::any_of(seat.Owner().GetAllInChildren<Engine::AudioSource>(), plays);
    };
    EXPECT_FALSE(isHeard());
    Press("chip 25");
    EXPECT_TRUE(isHeard());
    point();
    // The pointer still rests on the chip when the seat is closed, so the size has to be reset by
    // closing and not by the pointer moving away.
    seat.Close();
    Frames(2);
    EXPECT_EQ(chip.LocalScale().x, 1) << "for the next time";
}

TEST_F(CasinoTest, LeavingTheRouletteTableClearsTheHighlightedBet) {
    auto& seat = SitDownAt<RuletIntreact>();
    TakePicture("roulette-seat");
    auto& table = *seat.sceneRoulette;
    const auto& space = *table.cloth->betSpaces.front();
    const auto point = Engine::Camera::WorldToScreen(space.Owner().Get<Engine::Collider>()->WorldBounds().Centre());
    Engine::Input::FeedPointer(0, Engine::Vec2(*point), false);
    Play(0.3f);
    const auto& light = *space.betSpaceRender.front();
    const auto& ghost = *table.Owner().Get<GhostStack>()->chips;
    // These two must hold first, or the checks after Close would pass without anything having been
    // cleared. No time is played between Close and those checks, so closing itself has to clear
    // both.
    ASSERT_TRUE(light.IsActive());
    ASSERT_GT(ghost.Value(), 0);
    seat.Close();
    EXPECT_FALSE(light.IsActive());
    EXPECT_EQ(ghost.Value(), 0);
}

TEST_F(CasinoTest, ReturnedStakeIsNotShownAsAWin) {
    auto& table = *SitDownAt<RuletIntreact>().sceneRoulette;
    Press("chip 25");
    // With 25 on each colour, whichever wins pays 2 * 25 = 50, just what was laid. Only a zero
    // loses both, and the ASSERT on 50 ends the test in that case, as there would be no returned
    // stake to look at.
    for (const auto colour : {BetType::Red, BetType::Black}) {
        const auto is = [colour](const auto& space) { return space->betType == colour; };
        Touch((*std::ranges::find_if(table.cloth->betSpaces, is))->Owner());
    }
    Press("Spin");
    int won = -1;
    table.OnResult.Add(nullptr, [&won](int, int win) { won = win; });
    ASSERT_TRUE(PlayUntil([&won] { return won >= 0; }, 40));
    ASSERT_EQ(won, 50) << "no zero";
    EXPECT_EQ(Engine::Scenes::FindFirst<WinSequence>()->winText->Text(), "50 of your 50 back");
    TakePicture("roulette-back");
}

/// With random presses, the money changes only by the announced sums.
TEST_F(CasinoTest, BlackjackChangesMoneyOnlyByAnnouncedAmounts) {
    auto& device = SitDownAt<BlackJackIntreact>();
    auto& table = *device.blackJack;
    // A small ledger beside the game: owed adds up the stakes dealt with, settled the sums paid
    // back. A lost hand counts as 0 here, since its stake was already booked in owed.
    int owed = 0, settled = 0, hands = 0;
    table.OnSettled.Add(nullptr, [&](int change) {
        settled += std::max(change, 0);
        ++hands;
    });
    Press("chip 100");
    TakePicture("blackjack-bet");
    Press("Deal");
    owed += 100;
    Play(2.6f);
    TakePicture("blackjack");
    const char* buttons[] = {"chip 100", "chip 10", "Deal", "Deal", "Hit", "Stand", "Clear", "leave", "interact"};
    for (int i = 0; i < 400; ++i) {
        const char* button = Random::Pick(std::span<const char*>(buttons));
        // Buttons that aren't shown at the moment are skipped, so many of the 400 rounds do
        // nothing. "leave" and "interact" are in the list so that hands are also interrupted and
        // taken up again.
        if (!IsShown(button)) continue;
        // All of this has to be read before the press, which can change the bet, the state and the
        // money at once. "Deal" only costs something while bets are open and chips are laid.
        const int bet = table.CurrentBed(), before = Money(), paid = settled;
        const bool bets = table.Now() == BlackJackNew::State::Betting;
        Press(button);
        if (std::string_view(button) == "Deal" && bets && bet > 0) owed += bet;
        // Right after the press, money may differ from the announced sums by no more than the
        // stake, such as 100 when a hand of 100 is dealt. With no bet laid it may not differ at
        // all, so choosing a chip costs nothing yet. Once some time has passed, the ledger must
        // match exactly.
        ASSERT_LE(std::abs(Money() - before - (settled - paid)), bet) << button;
        Play(Random::Range(0.0f, 1.2f));
        ASSERT_EQ(Money(), 5000 - owed + settled) << "after " << button << ", " << i;
    }
    // Makes sure that the random presses really finished several hands and the loop didn't pass by
    // doing nothing.
    EXPECT_GT(hands, 1);
}

TEST_F(CasinoTest, MessagesDoNotCoverThePlayersBlackjackCount) {
    const auto& table = SitDownAt<BlackJackIntreact>();
    Press("chip 100");
    Press("Deal");
    Play(2.6f);
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage("Something happened in the town.", false);
    Play(0.3f);
    const auto& message = *Engine::Scenes::FindObject("messages")->GetInChildren<Engine::Label>();
    const auto& count = *table.page->FindDeep("You");
    constexpr float Each = 52;
    EXPECT_GT(message.Owner().Get<Engine::Rect>()->ScreenPosition().y,
              count.Get<Engine::Rect>()->ScreenPosition().y + Each);
}

TEST_F(CasinoTest, BlackjackCardsDoNotCoverTheCountInArabic) {
    // The language is chosen before anything is opened, so both pages are shown in it from the
    // start.
    ASSERT_TRUE(Engine::Localisation::Select("ar"));
    // Lays five cards straight into the view, without a game, to get a long row whatever would
    // have been dealt. The count is switched on by hand for the same reason. Each card's position
    // must then be left of the count's left edge.
    const auto layFive = [this](BlackJackView& view, const Engine::SceneObject& page) {
        auto& count = *page.FindDeep("You");
        count.SetActive(true);
        for (int place = 0; place < 5; ++place) view.LayCard(BlackJackView::Side::Player, place, {"s2", 2}, true);
        Play(1);
        const float side = Trekmont::UISystem::AreaOnScreen(*count.Get<Engine::Rect>()).min.x;
        for (const auto* card : view.Owner().GetAllInChildren<CardBlackJack>()) {
            const auto* onScreen = card->Owner().Get<Engine::Rect>();
            const auto onTable = Engine::Camera::WorldToScreen(card->Owner().Position());
            // Used for both kinds of view: a card with a Rect is already placed on the screen,
            // while one lying on a table in the world is projected by the camera first.
            EXPECT_LT(onScreen ? onScreen->ScreenPosition().x : onTable.value().x, side);
        }
    };
    const auto& table = SitDownAt<BlackJackIntreact>();
    layFive(*table.blackJack->view, *table.page);
    Press("leave");
    Play(0.5f);
    const auto& game = *Engine::Scenes::FindObject("cards")->Get<BlackJackNew>();
    SitDownAt<Hollwick::OfficeComputer>(game.Owner().Parent());
    Press("Blackjack");
    Play(0.5f);
    layFive(*game.view, game.view->Owner());
}

TEST_F(CasinoTest, BlackjackHandWaitsUntilThePlayerReturns) {
    auto& table = *SitDownAt<BlackJackIntreact>().blackJack;
    Press("chip 100");
    Press("Deal");
    Play(0.8f);  // the cards are still being dealt
    Press("leave");
    EXPECT_TRUE(PlayUntil([this] { return IsShown("toast"); }, 3)) << "he is told where his cards are";
    Play(4);
    // The cards may have decided the hand without the player, and then there is nothing to wait
    // for and the rest is skipped.
    const bool isDecided = table.Now() != BlackJackNew::State::Playing;
    const int money = Money(), cards = table.Player().cards;
    if (!isDecided) {
        EXPECT_EQ(money, 4900);
        // Loading into the running table gives back the stake, 4900 + 100 = 5000, but leaves the
        // hand on it. That is why the money is put back to 4900 before he sits down to finish the
        // same cards.
        const auto saved = table.SaveMembers();
        table.LoadMembers(saved);
        EXPECT_EQ(Money(), 5000) << "a saved game doesn't keep the cards, but the money";
        Profile().BeginWith(4900);
        SitDownAt<BlackJackIntreact>();
        EXPECT_EQ(table.Player().cards, cards);
        Press("Stand");
        Press("leave");
        EXPECT_TRUE(PlayUntil([this] { return IsShown("toast"); }, 10)) << "and what they brought without him";
        EXPECT_TRUE(PlayUntil([&] { return table.Now() == BlackJackNew::State::Betting; }, 20));
    }
}

TEST_F(CasinoTest, PlayerCanSitDownAtATableRightAfterALoad) {
    const auto& table = Engine::Scenes::FindFirst<BlackJackIntreact>()->Owner();
    SitDownAt<BlackJackIntreact>();
    Press("chip 1000");
    Press("Deal");
    // Leaves and saves while the hand is still open, so the saved game has a stake of 1000 to give
    // back.
    Play(0.8f);
    Press("leave");
    StandBefore(table);
    Save();
    Return();
    EXPECT_EQ(Money(), 5000) << "what was at stake is his again";
    ASSERT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 3));
    Press("interact");
    Play(0.5f);
    EXPECT_TRUE(IsShown("Deal"));
}

/// The window may be closed while the ball is rolling.
TEST_F(CasinoTest, UnfinishedRoundsAreSettledInTheSavedGame) {
    auto& table = *SitDownAt<RuletIntreact>().sceneRoulette;
    Press("chip 100");
    Touch(table.cloth->betSpaces.front()->Owner());
    Press("Spin");
    Play(1);
    EXPECT_EQ(Money(), 4900);
    Save();
    Return();
    // The save was made during the spin, and the stake of 100 is back instead of a result.
    EXPECT_EQ(Money(), 5000);

    auto& machine =
        *SitDownAt<SlotMachineIntreact>(&Engine::Scenes::FindAll<SlotMachineIntreact>().back()->Owner()).machine;
    int won = 0, paid = 0;
    machine.OnResult.Add(nullptr, [&](int change) { won = std::max(change, 0); });
    // Plays until a pull wins, saving each time while the reels still turn. The last save is thus
    // from the winning pull, made before its win was announced. paid is the money after the charge
    // of 50, so finding paid + won after the restart shows that the save already held the win,
    // unlike roulette, where the stake is returned.
    while (won == 0) {
        Touch(*machine.Owner().Find("arm"));
        Save();
        ASSERT_EQ(won, 0) << "its reels still turn";
        paid = Money();
        ASSERT_TRUE(PlayUntil([&] { return !machine.IsMoving(); }, 9));
    }
    Return();
    EXPECT_EQ(Money(), paid + won);
}

TEST_F(CasinoTest, PlayerStandingCloseCanPullTheSlotMachinesArm) {
    auto& device = *Engine::Scenes::FindFirst<SlotMachineIntreact>();
    const auto& arm = *device.machine->Owner().Find("arm");
    // The player is placed by hand, close to the machine and looking at its arm, instead of by
    // SitDownAt, because the arm has to be within reach from this spot too.
    LookAt(arm.Get<Engine::Collider>()->WorldBounds().Centre(), device.Owner().PointToWorld({-0.5f, 0.1f, 1.2f}));
    Press("interact");
    Play(0.8f);
    constexpr int Right = 1;
    const auto place = Engine::Camera::WorldToScreen(arm.Get<Engine::Collider>()->WorldBounds().Centre());
    for (const bool down : {true, false}) {
        Engine::Input::FeedPointer(0, Engine::Vec2(*place), down, Right);
        Frames(2);
    }
    EXPECT_FALSE(device.machine->IsMoving()) << "only the left button pulls it";
    Touch(arm);
    EXPECT_TRUE(device.machine->IsMoving());
}

TEST_F(CasinoTest, PlayerCanOnlyPullTheArmOfHisOwnSlotMachine) {
    const auto machines = Engine::Scenes::FindAll<SlotMachineIntreact>();
    SitDownAt<SlotMachineIntreact>(&machines[2]->Owner());
    int others = 0;
    for (const auto* device : machines) {
        auto& arm = *device->machine->Owner().Find("arm");
        const auto point = Engine::Camera::WorldToScreen(arm.Get<Engine::Collider>()->WorldBounds().Centre());
        // Leaves out his own machine and the arms that are outside the window, which he couldn't
        // touch anyway. The count of others afterwards proves that at least one foreign arm was
        // really tried.
        if (device->IsOpen() || !point || point->x < 0 || point->x > static_cast<float>(width)) continue;
        Touch(arm);
        ++others;
        EXPECT_FALSE(device->machine->IsMoving());
    }
    EXPECT_GT(others, 0);
    EXPECT_EQ(Money(), 5000);
    Touch(*machines[2]->machine->Owner().Find("arm"));
    EXPECT_EQ(Money(), 4950);
}

TEST_F(CasinoTest, RegularsGameCountsChipsAndRefillsThemAtZero) {
    auto& game = *Engine::Scenes::FindFirst<Kit::Game>();
    int given = 0;
    game.ShowRewards.Add(nullptr, [&](int chips) { given = chips; });
    EXPECT_EQ(game.Money(), 5000);
    game.OnChipsLaid(100);
    // OnSettled returns the stake that is laid again, or 0 if the chips don't suffice. The balance
    // goes from 5000 to 5200, then to 2200, too few to repeat 3000. Losing those 2200 as well
    // leaves nothing, so 500 are given and announced through ShowRewards.
    EXPECT_EQ(game.OnSettled(100, 200), 100) << "and laid again";
    EXPECT_EQ(game.Money(), 5200);
    game.OnChipsLaid(3000);
    EXPECT_EQ(game.OnSettled(3000, 0), 0) << "he hasn't so many any more";
    game.OnChipsLaid(2200);
    EXPECT_EQ(game.OnSettled(2200, 0), 0);
    EXPECT_EQ(given, 500);
    EXPECT_EQ(game.Money(), 500);
}

TEST_F(CasinoTest, RegularsTablesAreLockedUntilTheSkillIsUnlocked) {
    const auto find = [](const char* name) {
        return Engine::Scenes::FindFirst<BlackJackIntreact>()->Owner().Parent()->Find(name);
    };
    const auto& table = *find("regulars' blackjack")->GetInChildren<BlackJackIntreact>();
    StandBefore(table.Owner());
    TakePicture("regulars");
    EXPECT_FALSE(table.DescriptionText().IsEmpty()) << "he reads what he lacks";
    Press("interact");
    EXPECT_FALSE(IsShown("leave"));
    Profile().skillPoint = 50;
    ASSERT_TRUE(Hollwick::SkillTree::Unlock(Hollwick::SkillTree::Chains[5], 0));

    auto& cards = *SitDownAt<BlackJackIntreact>(&table.Owner()).blackJack;
    Press("chip 1000");
    Press("Deal");
    Play(3);
    TakePicture("regulars-blackjack");
    // Changes the money while 1000 is at stake. If the hand is lost, 600 remains and nothing is
    // laid again; if the stake comes back, 1600 is enough for another 1000.
    Profile().BeginWith(600);
    if (IsShown("Stand")) Press("Stand");
    ASSERT_TRUE(PlayUntil([&] { return cards.Now() == BlackJackNew::State::Betting; }, 20));
    EXPECT_EQ(cards.CurrentBed(), Money() > 1000 ? 1000 : 0) << "no more than he has is laid again";
    Press("leave");
    Play(1);

    auto& wheel = *SitDownAt<RuletIntreact>(find("regulars' roulette")).sceneRoulette;
    Press("chip 100");
    const auto zero =
        std::ranges::find_if(wheel.cloth->betSpaces, [](const auto& space) { return space->Covers(DoubleZero); });
    ASSERT_NE(zero, wheel.cloth->betSpaces.end());
    Touch((*zero)->Owner());
    EXPECT_EQ(wheel.TotalBet(), 100);
    EXPECT_EQ((*zero)->Payout(wheel.wheel->numbers->numLenght), 37);
    TakePicture("regulars-roulette");
    // This stays a reference to the living player, while place keeps a copy of where he sat. The
    // distance measured later is therefore how far the change of tables has moved him.
    const auto& before = Trekmont::Player::LocalPlayer()->Owner();
    const auto place = before.Position();
    Press("menu");
    TakePicture("roulette-menu");
    Press("European wheel");
    Play(1);
    EXPECT_EQ(wheel.TotalBet(), 0) << "nothing stays behind";
    EXPECT_TRUE(find("roulette")->GetInChildren<RuletIntreact>()->IsOpen());
    EXPECT_GT(glm::distance(before.Position(), place), 2) << "he gets up where he sits";
    Press("chip 100");
    Touch(*find("roulette")->FindDeep("bet 7"));
    // Changes tables again with the ball still rolling. Like leaving, this has to settle the spin
    // and tell him the result.
    Press("Spin");
    Play(1);
    Press("menu");
    Press("American wheel");
    Play(0.5f);
    EXPECT_TRUE(IsShown("toast")) << "he is told how the ball fell";
}

TEST_F(CasinoTest, SlotMachineChargesOncePerPlayAndPaysTheWin) {
    auto& machine = *SitDownAt<SlotMachineIntreact>().machine;
    for (int i = 0; i < 5; ++i) {
        int result = 0;
        // The listener refers to result, which ends with this round of the loop, so it has to be
        // removed before the next one. The change is never awaited as 0: a loss is announced as a
        // negative number, which max turns into no payment.
        const auto heard = machine.OnResult.Add(nullptr, [&](int change) { result = change; });
        const int before = Money();
        if (i % 2) Tap(Engine::KeyCode::E);
        else Touch(*machine.Owner().Find("arm"));
        EXPECT_EQ(Money(), before - 50);
        Touch(*machine.Owner().Find("arm"));
        EXPECT_EQ(Money(), before - 50) << "once a play";
        EXPECT_FALSE(IsShown("pull"));
        ASSERT_TRUE(PlayUntil([&] { return result != 0; }, 6));
        EXPECT_EQ(Money(), before - 50 + std::max(result, 0));
        TakePicture("slots-" + std::to_string(i));
        machine.OnResult.Remove(heard);
        Play(0.5f);
        EXPECT_FALSE(IsShown("pull")) << "he looks at it first";
        EXPECT_TRUE(PlayUntil([this] { return IsShown("pull"); }, 2.1f)) << "the next one can begin";
    }
    // Adds the difference that leaves exactly 50, the price of one play. Even that is refused, so
    // he needs more than the price to pull.
    Velmora::Game::PlayerDatabase::Instance()->UpdatePocketMoneyCount(50 - Money(), false);
    Tap(Engine::KeyCode::E);
    EXPECT_FALSE(machine.IsMoving());
    EXPECT_TRUE(IsShown("toast")) << "he has to have something left";
}

TEST_F(CasinoTest, PlayerLeavingDuringASpinIsToldOfAnyWin) {
    // Repeats until a play wins, so that both cases are seen: a loss must show no toast, a win
    // must show one. The win is paid within half a second of leaving although the reels may still
    // turn, so they have to stop before he sits down again.
    for (bool pays = false; !pays;) {
        const auto& machine = *SitDownAt<SlotMachineIntreact>().machine;
        Tap(Engine::KeyCode::E);
        const int before = Money();
        Press("leave");
        Play(0.5f);
        pays = Money() > before;
        EXPECT_EQ(IsShown("toast"), pays);
        ASSERT_TRUE(PlayUntil([&] { return !machine.IsMoving(); }, 9));
    }
    TakePicture("slots-left");
}

}  // namespace
}  // namespace Casino
