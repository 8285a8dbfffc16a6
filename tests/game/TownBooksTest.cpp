/*
 * Lives through twelve days of random deals and checks that money, the game's books and the
 * morning report agree. Each deal acts on the game and notes its expected effect in `mine`, by
 * purpose; after it the money is compared with the game's running total for the day. Sleep adds
 * tax and wages, lets the day turn and calls CheckBooks, which compares purpose by purpose with
 * yesterday's page and then starts `mine` and `morning` anew. Three shorter tests check savings in
 * the report, the tax and rent won in court.
 */
#include <map>

#include "engine/core/Random.h"
#include "engine/testing/ScriptedAdvertiser.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Atm/Bank.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Casino/BlackJackNew.h"
#include "legacy/Game/Casino/SlotMachineController.h"
#include "legacy/Game/DailyReport/DailyReportUI.h"
#include "legacy/Game/Devices/WindowDevice.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/Hotel/PurhasableSaleSign.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/OfficeWorker/OfficeBooks.h"
#include "legacy/Game/OfficeWorker/RentCollector.h"
#include "legacy/Game/People/HouseSeller.h"
#include "legacy/Game/People/Lawyer.h"
#include "store/Utility/EventManager.h"
#include "tests/game/BookTotal.h"
#include "tests/game/TownPlayTest.h"

namespace Hollwick {
namespace {

using Engine::Random;
using Engine::Scenes;
using Trekmont::Player;
using Trekmont::WorldManagement::WorldManager;
using Velmora::BookTotal;
using Velmora::Game::MoneyPurpose;
using enum Velmora::Game::MoneyPurpose;

/// Somebody who does business with everyone in the town. He does his own bookkeeping, and compares it with the game's
/// every morning.
class TownBooksTest : public Velmora::TownPlayTest {
protected:
    static constexpr float Coarse = 0.1f;  // seconds per frame

    void SetUp() override {
        TownPlayTest::SetUp();
        Engine::Advertising::Use(std::make_unique<Engine::ScriptedAdvertiser>());
        // A fixed seed makes the same deals come up in each run, so a failure can be repeated.
        Random::Seed(5);
        Profile().BeginWith(2'000'000);
        // Moves the starting money to yesterday's page, so that today's total begins without it.
        // `morning` is read last, when the money is in place.
        Profile().book.StartNextDay();
        Profile().skillHolder.bankSkill.front().isUnlocked = true;
        morning = Money();
    }
    static HouseMarket& Market() { return *HouseMarket::Instance; }

