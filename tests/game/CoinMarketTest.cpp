/*
 * Trades coins at the player's computer at home and checks how the market sets its prices. The
 * trading tests press the page's buttons; the others change the clock or the profile's coins and
 * let the market react. The state they share is the profile's coin list, with the number owned,
 * the present and the target price and the samples of past prices.
 */
#include <algorithm>

#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Coins/CoinsController.h"
#include "legacy/Game/Computer/OfficeComputer.h"
#include "store/UI/TopInfo/PlayerInfoUI.h"
#include "store/Utility/EventManager.h"
#include "tests/game/TownPlayTest.h"

namespace Hollwick {
namespace {

class CoinMarketTest : public Velmora::TownPlayTest {};

TEST_F(CoinMarketTest, OneClickTradesOneCoin) {
    // Enough for one coin at about 39.4, which leaves about 10.3 and so can't pay for a second.
    Profile().BeginWith(49.7);
    SitDownAt<OfficeComputer>(&GoHome());
    Press("CoinMarketButton");
    Play(0.2f);
    Press("buy coin");
    Play(0.2f);
    EXPECT_EQ(Profile().coins[0].walletCount, 1);
    EXPECT_NEAR(Profile().money, 49.7 - 39.4, 0.1);
    const auto& shown = *Engine::Scenes::FindFirst<Velmora::UI::TopUI::PlayerInfoUI>()->priceText;
    EXPECT_EQ(shown.Text(), "$10") << "never more than he can spend";
    Press("buy coin");
    Play(0.2f);
    EXPECT_EQ(Profile().coins[0].walletCount, 1) << "he can't pay another one";
    Press("sell coin");
    Play(0.2f);
    // Selling from an empty wallet must change neither the count nor the money.
    Press("sell coin");
    Play(0.2f);
    EXPECT_EQ(Profile().coins[0].walletCount, 0);
    EXPECT_NEAR(Profile().money, 49.7, 0.2);
    TakePicture("coins");
}

TEST_F(CoinMarketTest, QuickClicksTradeOneCoinEach) {
    SitDownAt<OfficeComputer>(&GoHome());
    Press("CoinMarketButton");
    Play(0.2f);
    for (const auto& [button, coins] : {std::pair("buy coin", 3), {"sell coin", 0}}) {
        // The place is read once and the taps follow each other without further play, so a click
        // that is lost or counted twice shows in the number of coins.
        const auto place = Engine::Scenes::FindObject(button)->Get<Engine::Rect>()->ScreenPosition();
        for (int i = 0; i < 3; ++i) Tap(place);
        EXPECT_EQ(Profile().coins[0].walletCount, coins);
    }
}

TEST_F(CoinMarketTest, OldSavedGameGetsTheMarketsCoins) {
    Profile().coins.clear();
    Velmora::EventManager::OnPlayerDatabaseLoad();
    EXPECT_EQ(Profile().coins.size(), 4);
}

TEST_F(CoinMarketTest, CoinPricesGetANewTargetEveryThreeHours) {
    auto& clock = *Trekmont::WorldManagement::WorldManager::Instance;
    auto& coin = Profile().coins[0];
    const auto samples = coin.coinDayDatas.size();
    // Returns the samples added since the test began, not since the last call. That is why 1 is
    // expected twice at 15 o'clock.
    const auto until = [&](int hour, float seconds = 0.1f) {
        clock.SetHour(hour);
        Play(seconds);
        return coin.coinDayDatas.size() - samples;
    };
    EXPECT_EQ(until(10), 0);
    EXPECT_EQ(until(12), 0) << "the hour before was left too early";
    constexpr float TenMinutes = 10;
    EXPECT_EQ(until(13, TenMinutes), 0);
    EXPECT_EQ(until(15), 1);
    const float before = coin.nowValue;
    EXPECT_EQ(until(15, 5), 1);
    EXPECT_NE(coin.nowValue, before) << "it drifts";
}

TEST_F(CoinMarketTest, CoinPriceNeverExceedsTenTimesItsStartingPrice) {
    auto& market = *Engine::Scenes::FindFirst<CoinsController>();
    // Both the price and a past sample are far above the limit. The first round below checks them
    // right after loading, before the market has run.
    for (auto& coin : Profile().coins) coin.nowValue = coin.coinDayDatas[0] = 1e6f;  // as in an old game
    Velmora::EventManager::OnPlayerDatabaseLoad();
    for (int prices = 0; prices < 500; ++prices) {
        for (std::size_t i = 0; i < market.firstCoins.size(); ++i) {
            auto& coin = Profile().coins[i];
            const float most = 10 * market.firstCoins[i].nowValue;
            ASSERT_LE(std::max(coin.nowValue, std::ranges::max(coin.coinDayDatas)), most);
            ASSERT_GT(coin.nowValue, 0);
            // Jumping to the target makes the next one start from there, so rises can add up over
            // 500 rounds without waiting for the price to drift.
            if (prices) coin.nowValue = coin.targetValue;  // the price has reached its target
        }
        // Changing between two hours lets the market see another hour at each call, without
        // playing the time between.
        for (const int hour : {1, 3}) {
            Profile().hourValue = static_cast<float>(hour);
            Profile().munitesValue = 6;
            market.OnFrame();
        }
    }
}

}  // namespace
}  // namespace Hollwick
