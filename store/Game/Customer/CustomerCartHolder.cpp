/*
 * Keeps a customer's goods grouped by product, with one entry for each specialId that holds the
 * items, their count and a shared price. Adding extends the matching entry or appends a new one.
 * Both ways of taking out remove the oldest item of an entry and lower itemCount with it, so that
 * the list and the count used for the totals stay in step.
 */
#include "store/Game/Customer/CustomerCartHolder.h"

#include <algorithm>

#include "store/Game/Products/ProductsInfo.h"

namespace Velmora::Game {

void CustomerCartHolder::AddItemToCart(const Data::Products::ProductData& product, double price, ProductsInfo* item) {
    auto entry = std::ranges::find(cart, product.specialId, [](auto& known) { return known.productData.specialId; });
    if (entry == cart.end()) entry = cart.insert(entry, {product, 0, 0, {}});
    // Reprices what is already there: two items taken at 10 and a third at 12 come to 36.
    entry->price = price;
    ++entry->itemCount;
    entry->productInfoList.emplace_back(item);
}

ProductsInfo* CustomerCartHolder::TakeSpareItem() {
    const auto entry = std::ranges::find_if(cart, [](auto& known) { return known.productInfoList.size() > 1; });
    if (entry == cart.end()) return nullptr;
    auto* item = entry->productInfoList.front().Get();
    entry->productInfoList.erase(entry->productInfoList.begin());
    --entry->itemCount;
    return item;
}

ProductsInfo* CustomerCartHolder::TakeNextItem() {
    while (!cart.empty()) {
        auto& items = cart.front().productInfoList;
        if (items.empty()) {
            // An entry that has run out stays until the next call gets here.
            cart.erase(cart.begin());
            continue;
        }
        auto* item = items.front().Get();
        items.erase(items.begin());
        --cart.front().itemCount;
        // An item that has disappeared is dropped from the list and the count, and the search goes
        // on.
        if (item) return item;
    }
    return nullptr;
}

double CustomerCartHolder::GetTotalPrice() const {
    double total = 0;
    for (const auto& entry : cart) total += entry.price * entry.itemCount;
    return total;
}

int CustomerCartHolder::GetTotalProductCount() const {
    int count = 0;
    for (const auto& entry : cart) count += entry.itemCount;
    return count;
}

bool CustomerCartHolder::HasItemFor(PersonType person) const {
    return std::ranges::any_of(cart, [person](auto& entry) { return entry.productData.personType == person; });
}

}  // namespace Velmora::Game
