/*
 * Records which product id is on which spot, along with a count and the last added id. Free spots
 * are searched from the front and taken ones from the back, so a caller that follows these indices
 * fills the storage forwards and empties it backwards.
 */
#include "store/Game/ShelfStorage/PrinterItemStorageData.h"

#include <algorithm>

namespace Velmora::Game {
namespace {

template <class Fits>
int LastIndex(const std::vector<std::string>& list, Fits fits) {
    const auto found = std::find_if(list.rbegin(), list.rend(), fits);
    // With no match found equals rend, and 0 - 1 gives -1. In a list of 4 with the match at index
    // 2, the distance to rend is 3, so the result is 2.
    return static_cast<int>(list.rend() - found) - 1;
}

}  // namespace

int PrinterItemStorageData::GetEmptyDataIndex() const {
    const auto free = std::ranges::find(productsList, "");
    return free == productsList.end() ? -1 : static_cast<int>(free - productsList.begin());
}

int PrinterItemStorageData::GetFullDataIndex() const {
    return LastIndex(productsList, [](const auto& product) { return !product.empty(); });
}

int PrinterItemStorageData::GetDataIndexByModelID(std::string_view id) const {
    return LastIndex(productsList, [id](const auto& product) { return product == id; });
}

void PrinterItemStorageData::Add(int index, const std::string& specialId) {
    // Throws for -1 or another index outside the list, before the count has changed.
    productsList.at(static_cast<std::size_t>(index)) = specialId;
    productSpecialId = specialId;
    ++productsCount;
}

void PrinterItemStorageData::Remove(int index) {
    productsList.at(static_cast<std::size_t>(index)).clear();
    // The id is kept until the last product goes, even if the product it names was removed
    // earlier.
    if (--productsCount <= 0) productSpecialId.clear();
}

void PrinterItemStorageData::Visit(Engine::Fields& fields) {
    fields("productsCount", productsCount)("productSpecialId", productSpecialId)("productsList", productsList);
}

}  // namespace Velmora::Game
