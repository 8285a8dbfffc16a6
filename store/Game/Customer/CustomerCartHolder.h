#pragma once

#include "store/Game/Customer/CustomerCart.h"

namespace Velmora::Game {

/// What a customer has taken and not yet paid for.
class CustomerCartHolder {
public:
    std::vector<CustomerCart> cart;  // in the order the products were first taken

    void AddItemToCart(const Data::Products::ProductData& product, double price, ProductsInfo* item);
    /// The first item of the first product taken more than once, no longer in the cart; none when each is the only one.
    ProductsInfo* TakeSpareItem();
    bool IsEmpty() const { return cart.empty(); }
    double GetTotalPrice() const;
    int GetTotalProductCount() const;
    bool HasManItem() const;
    bool HasWomanItem() const;
};

}  // namespace Velmora::Game
