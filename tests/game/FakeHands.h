#pragma once

#include <vector>

#include "engine/scene/SceneObject.h"
#include "framework/Abilities/IProductsHandler.h"
#include "framework/Audio/SoundPlayer.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"

namespace Velmora::Game {

/// A pile without a player below it.
class FakeHands : public Engine::Component, public IProductsHandler {
public:
    std::vector<Engine::Ref<ProductsInfo>> pile;
    bool full = false;

    void FillPlaceableandCarryable(ProductsInfo& product, PlaceableAreaController& box) override {
        box.placeableInteractInfoList[0]->MoveProductsToPlaceableAndCarryable(product);
    }
    void TakeProductsToFillPlaceableAndCarryable(ProductsInfo& product, PlaceableAreaController& box) override {
        product.placeableAreaController->SetProductsPlaceableAreaToHandler(product, *product.placeableInteractInfo);
        FillPlaceableandCarryable(product, box);
    }
    void StartFillable() override {}
    void GetProducts(ProductsInfo& product) override {
        product.SetLoose(false);
        product.Owner().SetParent(&Owner());
        pile.push_back(product);
    }
    void FillPlaceableArea(PlaceableInteractInfo& slot, PlaceableAreaController& area) override {
        area.PlaceableChecker(slot, this, nullptr);
    }
    void TakeProductsFromPlaceableArea(ProductsInfo& product, PlaceableInteractInfo& slot) override {
        slot.placeableAreaController->SetProductsPlaceableAreaToHandler(product, slot);
        GetProducts(product);
    }
    void StopFillable() override {}
    int CollectedProductsCount() const override { return static_cast<int>(pile.size()); }
    bool IsCapacityFull(const ProductsInfo&) override { return full; }
    void SendProductsToTrash(TrashBoxController&) override {}
    bool IsActive() const override { return true; }
    Trekmont::SoundPlayer& TakeProductsSound() override { return sound; }
    ProductsInfo* CurrentProduct() const override { return pile.empty() ? nullptr : pile.back().Get(); }
    void MoveProductsToPlaceableArea() override { pile.pop_back(); }

private:
    Trekmont::SoundPlayer sound;
};

}  // namespace Velmora::Game
