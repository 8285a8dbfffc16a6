#pragma once

#include "framework/Interaction/Interactable.h"

namespace Velmora::Game {

class ProductsInfo;

/// A hanger in a fitting room. What hangs on it is its child.
class FittingRoomAsk : public Trekmont::Interactable {
public:
    bool HangarIsFull() const;
    ProductsInfo* CurrentProductsInfo() const { return currentProductsInfo.Get(); }
    void OnAddedProduct();
    /// Can be aimed at.
    void SetReachable(bool value);

    void OnHoverStart(Trekmont::ICharacter& character) override;
    void OnHoverEnd(Trekmont::ICharacter& character) override;
    void OnInteract(Trekmont::ICharacter& character) override;

private:
    Engine::Ref<ProductsInfo> currentProductsInfo;
};

}  // namespace Velmora::Game
