/*
 * Plays the visits to the town's shops and offices and checks the balance to the dollar:
 * furniture, a car, the accountant's tax and wage, and the rounds of the rent collectors. Presses
 * stand for what a player does, while direct calls to OfficeBooks, HouseMarket and WorldEvents set
 * up staff, tenants and the turn of the day. Staff come, leave and change over the following
 * frames, which is why many checks run a few frames or wait first. The sums build on one another
 * within a test, so an added purchase or wage shifts those after it.
 */
#include <algorithm>

#include "engine/animation/Animator.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Rect.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractable.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/World/WorldEvents.h"
#include "framework/_Core/PlayerPauseHandler.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/FurnitureStore/FurnitureStoreUI.h"
#include "legacy/Game/House/HouseFurniturePortable.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/OfficeWorker/Accountant.h"
#include "legacy/Game/OfficeWorker/AccountantTable.h"
#include "legacy/Game/OfficeWorker/AccountantUI.h"
#include "legacy/Game/OfficeWorker/OfficeBooks.h"
#include "legacy/Game/OfficeWorker/RentCollector.h"
#include "legacy/Game/People/CarSeller.h"
#include "legacy/Game/People/FurnitureStoreGirl.h"
#include "legacy/Game/People/HousePeopleController.h"
#include "legacy/Game/UI/FaceCard.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using Hollwick::OfficeBooks;
using Trekmont::Player;
using Trekmont::WorldManagement::WorldEvents;

/// In the shops and offices of the town.
class TownStaffTest : public TownPlayTest {
protected:
    void SetUp() override {
        TownPlayTest::SetUp();
        // Replaces the 5000 of the base, and the sums in the tests start from this 1000.
        Profile().BeginWith(1000);
    }
    /// Stands in front of the object, or behind it, and looks at it.
    void StandBefore(const Engine::SceneObject& object, float height, float side = 1) {
        // Hides the base's method of the same name; SitDownAt in the base still uses that one. The
        // distance is 1.5 metres along the object's forward direction, and a side of -1 turns it
        // round to stand behind. The height of the place is fixed near the ground, whatever the
        // height of the object.
        const Vec3 place = object.Position() + object.Forward() * (1.5f * side);
        Player::LocalPlayer()->characterMotor->Teleport({place.x, 0.05f, place.z});
        // The angle leads from eyes at 1.65 metres down to the given height. For 1.2 it is
        // atan(0.45 / 1.5), about 16.7 degrees, and for 0.8 about 29.5.
        LookAlong(object.Position() - place, glm::degrees(std::atan2(1.65f - height, 1.5f)));
        Play(0.5f);
    }
    static bool IsFree() { return !Trekmont::PlayerPauseHandler::Instance->StopPauseHandler(); }
};

TEST_F(TownStaffTest, FurnitureIsBoughtFromTheAssistantAndStandsOutside) {
    StandBefore(Scenes::FindFirst<Hollwick::FurnitureStoreGirl>()->Owner(), 1.2f);
    Press("interact");
    Play(0.6f);
    Press("answer 1");
    Play(0.6f);
    TakePicture("furniture-store");
    EXPECT_TRUE(Hollwick::FurnitureStoreUI::Instance->IsOpen());
    EXPECT_FALSE(IsFree());
    const auto& store = *Hollwick::FurnitureStoreUI::Instance;
    const auto height = [](const Engine::SceneObject& part) { return part.Get<Engine::Rect>()->LayoutSize().y; };
    // Measured before the purchase, while no notice is shown. Afterwards the list must have shrunk
    // by at least the height of the notice.
    const float all = height(store.list->Owner());
    Press("buy");
    Play(2);
    TakePicture("furniture-bought");
    EXPECT_LE(height(store.list->Owner()), all - height(*store.purchasedInfoUI)) << "the notice hides no goods";
    // The piece costs 70, so 1000 becomes 930, and the book holds expenses as negative amounts.
    EXPECT_EQ(Money(), 930);
    EXPECT_EQ(Profile().book.Today(Game::MoneyPurpose::Furniture), -70);
    const auto pieces = Scenes::FindAll<Hollwick::HouseFurniturePortable>();
    ASSERT_EQ(pieces.size(), 1);
    EXPECT_LT(pieces[0]->Owner().Position().y, 0.5f) << "it has fallen to the ground";

    Press("seen");
    // One dollar less than the price of 70. The purchase must leave the balance alone and name the
    // missing dollar.
    Profile().BeginWith(69);
    Play(0.4f);
    Press("buy");
    EXPECT_EQ(Money(), 69);
    Play(0.4f);
    TakePicture("furniture-too-dear");
    EXPECT_EQ(store.noticeTitle->Text(), "You are $1 short");
    // The store is left while the notice is still open, and even then the player must get his
    // freedom and the pause button back.
    Press("back from furniture store");
    Frames(2);
    EXPECT_TRUE(IsFree()) << "whatever it still had to say";
    EXPECT_TRUE(IsShown("pause"));
}

