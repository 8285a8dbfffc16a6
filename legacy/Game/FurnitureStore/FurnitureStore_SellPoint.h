#pragma once

#include "framework/Interaction/Interactable.h"

namespace Hollwick {

class HouseFurniturePortable;

/// Buys back the furniture that the player brings, for half its price.
class FurnitureStore_SellPoint : public Trekmont::Interactable {
public:
    FurnitureStore_SellPoint();
    void OnHoverStart(Trekmont::ICharacter& character) override;
    void OnInteract(Trekmont::ICharacter& character) override;

private:
    static int PriceOf(const HouseFurniturePortable& brought);
};

}  // namespace Hollwick
