#pragma once

#include "store/ScriptableObjects/Furnitures/FurnitureData.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game::PC {

/// One line of the cart: packs of a product, or pieces of furniture.
struct CartItem {
    bool isProduct = false;
    bool isFurniture = false;
    Data::Products::ProductData productData;
    Data::Furnitures::FurnitureData furnitureData;
    int count = 0;

    const std::string& SpecialId() const { return isProduct ? productData.specialId : furnitureData.specialId; }
    const Data::Picture& Icon() const { return isProduct ? productData.marketIcon : furnitureData.marketIcon; }
    int GemPrice() const { return isProduct ? productData.gemPrice : furnitureData.gemPrice; }
};

}  // namespace Velmora::Game::PC
