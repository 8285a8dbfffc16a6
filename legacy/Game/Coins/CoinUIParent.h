#pragma once

#include "engine/core/Ref.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine
namespace Velmora::Game {
class Coin;
}

namespace Hollwick {

class CoinMarket;

/// A coin of the market: its mean price on each of the last days, the current one, and how much the player holds.
class CoinUIParent : public Engine::Component {
public:
    Engine::Ref<Engine::Button> coinName;  // shows its chart
    Engine::Ref<Engine::Label> walletCount, oneDayavarege, twoDayavarege, thereDayavarege, coinValue;
    Engine::Ref<Engine::Button> buyButton, sellButton;
    Engine::Ref<CoinMarket> coinMarket;

    int CoinID() const { return coinID; }
    void Setup(int index);
    void SetChosen(bool value) const;

    void OnWake() override;
    void OnFrame() override;

private:
    bool HasCoin() const;
    Velmora::Game::Coin& TheCoin() const;
    void RefleshWallet() const;
    bool CheckBuyStatus() const;
    bool CheckSellStatus() const;
    void BuyButtonClicked();
    void SellButtonClicked();

    int coinID = 0;
};

}  // namespace Hollwick
