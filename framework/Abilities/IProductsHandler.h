#pragma once

#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {
class SoundPlayer;
}

namespace Velmora::Game {

class PlaceableAreaController;
class PlaceableInteractInfo;
class ProductsInfo;
class TrashBoxController;

/// The player's hands: a stack of products, which fills displays.
class IProductsHandler : public virtual Trekmont::ICharacterModule {
public:
    /// From the floor into the carried storage box.
    virtual void FillPlaceableandCarryable(ProductsInfo& product, PlaceableAreaController& box) = 0;
    /// From a display into the carried storage box.
    virtual void TakeProductsToFillPlaceableAndCarryable(ProductsInfo& product, PlaceableAreaController& box) = 0;
    virtual void StartFillable() = 0;
    virtual void GetProducts(ProductsInfo& product) = 0;
    virtual void FillPlaceableArea(PlaceableInteractInfo& slot, PlaceableAreaController& area) = 0;
    virtual void TakeProductsFromPlaceableArea(ProductsInfo& product, PlaceableInteractInfo& slot) = 0;
    virtual void StopFillable() = 0;
    virtual int CollectedProductsCount() const = 0;
    /// Tells the player if they are.
    virtual bool IsCapacityFull(const ProductsInfo& product) = 0;
    virtual void SendProductsToTrash(TrashBoxController& bin) = 0;
    virtual bool IsActive() const = 0;
    virtual Trekmont::SoundPlayer& TakeProductsSound() = 0;

    /// The top one; none when they are empty.
    virtual ProductsInfo* CurrentProduct() const = 0;
};

}  // namespace Velmora::Game