TEST_F(TownStaffTest, SameCarCannotBeBoughtTwice) {
    Profile().BeginWith(50'000);
    const auto& seller = Scenes::FindFirst<Hollwick::CarSeller>()->Owner();
    StandBefore(seller, 1.2f);
    TakePicture("car-seller");
    const auto& hover = *Trekmont::Player::LocalPlayer()->GetModule<Trekmont::IInteractionHandler>();
    // Nobody may be in view at first, so Hover is tested before it is used. Comparing addresses
    // makes sure that it is this seller and not somebody walking between them.
    const auto isNext = [&] { return hover.Hover() && &hover.Hover()->Interactable->Object() == &seller; };
    EXPECT_TRUE(PlayUntil(isNext, 5)) << "others are on their way";
    Press("interact");
    Play(0.6f);
    Press("answer 1");
    Play(0.6f);
    Press("buy car");
    Play(0.4f);
    TakePicture("car-question");
    // Pressing "buy car" only asks the question; the money goes with the "yes".
    EXPECT_EQ(Money(), 50'000);
    Press("yes");
    const int left = 50'000 - Hollwick::CarSettings::Instance->carList.front().Price();
    EXPECT_EQ(Money(), left);
    Play(1);
    TakePicture("cars");
    // The second attempt goes to the store directly, past the page, so it tests the rule of the
    // store and not a hidden button.
    Hollwick::CarStore::Instance->TryBuy(Hollwick::CarSettings::Instance->carList.front());
    EXPECT_EQ(Money(), left);
    Press("back from car dealer");
    Frames(2);
    EXPECT_TRUE(IsFree());
}

TEST_F(TownStaffTest, AnAccountantSavesTaxAndIsPaidInTheEvening) {
    // The player stands behind the table, on the side of -1.
    StandBefore(Scenes::FindFirst<Hollwick::AccountantTable>()->Owner(), 0.8f, -1);
    Press("interact");
    Play(0.5f);
    TakePicture("accountants");
    Press("choose");
    Press("back from accountants");
    Play(3);
    TakePicture("accountant");
    const auto* accountant = Scenes::FindFirst<Hollwick::Accountant>();
    ASSERT_TRUE(accountant);
    const auto& desk = Scenes::FindFirst<Hollwick::AccountantTable>()->Owner();
    for (const auto* hand : {"handL", "handR"}) {
        // The fourth column of the matrix holds the position of the bone. Measured from the desk's
        // own origin, the wrist must be between 0.79 and 0.85 high, wherever the desk stands and
        // however it is turned.
        const Vec3 wrist(accountant->Owner().Get<Engine::Animator>()->BoneToWorld(hand)[3]);
        EXPECT_NEAR(desk.PointToLocal(wrist).y, 0.82f, 0.03f) << "on the keys, not under the desk";
    }
    Profile().UpdatePocketMoneyCount(5000, false);
    // With an accountant, the tax is one percent of the 5000 earned. The evening then takes 50 for
    // tax and 60 for his wage from 6000, which leaves 5890.
    EXPECT_EQ(OfficeBooks::Instance->TaxDue(), 50);
    WorldEvents::OnDayEnd();
    EXPECT_EQ(Money(), 6000 - 50 - 60);

    const auto& hired = *OfficeBooks::Instance->Accountant();
    // He is dismissed and hired again before a frame has passed, so there must not be a second
    // accountant beside the first.
    OfficeBooks::Instance->DismissAccountant();
    OfficeBooks::Instance->HireAccountant(hired);
    Frames(2);
    EXPECT_EQ(Scenes::FindAll<Hollwick::Accountant>().size(), 1) << "he sits down again";
    OfficeBooks::Instance->DismissAccountant();
    // The new day starts the tax afresh. Of the 1000 earned on it, two percent are 20, and the
    // 5000 of the day before no longer count: 5890 + 1000 - 20 = 6870.
    WorldEvents::OnNextDayStarted();
    WorldEvents::ShopOpens();
    Profile().UpdatePocketMoneyCount(1000, false);
    WorldEvents::OnDayEnd();
    EXPECT_EQ(Money(), 6890 - 20) << "the town takes two percent, and nobody is paid";
    EXPECT_TRUE(PlayUntil([] { return !Scenes::FindFirst<Hollwick::Accountant>(); }, 60)) << "he goes home";
}

TEST_F(TownStaffTest, CollectorBringsExactlyTheRentTenantsOwe) {
    auto& market = *Hollwick::HouseMarket::Instance;
    ASSERT_FALSE(market.Houses().empty());
    auto& house = *market.Houses().front();
    market.Let(house, 200, 30, 1, Hollwick::TenantType::Normal);
    // Searches for the collector on each call, as another one may have come since. There must be
    // one, or the result cannot be used.
    const auto showsMoney = [] { return Scenes::FindFirst<Hollwick::RentCollector>()->indicator->ActiveSelf(); };
    OfficeBooks::Instance->HireRentCollector();
    OfficeBooks::Instance->HireRentCollector();
    ASSERT_EQ(OfficeBooks::Instance->workers.rentCollectorData.size(), 1) << "there is room for one";
    EXPECT_FALSE(PlayUntil(showsMoney, 1)) << "nobody owes any";
    // Two unpaid rents of 200 make the 400 that raise the balance from 1000 to 1400 below.
    house.unpaidRentCount = 2;
    EXPECT_TRUE(PlayUntil(showsMoney, 1));
    auto& plot = *Hollwick::HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(house.houseInfo.houseNo);
    // The tenant has to be generated before plot.people is used. His own sign for unpaid rent must
    // go out when the collector hands over the money, not earlier.
    plot.GenerateTenant();
    const auto& rentIsDue = *plot.people->Get<Hollwick::HousePeopleController>()->indicator;
    EXPECT_TRUE(rentIsDue.ActiveSelf());

    StandBefore(Scenes::FindFirst<Hollwick::RentCollector>()->Owner(), 1.2f);
    Press("interact");
    Play(0.6f);
    TakePicture("rent-collector");
    EXPECT_EQ(Money(), 1000);
    Press("answer 1");
    Frames(2);
    EXPECT_EQ(Money(), 1400);
    EXPECT_EQ(house.OwedRent(), 0);
    EXPECT_FALSE(rentIsDue.ActiveSelf());
    EXPECT_TRUE(IsFree());
    // The staff is brought up to date by hand while the collector is still on his way out, the
    // moment at which a second one could appear.
    OfficeBooks::Instance->OnStaffChanged();
    EXPECT_EQ(Scenes::FindAll<Hollwick::RentCollector>().size(), 1) << "nobody comes in his place while he leaves";
    EXPECT_TRUE(PlayUntil([] { return !Scenes::FindFirst<Hollwick::RentCollector>(); }, 60));
    // The opening of the shop brings him back for a new round. This time nothing is owed, and he
    // must leave in the same way without money.
    WorldEvents::ShopOpens();
    Play(0.5f);
    StandBefore(Scenes::FindFirst<Hollwick::RentCollector>()->Owner(), 1.2f);
    Press("interact");
    Play(0.6f);
    EXPECT_FALSE(showsMoney());
    Press("answer 1");  // he has collected nothing
    Frames(2);
    OfficeBooks::Instance->OnStaffChanged();
    EXPECT_EQ(Scenes::FindAll<Hollwick::RentCollector>().size(), 1) << "nor is he there twice";
}

TEST_F(TownStaffTest, CollectorDoesOnePaidRoundADayEvenIfHeIsDismissed) {
    auto& books = *OfficeBooks::Instance;
    // Lets two frames pass before it counts, so that the last hiring or dismissal has taken
    // effect.
    const auto collectors = [this] {
        Frames(2);
        return Scenes::FindAll<Hollwick::RentCollector>();
    };
    books.HireRentCollector();
    books.DismissRentCollector(0);
    EXPECT_EQ(books.workers.GetDailyWorkerSalaries(), 0) << "he has brought nothing yet";
    books.HireRentCollector();
    // The wage is read before the round, while he is hired, and serves as the measure for what
    // follows.
    const int wage = books.workers.GetDailyWorkerSalaries();
    StandBefore(collectors().at(0)->Owner(), 1.2f);
    Press("interact");
    Play(0.6f);
    Press("answer 1");
    // Once he has done his round, the wage is owed: a dismissal must not save it, and hiring him
    // again must not add a second one. The second pass shows that nothing piles up.
    for (int i = 0; i < 2; ++i) {
        books.DismissRentCollector(0);
        EXPECT_EQ(books.workers.GetDailyWorkerSalaries(), wage);
        books.HireRentCollector();
        EXPECT_EQ(books.workers.GetDailyWorkerSalaries(), wage);
        EXPECT_EQ(collectors().size(), 1) << "on his way home";
    }
    WorldEvents::ShopOpens();
    EXPECT_EQ(collectors().size(), 1) << "for the next round";
}

TEST_F(TownStaffTest, CollectorDoesNotVanishBeforeThePlayersEyes) {
    OfficeBooks::Instance->HireRentCollector();
    Frames(2);
    auto& collector = *Scenes::FindFirst<Hollwick::RentCollector>();
    StandBefore(collector.Owner(), 1.2f);
    Press("interact");
    Play(0.6f);
    Press("answer 1");
    // The player moves to a place from which he can follow the collector with his eyes. SeeOff
    // then returns the last distance, which must be more than 25 metres.
    Trekmont::Player::LocalPlayer()->characterMotor->Teleport(Scenes::FindObject("office")->PointToWorld({5, 0.1f, 2}));
    EXPECT_GT(SeeOff(collector.Owner()), 25);
}

TEST_F(TownStaffTest, CollectorSkipsTenantsWhoRefusedAnotherCollector) {
    auto& market = *Hollwick::HouseMarket::Instance;
    for (const int houseNo : {41, 42, 43, 61}) market.TryBuy(houseNo, 0, false);
    for (const auto& house : market.Houses()) {
        // The houses bought above are three with rascals, 41 to 43, and one with a payer, 61. The
        // 400 expected below are two rents of 200, so a house that the player had already is among
        // the payers.
        const bool pays = house->houseInfo.houseNo > 50;
        market.Let(*house, 200, 30, 1, pays ? Hollwick::TenantType::Normal : Hollwick::TenantType::Rascal);
        house->unpaidRentCount = 1;
    }
    // Both collectors are written straight into the list, because HireRentCollector has room for
    // just one here.
    for (int i = 0; i < 2; ++i) OfficeBooks::Instance->workers.rentCollectorData.emplace_back(90, 3, i, i);
    OfficeBooks::Instance->OnStaffChanged();
    Profile().BeginWith(0);
    const auto collectors = Scenes::FindAll<Hollwick::RentCollector>();
    ASSERT_EQ(collectors.size(), 2);
    for (const int money : {0, 400}) {
        // The expected balance also chooses the collector: 0 means the first, who brings nothing,
        // and 400 the second, who does not waste his round on those who refused the first.
        StandBefore(collectors[money ? 1 : 0]->Owner(), 1.1f);
        Press("interact");
        Play(0.6f);
        Press("answer 1");
        Frames(2);
        EXPECT_EQ(Money(), money);
    }
}

TEST_F(TownStaffTest, HiredCollectorStaysWhenOthersLeave) {
    auto& books = *OfficeBooks::Instance;
    // Each new collector is drawn while the one before is already in the list, which is what lets
    // the two differ.
    for (int i = 0; i < 2; ++i) books.workers.rentCollectorData.push_back(books.workers.NextRentCollector());
    books.OnStaffChanged();
    const auto collectors = Scenes::FindAll<Hollwick::RentCollector>();
    const auto name = collectors.at(1)->DescriptionText().Read();
    const bool isMale = collectors.at(1)->isMale;
    EXPECT_NE(name, collectors.at(0)->DescriptionText().Read());
    // The second collector moves up to the front of the list. His name and looks must belong to
    // him and not to his place in it.
    books.DismissRentCollector(0);
    Frames(2);
    const auto* left = Scenes::FindFirst<Hollwick::RentCollector>();
    EXPECT_EQ(left->DescriptionText().Read(), name);
    EXPECT_EQ(left->isMale, isMale);

    Hollwick::AccountantUI::Instance->OpenUI(*Scenes::FindFirst<Hollwick::AccountantTable>());
    Play(0.5f);
    TakePicture("rent-collectors");
    const auto cards = Scenes::FindAll<Hollwick::FaceCard>();
    // His name must be on exactly one card, so he is not offered for hire while he works for the
    // player.
    const auto isHis = [&](const auto* card) { return card->name->Text() == name; };
    EXPECT_EQ(std::ranges::count_if(cards, isHis), 1);
}

TEST_F(TownStaffTest, AllSixCollectorsCome) {
    // Gives the records the numbers 0 to 5 and leaves the rest at the defaults. All six must then
    // be in the town together after a single update.
    for (int i = 0; i < 6; ++i) OfficeBooks::Instance->workers.rentCollectorData.emplace_back().rentCollectorID = i;
    OfficeBooks::Instance->OnStaffChanged();
    EXPECT_EQ(Scenes::FindAll<Hollwick::RentCollector>().size(), 6);
}

}  // namespace
}  // namespace Velmora
