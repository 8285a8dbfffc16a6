#pragma once

#include "framework/Pooling/IPoolObjectReset.h"
#include "store/Game/Furniture/FurnitureInteract.h"

namespace Velmora::Game {

class CardboardOpener;

/// A furniture box can also be sold unopened, for half of what the furniture costs.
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
