#pragma once

#include <vector>

#include "store/UI/Shop/CartItem.h"

namespace Velmora::Game::PC {

/// What the player is about to order, and what it costs.
class ShopCart {
public:
    static constexpr int MostUnits = 15;  // one truck has room for so many

    const std::vector<CartItem>& Items() const { return cartItems; }
    bool IsEmpty() const { return cartItems.empty(); }
    bool CartIsMax() const { return GetTotalItemCountInCart() >= MostUnits; }
    int GetTotalItemCountInCart() const;
    bool HasProductInCart() const;
    /// Past the last one when it isn't in the cart.
    std::size_t LineOf(const std::string& specialId, bool isProduct) const;

    /// One unit more. False when the cart is full; nothing changes then.
    bool TryAddCountDress(const Data::Products::ProductData& product);
    bool TryAddCountFurniture(const Data::Furnitures::FurnitureData& furniture);
    bool AddUnit(std::size_t line);
    /// The line leaves with its last unit.
    void RemoveUnit(std::size_t line);
    void RemoveAll(std::size_t line);

    /// In whole dollars, halves to the even one.
    int GetTotalCartPrice() const;
    int GetCargoPrice() const;
    int TotalPrice() const { return GetTotalCartPrice() + GetCargoPrice(); }
    int GetGemTotal() const;

    /// Paid for: the truck brings it, the goods count as stock from now on, and the cart is empty.
    void Order();

private:
    bool Add(CartItem unit);

    std::vector<CartItem> cartItems;  // in the order in which they were added
};

}  // namespace Velmora::Game::PC
