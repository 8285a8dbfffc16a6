#pragma once

#include "framework/Interaction/Interactable.h"

namespace Velmora::Game {

class ProductsInfo;

/// A hanger in a fitting room. The garment on it is its child.
class FittingRoomAsk : public Trekmont::Interactable {
public:
    /// Can also be used with products in the hands.
    FittingRoomAsk() { interactType = Trekmont::InteractionType::Collectable; }

    bool HangarIsFull() const;
    int ProductCount() const;
    ProductsInfo* CurrentProductsInfo() const { return currentProductsInfo.Get(); }
    void OnAddedProduct(ProductsInfo& product);
    /// An empty hanger can't be aimed at.
    void UpdateReach();

    void OnHoverStart(Trekmont::ICharacter& character) override;
    void OnHoverEnd(Trekmont::ICharacter& character) override;
    void OnInteract(Trekmont::ICharacter& character) override;
    void OnStart() override;

private:
    void SetProduct(ProductsInfo* product);

    Engine::Ref<ProductsInfo> currentProductsInfo;
};

}  // namespace Velmora::Game
