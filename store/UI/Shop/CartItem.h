#pragma once

#include <string>

namespace Velmora::Data {
struct Picture;
}
namespace Velmora::Data::Furnitures {
struct FurnitureData;
}
namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Game::PC {

/// One line of the cart: packs of a product, or pieces of furniture.
struct CartItem {
    bool isProduct = false;
    bool isFurniture = false;
    std::string specialId;
    int count = 0;

    // The current entries in the catalogue: a shirt designed by the player can become a dress while it is in the cart.
    const Data::Products::ProductData& ProductData() const;
    const Data::Furnitures::FurnitureData& FurnitureData() const;
    const Data::Picture& Icon() const;
    int GemPrice() const;
};

}  // namespace Velmora::Game::PC
