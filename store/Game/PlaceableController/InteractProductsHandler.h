#pragma once

#include "framework/Abilities/IProductsHandler.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/_Core/CharacterBehaviour.h"
#include "store/Game/PlaceableController/ProductsInHandEvents.h"
#include "store/Game/Products/ProductStack.h"

namespace Engine {
class Template;
}

namespace Velmora::Game {

class Carryable;
class ProductsHandlerInfo;

/// The player's hands: a pile of products on an invisible tray, which he carries like any other object. He fills
/// displays from it, throws products away, or puts the whole pile down in build mode.
class InteractProductsHandler : public Trekmont::CharacterBehaviour,
                                public IProductsHandler,
                                public ProductsInHandEvents {
public:
    Trekmont::SoundPlayer takeProductsSound;
    Trekmont::SoundPlayer throwProductsSound;
    Trekmont::SoundPlayer fillPlacebaleAreaSound;
    Engine::Ref<const Engine::Template> handler;  // the tray
    ProductStack stack;

    void FillPlaceableandCarryable(ProductsInfo& product, PlaceableAreaController& box) override;
    void TakeProductsToFillPlaceableAndCarryable(ProductsInfo& product, PlaceableAreaController& box) override;
    void StartFillable() override;
    void GetProducts(ProductsInfo& product) override;
    void FillPlaceableArea(PlaceableInteractInfo& slot, PlaceableAreaController& area) override;
    void TakeProductsFromPlaceableArea(ProductsInfo& product, PlaceableInteractInfo& slot) override;
    void StopFillable() override;
    int CollectedProductsCount() const override { return stack.Count(); }
    bool IsCapacityFull(const ProductsInfo& product) override;
    void SendProductsToTrash(TrashBoxController& bin) override;
    bool IsActive() const override { return isActive; }
    Trekmont::SoundPlayer& TakeProductsSound() override { return takeProductsSound; }
    ProductsInfo* CurrentProduct() const override { return stack.Top(); }
    /// A display has taken the top product.
    void MoveProductsToPlaceableArea();

    void OnEnable() override;

private:
    void MakeTray();
    bool Fits(const ProductsInfo& product) const;
    void PutOnTop(ProductsInfo& product);
    /// Removes the tray with the last product.
    void TopHasLeft();
    void Announce() const;
    /// Lifts a pile too low to be seen, and lowers one that would hide what he aims at. Once put down, it stands on its
    /// tray.
    void FitArms() const;
    void ThrowButtonClick();
    Engine::Sequence Dispose(Engine::Ref<ProductsInfo> product, Engine::Ref<TrashBoxController> bin);

    // While the whole pile is being set down:
    void BeginSettingDown();
    void TakeUpAgain();
    void SetDown();

    Engine::Ref<Carryable> currentCarryObj;
    Engine::Ref<ProductsHandlerInfo> productsHandlerInfo;
    bool isActive = false;
    float takesAgainAt = 0;  // the tap that has just filled a display must not take the product back
};

}  // namespace Velmora::Game
