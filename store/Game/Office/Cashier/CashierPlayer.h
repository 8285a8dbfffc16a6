#pragma once

#include "engine/physics/Layers.h"
#include "framework/Abilities/ICashierPlayer.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/Input/Focus.h"
#include "framework/_Core/CharacterBehaviour.h"
#include "store/Game/Office/Cashier/CashierEvents.h"
#include "store/Game/Products/ProductPlace.h"

namespace Velmora::Game {

class ProductsInfo;

/// Lets the player work at a register: he taps each product on the counter, then takes the money.
class CashierPlayer : public Trekmont::CharacterBehaviour, public ICashierPlayer, public CashierEvents {
public:
    Trekmont::SoundPlayer soldSound;
    Trekmont::SoundPlayer scannerSound;
    Engine::LayerMask modelLayerMask = Engine::MaskOf(Engine::Layers::CounterActive);

    void PlayerEnteredCashier(CashierController& cashier) override;
    void PlayerExitOnCashier() override;
    CashierController* CashierBase() const override { return cashierBase.Get(); }
    bool CanCompleteOrder() const override;
    const ProductsInfo* NextToScan() const override;
    void CompleteOrderButtonClick();

    void OnEnable() override;
    void OnFrame() override;

private:
    /// Prevents scanning or selling twice with one tap.
    bool IsReady() const;
    void Rest();
    ProductsInfo* ProductAt(Engine::Vec2 aim) const;
    void Scan(ProductsInfo& product);
    /// Makes unscanned products reachable while he sits there.
    void MoveGoods(ProductPlace from, ProductPlace to) const;

    Engine::Ref<CashierController> cashierBase;  // none while he isn't seated
    Trekmont::Focus::Hold focus;
    float lastButtonDownTime = 0;
};

}  // namespace Velmora::Game
