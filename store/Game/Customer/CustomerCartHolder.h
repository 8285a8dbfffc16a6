#pragma once

#include "store/Game/Customer/CustomerCart.h"

namespace Velmora::Game {

/// What a customer has taken and not yet paid for.
class CustomerCartHolder {
public:
    std::vector<CustomerCart> cart;  // in the order the products were first taken

    void AddItemToCart(const Data::Products::ProductData& product, double price, ProductsInfo* item);
    /// Takes out an item of the first product that is there more than once; none if there is no such product.
    ProductsInfo* TakeSpareItem();
    /// Takes out the first item; none when the cart is empty.
    ProductsInfo* TakeNextItem();

    bool IsEmpty() const { return cart.empty(); }
    double GetTotalPrice() const;
    int GetTotalProductCount() const;
    bool HasItemFor(PersonType person) const;
    bool HasManItem() const { return HasItemFor(PersonType::Man); }
    bool HasWomanItem() const { return HasItemFor(PersonType::Woman); }
};

}  // namespace Velmora::Game