    void UseBank() {
        if (Bank::HasCredit()) {
            // The instalment is noted before it is paid, as paying may change the credit it is
            // worked out from.
            mine[Credit] -= static_cast<int>(Bank::InstallmentMoney());
            EXPECT_TRUE(Bank::GetInstallment());
        } else if (Bank::GetCredit(0)) mine[Credit] += Bank::Amount(0);
    }
    /// `change` is what the game announces: the total payout, or the lost stake.
    void NoteGame(int stake, int change) { mine[Stakes] += change > 0 ? change - stake : change; }
    void PlaySlots() {
        auto& machine = *Scenes::FindFirst<Casino::SlotMachineController>();
        if (machine.IsMoving()) return;
        // The listener is removed at the end of this method without any time passing, so the
        // result has to be announced within Pull or Leave to be noted.
        const auto heard = machine.OnResult.Add(nullptr, [&](int change) { NoteGame(machine.pricesMachine, change); });
        machine.Pull();
        machine.Leave();
        machine.OnResult.Remove(heard);
    }
    void PlayCards() {
        constexpr int Stake = 500;
        auto& table = *Scenes::FindFirst<Casino::BlackJackNew>();
        const auto heard = table.OnSettled.Add(nullptr, [this](int change) { NoteGame(Stake, change); });
        table.PlaceChip(Stake);
        table.BedDeal();
        using enum Casino::BlackJackNew::State;
        // Betting is accepted as well, for a round that is over before the player gets a turn;
        // waiting for Playing alone would then use up the whole 10 seconds.
        PlayUntil([&] { return table.Now() == Playing || table.Now() == Betting; }, 10);
        table.CardStand();
        PlayUntil([&] { return table.Now() == Betting; }, 20);
        table.BedCancel();
        table.OnSettled.Remove(heard);
    }
    // Sells the first house that can be sold, and only when there is none tries to buy one. Either
    // way it makes at most one deal. The home is left out, because LetHouse and CollectRents look
    // it up and use it without a check.
    void TradeHouses() {
        // Goes through a copy of the list, since Sell may take the house out of the original.
        for (const auto& house : std::vector(Market().Houses())) {
            if (house->canOnlyBeLet || house->isGivenToTenant || house->houseInfo.houseNo == Market().homeNo) continue;
            const int price = Random::Range(20'000, 60'000);
            Market().Sell(*house, price);
            mine[Income] += price;
            return;
        }
        for (const auto* seller : Scenes::FindAll<HouseSeller>()) {
            const int price = static_cast<int>(seller->housePrice);
            if (seller->IsComissionRent || seller->isSold) continue;
            if (Market().TryBuy(seller->houseNo, price, false)) mine[Expenses] -= price;
            return;
        }
    }
    // Does nothing while a tenant is in, so it can be called on any day. The 900 is the rent.
    void LetHouse() {
        const auto house = Market().Find(Market().homeNo);
        if (!house->isGivenToTenant) Market().Let(*house, 900, 30, 1, TenantType::Normal);
    }
    void CollectRents() {
        auto* collector = Scenes::FindFirst<RentCollector>();
        if (!collector || !collector->InteractionEnabled()) return;
        // Read before the talk, because handing over the rent changes what is owed. If nothing is
        // owed, the conversation is called off and nothing is noted.
        const int owed = Market().Find(Market().homeNo)->OwedRent();
        collector->OnInteract(*Player::LocalPlayer());
        Frames(2);
        if (!owed) return DialogueManager::Instance->CancelConversation();
        DialogueManager::Instance->Answer(0);
        mine[Income] += owed;
        Frames(2);
    }
    void BuyCar() {
        const auto& car = Random::Pick(std::span(CarSettings::Instance->carList));
        if (!CarStore::Instance->Find(car) && CarStore::Instance->TryBuy(car)) mine[Expenses] -= car.Price();
    }
    /// First the motel itself, then its rooms.
    void GrowMotel() {
        for (auto* sign : Scenes::FindAll<Motel::PurhasableSaleSign>()) {
            if (!sign->IsActiveAndEnabled()) continue;
            sign->OnInteract(*Player::LocalPlayer());
            Frames(2);
            Press("yes");
            mine[Expenses] -= sign->buyPrice;
            return;
        }
    }
    void RunMotel() {
        constexpr int Receptionist = 600, Advert = 400;
        // A reference to the live data, so the conditions below see what the presses have just
        // changed.
        auto& motel = Motel::MotelManager::Instance->Data();
        if (!motel.motelPurchased) return;
        if (auto& door = *Motel::MotelManager::Instance->officeDoor; !door.IsOpen()) {
            door.OnInteract(*Player::LocalPlayer());
            Play(1);
        }
        SitDownAt<WindowDevice>(&Motel::MotelManager::Instance->Owner());
        const auto visit = [this](const char* tab) {
            Press(tab);
            Frames(2);
        };
        if (!motel.workersData.reception.purchased) {
            visit("Staff");
            Press("choose");
            mine[Wages] -= Receptionist;
        }
        visit("Adverts");
        if (!motel.ads[0].HasAds()) {
            Press("use");
            Frames(2);
            if (IsShown("yes")) Press("yes");  // asks whether to advertise without any rooms
            mine[Expenses] -= Advert;
        }
        visit("Income");
        // Each press of "use" pays the front invoice and takes it off the list, so its price has
        // to be read first. The failure check ends the loop if the button can't be pressed, when
        // the list would never become empty.
        while (!motel.invoices.empty() && !HasFailure()) {
            mine[Expenses] -= motel.invoices.front().invoicePrice;
            visit("use");
        }
        if (motel.totalIncomePrice > 0) {
            // Noted before the press, which empties the till.
            mine[Income] += motel.totalIncomePrice;
            Press("take money");
        }
        Press("leave");
        Play(0.5f);
    }

    // An ASSERT in here leaves only this method; the loop over the days then stops because it asks
    // HasFailure.
    void Sleep() {
        constexpr int TaxPercent = 2;
        // Winnings count once they exceed the losses, but a loss doesn't lower the taxed income.
        // With an income of 1275 and -500 at the casino, 1275 is taxed, and 2 percent is 25 after
        // rounding down.
        const int earned = mine[Income] + std::max(0, mine[Stakes]);
        mine[Tax] -= earned * TaxPercent / 100;
        for (const auto& collector : OfficeBooks::Instance->workers.rentCollectorData)
            mine[Wages] -= collector.dailySalary;
        const int today = WorldManager::Instance->TotalDays();
        WorldManager::Instance->SetHour(23);
        ASSERT_TRUE(PlayUntil([today] { return WorldManager::Instance->TotalDays() > today; }, 60, Coarse));
        // Has to come right after the day has turned: yesterday's page is then the day just noted,
        // and new entries belong to the next one.
        CheckBooks();
        ASSERT_TRUE(PlayUntil([this] { return IsShown("good morning"); }, 5));
        Press("good morning");
        Play(1);
    }
    void CheckBooks() {
        int total = 0;
        // Goes through every purpose, not just those in `mine`, where a missing one reads as 0. So
        // an amount booked under the wrong purpose is found even if the totals agree.
        for (int i = 0; i < static_cast<int>(MoneyPurpose::Count); ++i) {
            const auto purpose = static_cast<MoneyPurpose>(i);
            EXPECT_EQ(Profile().book.Yesterday(purpose), mine[purpose]) << "purpose " << i;
            total += mine[purpose];
        }
        // The new day may already have entries, so they are taken off before the money is compared
        // with that of the last morning.
        EXPECT_EQ(Money() - BookTotal() - morning, total);
        const auto& report = *Scenes::FindFirst<DailyReportUI>();
        // The sign stands before the dollar sign, as in "-$30" for -30, and a total of 0 has none.
        EXPECT_EQ(report.totalCalculate->Text(), (total < 0   ? "-"
                                                  : total > 0 ? "+"
                                                              : "") +
                                                     Engine::FormatDollars(std::abs(total)));
        morning = Money() - BookTotal();
        mine.clear();
    }

