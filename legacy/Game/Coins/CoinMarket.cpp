#include "legacy/Game/Coins/CoinMarket.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/UISystem/ReadingSide.h"
#include "legacy/Game/Coins/CoinUIParent.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Velmora::Game::PlayerDatabase;

void CoinMarket::OnEnable() { WhileEnabled(OnRepriced, this, &CoinMarket::ShowCoins); }

void CoinMarket::OpenUI() {
    ComputerWindowTab::OpenUI();
    while (coinsList.size() < PlayerDatabase::Instance()->coins.size()) {
        auto& row = *Trekmont::UISystem::ReadingSide::Make(*coinPrefab, *parentCoins).Get<CoinUIParent>();
        row.coinMarket = *this;
        coinsList.emplace_back(row);
    }
    ShowCoins();
}

void CoinMarket::ShowCoins() {
    const auto count = std::min(coinsList.size(), PlayerDatabase::Instance()->coins.size());
    for (std::size_t i = 0; i < count; ++i) coinsList[i]->Setup(static_cast<int>(i));
    Choose(chosen);
}

void CoinMarket::Choose(int coin) {
    chosen = coin;
    for (const auto& row : coinsList) row->SetChosen(row->CoinID() == coin);
    ShowCourse();
}

void CoinMarket::ShowCourse() const {
    const auto& coins = PlayerDatabase::Instance()->coins;
    if (static_cast<std::size_t>(chosen) >= coins.size()) return;
    const auto& coin = coins[static_cast<std::size_t>(chosen)];
    courseName->SetText({"Coins", coin.coinName});
    const auto& prices = coin.coinDayDatas;
    const float highest = prices.empty() ? 1 : std::max(0.01f, *std::ranges::max_element(prices));
    const float height = courseArea->LaidSize().y;
    const auto missing = course.size() - std::min(prices.size(), course.size());
    for (std::size_t i = 0; i < course.size(); ++i) {
        auto& column = *course[i];
        column.SetActive(i >= missing);
        if (i < missing) continue;
        auto& rect = *column.Get<Engine::Rect>();
        rect.size.y = std::max(6.0f, prices[i - missing] / highest * height);
    }
}

}  // namespace Hollwick
