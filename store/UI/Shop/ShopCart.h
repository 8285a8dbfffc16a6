#pragma once

#include <vector>

#include "store/UI/Shop/CartItem.h"

namespace Velmora::Game::PC {

/// The player's next order, and its price.
class ShopCart {
public:
    static constexpr int MostUnits = 15;  // the load of one truck

    const std::vector<CartItem>& Items() const { return cartItems; }
    bool IsEmpty() const { return cartItems.empty(); }
    bool CartIsMax() const { return GetTotalItemCountInCart() >= MostUnits; }
    int GetTotalItemCountInCart() const;
    bool HasProductInCart() const;
    /// Past the end if it isn't in the cart.
    std::size_t LineOf(const std::string& specialId, bool isProduct) const;

    /// Adds one unit. Returns false and changes nothing if the cart is full.
    bool TryAddCountDress(const Data::Products::ProductData& product);
    bool TryAddCountFurniture(const Data::Furnitures::FurnitureData& furniture);
    bool AddUnit(std::size_t line);
    /// Removing the last unit removes the line.
    void RemoveUnit(std::size_t line);
    void RemoveAll(std::size_t line);

    /// In whole dollars; halves are rounded to even.
    int GetTotalCartPrice() const;
    int GetCargoPrice() const;
    int TotalPrice() const { return GetTotalCartPrice() + GetCargoPrice(); }
    int GetGemTotal() const;

    /// Call it after payment: the truck brings the order, its products count as stock from now on, and the cart is
    /// emptied.
    void Order();

private:
    bool Add(CartItem unit);

    std::vector<CartItem> cartItems;  // in the order in which they were added
};

}  // namespace Velmora::Game::PC
