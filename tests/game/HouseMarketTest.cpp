/*
 * Checks the rules of the housing market: what a house costs, how many customers its price
 * attracts, how the town's list of houses is built, and how rent and leases run by the day. The
 * fixture fills a small GameSettings with two houses and puts a WorldManager into a scene for
 * SetDay. The expected prices and rent days rest on the numbers in SetUp, so both have to change
 * together.
 */
#include <gtest/gtest.h>

#include "engine/scene/Scenes.h"
#include "engine/testing/PlayTest.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/House/HouseTransactionType.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/House/PurchasableHouseData.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/OfficeWorker/OfficeWorkerDataHolder.h"
#include "legacy/Game/People/CustomerSpawner.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {
namespace {

using Trekmont::WorldManagement::WorldManager;

class HouseMarketTest : public Engine::PlayTest {
protected:
    void SetUp() override {
        PlayTest::SetUp();
        settings.houseInfos.resize(2);
        settings.houseInfos[0].buyPricePercent = 1;
        settings.houseInfos[0].comissionPricePercent = 2;
        settings.houseInfos[1] = settings.houseInfos[0];
        settings.houseInfos[1].haveGarage = HouseGarageStatus::NoGarage;
        settings.mainAmount = 1000;
        settings.rentCollectionDay = 3;
        settings.sellOfferRatio = settings.rentOfferRatio = 10;
        settings.Initialize();
        Engine::Scenes::Add("clock").Add<WorldManager>();
    }
    static void SetDay(int day) { WorldManager::Instance->SetTotalDays(day); }

    GameSettings settings;
};

TEST_F(HouseMarketTest, PricesHousesByModelDirtAndGarage) {
    using enum HouseTransactionType;
    EXPECT_FLOAT_EQ(CustomerSpawner::GetHousePrice(Rent, 0, 0), 2200);
    EXPECT_FLOAT_EQ(CustomerSpawner::GetHousePrice(Rent, 1, 1), 1700);
    EXPECT_FLOAT_EQ(CustomerSpawner::GetHousePrice(Sell, 1, 0), 300'000);
    EXPECT_FLOAT_EQ(CustomerSpawner::GetHousePrice(Comission, 0, 0), 0);
}

TEST_F(HouseMarketTest, ExpensiveHousesAttractFewerCustomers) {
    // The count doesn't fall steadily with the rate: 0.5 gives 2, 0.55 gives 1 and 0.6 gives 2
    // again, while 0.95 and 1 give 0.
    const std::pair<float, int> expected[] = {{0, 3},    {0.2f, 2}, {0.5f, 2},  {0.55f, 1}, {0.6f, 2},
                                              {0.7f, 2}, {0.9f, 2}, {0.95f, 0}, {1, 0}};
    for (const auto& [rate, people] : expected)
        EXPECT_EQ(CustomerSpawnerDatas(7, rate).maxCustomerCount, people) << rate;
    EXPECT_FLOAT_EQ(CustomerSpawnerDatas(7, 1).customerSpawnTimer, 40);

    auto& spawner = Engine::Scenes::Add("spawner").Add<CustomerSpawner>();
    PlayerHouses house(settings.houseInfos[1], 0);
    house.houseModelIndex = 1;
    house.isOnSale = true;
    // 300,000 is also what GetHousePrice(Sell, 1, 0) has to return above. Asking exactly that
    // gives a rate of 0.5, between 0 for 100,000 and 1 for 400,000.
    for (const float price : {100'000.0f, 300'000.0f, 400'000.0f}) {
        house.onSalePrice = price;
        spawner.AddHouseToCustomerSpawnData(house);
    }
    EXPECT_FLOAT_EQ(spawner.customerSpawnDatas[0].expensivenessRate, 0);
    EXPECT_FLOAT_EQ(spawner.customerSpawnDatas[1].expensivenessRate, 0.5f);
    EXPECT_FLOAT_EQ(spawner.customerSpawnDatas[2].expensivenessRate, 1);

    // With a percentage of 0 the house has no worth to compare the 400,000 with. The rate must
    // then be 0, not the infinity or NaN of a division by zero.
    settings.houseInfos[1].buyPricePercent = 0;
    spawner.AddHouseToCustomerSpawnData(house);
    EXPECT_EQ(spawner.customerSpawnDatas[3].expensivenessRate, 0) << "worth nothing";
}

TEST_F(HouseMarketTest, TownIsBuiltOnceAndASingleHouseCannotBeSold) {
    PurchasableHouseData town;
    town.CreateHouseDataIfNull(41, true);
    town.CheckData();
    town.CheckData();
    ASSERT_EQ(town.houses.size(), 23u);
    for (const auto& house : town.houses) EXPECT_EQ(house->cannotBeSold, house->houseInfo.houseNo == 60);
    EXPECT_EQ(town.GetHouse(43), town.houses[2].get());
    EXPECT_EQ(town.GetHouse(44), nullptr);
}

TEST_F(HouseMarketTest, HouseTracksUnpaidRentAndLeaseDays) {
    PlayerHouses house(settings.houseInfos[0], 0);
    house.leasedDay = 10;
    SetDay(4);
    EXPECT_EQ(house.TimeLeftOnLease(), 6);
    SetDay(12);
    EXPECT_EQ(house.TimeLeftOnLease(), 0);

    // Paying sets the next rent day to today plus rentCollectionDay, 12 + 3 = 15. A missed rent
    // brings it back to today, 12, which is why the rent day has come.
    house.PaidAllRent();
    EXPECT_EQ(house.leasedDay, 15);
    house.AddUnpaidRentCount();
    house.AddUnpaidRentCount();
    EXPECT_EQ(house.unpaidRentCount, 2);
    EXPECT_EQ(house.leasedDay, 12);
    EXPECT_TRUE(house.RentDayHasCome());
    // The debt goes from 2 to 1 to 0 and stays there: a payment without debt must not make the
    // count negative or move day 15.
    for (const int owed : {1, 0, 0}) {
        house.PaidOneRent();
        EXPECT_EQ(house.unpaidRentCount, owed);
        EXPECT_EQ(house.leasedDay, 15);
    }
    house.AddUnpaidRentCount();

    house.onSalePrice = 5;
    house.tenantType = TenantType::Greedy;
    int ended = 0;
    Velmora::EventManager::OnEndHouseRent.Add(nullptr, [&ended](int) { ++ended; });
    house.EndTheRent();
    EXPECT_EQ(ended, 1);
    EXPECT_EQ(house.tenantType, TenantType::None);
    EXPECT_EQ(house.unpaidRentCount, 0);
    EXPECT_EQ(house.onSalePrice, 5) << "what it was offered for is remembered";
}

}  // namespace
}  // namespace Hollwick
