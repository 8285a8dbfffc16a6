#include "legacy/Game/Coins/CoinUIParent.h"

#include <algorithm>
#include <numeric>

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

/// The mean of the prices from one to another, both included; a dash when the first one isn't there yet.
std::string CalculateAvarege(const Coin& coin, int from, int to) {
    const auto& prices = coin.coinDayDatas;
    const auto begin = prices.begin() + std::min<std::ptrdiff_t>(from, std::ssize(prices));
    const auto end = prices.begin() + std::min<std::ptrdiff_t>(to + 1, std::ssize(prices));
    if (begin == end) return "-";
    return Price(std::accumulate(begin, end, 0.0f) / static_cast<float>(end - begin));
}

}  // namespace

void CoinUIParent::OnWake() {
    buyButton->OnClick.Add(this, &CoinUIParent::BuyButtonClicked);
    sellButton->OnClick.Add(this, &CoinUIParent::SellButtonClicked);
    coinName->OnClick.Add(this, [this] { coinMarket->Choose(coinID); });
}

void CoinUIParent::Setup(int index) {
    coinID = index;
    const auto& coin = PlayerDatabase::Instance()->coins[static_cast<std::size_t>(index)];
    const auto samples = coin.coinDayDatas.size();
    coinName->SetText({"Coins", coin.coinName});
    oneDayavarege->SetText(CalculateAvarege(coin, 0, 7));
    twoDayavarege->SetText(samples > 8 ? CalculateAvarege(coin, 7, 15) : "-");
    thereDayavarege->SetText(samples > 16 ? CalculateAvarege(coin, 15, 23) : "-");
}

/// The profile may be another one by now.
bool CoinUIParent::HasCoin() const {
    return static_cast<std::size_t>(coinID) < PlayerDatabase::Instance()->coins.size();
}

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

bool CoinUIParent::CheckBuyStatus() const { return PlayerDatabase::Instance()->money > TheCoin().nowValue; }

bool CoinUIParent::CheckSellStatus() const { return TheCoin().walletCount > 0; }

void CoinUIParent::BuyButtonClicked() {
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
