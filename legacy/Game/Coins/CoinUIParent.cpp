/*
 * Ties one row of the market to one coin by its index in the player's list. Setup fills in the
 * name and the daily means when the market asks; OnFrame follows the price and the wallet and
 * enables the buttons. Buying and selling change the coin's count and the player's money in
 * PlayerDatabase, where the next frame reads them again.
 */
#include "legacy/Game/Coins/CoinUIParent.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Coins/CoinMarket.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Velmora::Game::Coin;
using Velmora::Game::PlayerDatabase;

namespace {

std::string Price(float value) { return Engine::FormatNumber(value, "0.00"); }

std::string CalculateAvarege(const Coin& coin, int day) {
    const auto average = CoinMarket::DayAverage(coin, day);
    return average ? Price(*average) : "-";
}

}  // namespace

void CoinUIParent::OnWake() {
    buyButton->OnClick.Add(this, &CoinUIParent::BuyButtonClicked);
    sellButton->OnClick.Add(this, &CoinUIParent::SellButtonClicked);
    // coinID is read at the click, so a later Setup takes effect here too.
    coinName->OnClick.Add(this, [this] { coinMarket->Choose(coinID); });
}

void CoinUIParent::Setup(int index) {
    coinID = index;
    const auto& coin = PlayerDatabase::Instance()->coins[static_cast<std::size_t>(index)];
    coinName->SetText({"Coins", coin.coinName});
    // Day 0 is the oldest one kept; a day that has not begun shows a dash.
    oneDayavarege->SetText(CalculateAvarege(coin, 0));
    twoDayavarege->SetText(CalculateAvarege(coin, 1));
    thereDayavarege->SetText(CalculateAvarege(coin, 2));
}

/// The profile may have changed since.
bool CoinUIParent::HasCoin() const {
    return static_cast<std::size_t>(coinID) < PlayerDatabase::Instance()->coins.size();
}

// Looked up anew on each call, since the list can change; coinID must be within it.
Coin& CoinUIParent::TheCoin() const { return PlayerDatabase::Instance()->coins[static_cast<std::size_t>(coinID)]; }

void CoinUIParent::SetChosen(bool value) const {
    coinName->SetSelected(value);
    buyButton->style = value ? Engine::ControlStyle::Primary : Engine::ControlStyle::Plain;
}

void CoinUIParent::OnFrame() {
    if (!HasCoin()) return;
    coinValue->SetText(Price(TheCoin().nowValue));
    RefleshWallet();
    buyButton->SetInteractable(CheckBuyStatus());
    sellButton->SetInteractable(CheckSellStatus());
}

void CoinUIParent::RefleshWallet() const { walletCount->SetText(std::to_string(TheCoin().walletCount)); }

// Money equal to the price is not enough.
bool CoinUIParent::CheckBuyStatus() const { return PlayerDatabase::Instance()->money > TheCoin().nowValue; }

bool CoinUIParent::CheckSellStatus() const { return TheCoin().walletCount > 0; }

void CoinUIParent::BuyButtonClicked() {
    // The button's state dates from an earlier frame, so the test is repeated with the current
    // price.
    if (!CheckBuyStatus()) return;
    auto& coin = TheCoin();
    ++coin.walletCount;
    PlayerDatabase::Instance()->UpdatePocketMoneyCount(-coin.nowValue, true);
    Velmora::GAZumo::SendEvent("ComputerCryptoBuy");
}

void CoinUIParent::SellButtonClicked() {
    if (!CheckSellStatus()) return;
    auto& coin = TheCoin();
    --coin.walletCount;
    PlayerDatabase::Instance()->UpdatePocketMoneyCount(coin.nowValue, true);
    Velmora::GAZumo::SendEvent("ComputerCryptoSell");
}

}  // namespace Hollwick
