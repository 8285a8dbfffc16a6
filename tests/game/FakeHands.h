/*
 * Lets a test hand products to a placeable area and take them back through the handler interface
 * that the area expects. What is taken goes onto a ProductStack, and the top of that pile is what
 * gets offered to a slot. Calls that start or stop filling, or send products to the trash, do
 * nothing.
 */
#pragma once

#include "engine/scene/SceneObject.h"
#include "framework/Abilities/IProductsHandler.h"
#include "framework/Audio/SoundPlayer.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductStack.h"
#include "store/Game/Products/ProductsInfo.h"

namespace Velmora::Game {

/// A player's pile of products, without the player.
class FakeHands : public Engine::Component, public IProductsHandler {
public:
    // Set by a test to make the hands claim that they are full. It is only an answer: GetProducts
    // still puts products on the pile.
    bool full = false;

    void FillPlaceableandCarryable(ProductsInfo& product, PlaceableAreaController& box) override {
        // The product goes to the first slot's info, so the area must have at least one.
        box.placeableInteractInfoList[0]->MoveProductsToPlaceableAndCarryable(product);
    }
    void TakeProductsToFillPlaceableAndCarryable(ProductsInfo& product, PlaceableAreaController& box) override {
        FillPlaceableandCarryable(product, box);
    }
    void StartFillable() override {}
    void GetProducts(ProductsInfo& product) override {
        pile.productsPoint = Owner();
        pile.Put(product);
    }
    void FillPlaceableArea(PlaceableInteractInfo& slot, PlaceableAreaController& area) override {
        // An empty pile has no top, and then the area isn't asked at all. Otherwise the area
        // decides what becomes of the product.
        if (auto* product = pile.Top()) area.Take(*product, slot);
    }
    void TakeProductsFromPlaceableArea(ProductsInfo& product, PlaceableInteractInfo&) override { GetProducts(product); }
    void StopFillable() override {}
    int CollectedProductsCount() const override { return pile.Count(); }
    bool IsCapacityFull(const ProductsInfo&) override { return full; }
    void SendProductsToTrash(TrashBoxController&) override {}
    bool IsActive() const override { return true; }
    Trekmont::SoundPlayer& TakeProductsSound() override { return sound; }
    ProductsInfo* CurrentProduct() const override { return pile.Top(); }

private:
    ProductStack pile;
    Trekmont::SoundPlayer sound;
};

}  // namespace Velmora::Game
