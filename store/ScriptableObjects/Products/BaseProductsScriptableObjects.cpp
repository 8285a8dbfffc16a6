/*
 * Finds products by special id through FindOrFirst, and hands out either the whole entry or the
 * data inside it.
 */
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"

#include "store/ScriptableObjects/FindOrFirst.h"

namespace Velmora::Data::Products {

ProductScriptableObjects* BaseProductsScriptableObjects::GetProductScriptableObjectBySpecialId(
    const std::string& specialId) const {
    // Returns a reference, so that the search needn't copy an id for each entry.
    const auto idOf = [](const auto& entry) -> auto& { return entry.productData.specialId; };
    return FindOrFirst(allProductsDataList, specialId, idOf);
}

ProductData* BaseProductsScriptableObjects::GetProductDataBySpecialId(const std::string& specialId) const {
    auto* entry = GetProductScriptableObjectBySpecialId(specialId);
    // Points into the shared entry, so a change made through it is seen by everyone who holds that
    // product.
    return entry ? &entry->productData : nullptr;
}

}  // namespace Velmora::Data::Products
