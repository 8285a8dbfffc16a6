#pragma once

#include "framework/Pooling/IPoolObjectReset.h"
#include "store/Game/Furniture/FurnitureInteract.h"

namespace Velmora::Game {

class CardboardOpener;

/// A piece of furniture in its box. It can be sold unopened, for half its price.
class CardboardBoxInteract : public FurnitureInteract, public Trekmont::IPoolObjectReset {
public:
    Engine::Wording GetSellButtonText() const;
    void SellFurniture();
    void UpdateSellInfo();

    void OnInteractThirdButton(Trekmont::ICharacter& character) override;
    void ResetWhenSendingPool() override;
    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;

private:
    Engine::Ref<CardboardOpener> cardboardOpener;
    int sellPrice = 0;
};

}  // namespace Velmora::Game