    // Expected changes since the last morning, positive for money received. CheckBooks empties it.
    std::map<MoneyPurpose, int> mine;
    // Money at the start of the day, without what that day's book has already changed.
    int morning = 0;
};

TEST_F(TownBooksTest, MoneyMatchesTheBooksAfterRandomDeals) {
    // Collector and tenant come first, so that there can be rent to collect from the start.
    OfficeBooks::Instance->HireRentCollector();
    LetHouse();
    const std::vector<std::function<void()>> deals{
        [this] { UseBank(); },     [this] { PlaySlots(); }, [this] { PlayCards(); },
        [this] { TradeHouses(); }, [this] { LetHouse(); },  [this] { CollectRents(); },
        [this] { BuyCar(); },      [this] { GrowMotel(); }, [this] { RunMotel(); },
    };
    for (int day = 1; day <= 12 && !HasFailure(); ++day) {
        SCOPED_TRACE("day " + std::to_string(day));
        for (int i = 0; i < 12 && !HasFailure(); ++i) {
            Random::Pick(std::span(deals))();
            Play(6, Coarse);
            // Checked after each deal, so a change of money that wasn't booked is pinned to the
            // deal that made it.
            ASSERT_EQ(Money() - morning, BookTotal());
        }
        Sleep();
    }
}

TEST_F(TownBooksTest, FirstMorningReportLeavesOutSavings) {
    Profile().Change(5000, Savings);
    Profile().Change(-30, Expenses);
    Profile().book.StartNextDay();
    Velmora::EventManager::NewDayStart_PlayerWakeUp();
    // The 5000 put down as savings would make it +$4,970 if they counted.
    EXPECT_EQ(Scenes::FindFirst<DailyReportUI>()->totalCalculate->Text(), "-$30");
}

TEST_F(TownBooksTest, OnlyEarningsAndWinningsAreTaxed) {
    const auto& office = *OfficeBooks::Instance;
    ASSERT_TRUE(Bank::GetCredit(0));
    EXPECT_EQ(office.TaxDue(), 0) << "borrowed";
    Profile().Change(-1000, Stakes);
    Profile().Change(900, Stakes);
    EXPECT_EQ(office.TaxDue(), 0) << "lost at the casino";
    // The casino entries now add up to -1000 + 900 + 600 = 500, and 2 percent of that is 10. The
    // 1000 earned below raises the taxed sum to 1500 and the tax to 30.
    Profile().Change(600, Stakes);
    EXPECT_EQ(office.TaxDue(), 10) << "500 won";
    Profile().UpdatePocketMoneyCount(1000, false);
    EXPECT_EQ(office.TaxDue(), 30);
}

TEST_F(TownBooksTest, PlayerGetsOwedRentOnlyWhenTheCourtCaseIsWon) {
    auto& house = *Market().Find(Market().homeNo);
    for (const bool wins : {true, false}) {
        // The second round needs the house empty again, which the case of the first one has seen
        // to.
        Market().Let(house, 700, 30, 1, TenantType::Rascal);
        house.unpaidRentCount = 2;
        house.givenToTheCase = true;
        CaseData data;
        data.houseNo = house.houseInfo.houseNo;
        data.caseStarted = true;
        data.winCase = wins;
        Lawyer::Instance->caseDatas = {data};
        const int before = Money();
        WorldManager::ShopOpens();
        // Two unpaid rents of 700 make 1400.
        EXPECT_EQ(Money() - before, wins ? 1400 : 0);
        EXPECT_FALSE(house.isGivenToTenant) << "he is out in any case";
        EXPECT_TRUE(Lawyer::Instance->caseDatas.empty());
    }
}

}  // namespace
}  // namespace Hollwick
