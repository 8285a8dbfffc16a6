#include "store/ScriptableObjects/ProductPaint/ProductPaintSettingsScriptableObject.h"

#include <algorithm>

namespace Velmora::Data::ProductPaint {

const PaintableShoppingBagData* ProductPaintSettingsScriptableObject::GetShoppingBagByID(int ID) const {
    if (paintableShoppingBagDataList.empty()) return nullptr;
    const auto found = std::ranges::find(paintableShoppingBagDataList, ID, &PaintableShoppingBagData::ID);
    return found == paintableShoppingBagDataList.end() ? &paintableShoppingBagDataList.front() : &*found;
}

const PaintableProductData* ProductPaintSettingsScriptableObject::Find(Game::PersonType person,
                                                                       Game::ProductsType product) const {
    const auto found = std::ranges::find_if(paintableProductsTypeList, [&](const PaintableProductData& data) {
        return data.personType == person && data.productsType == product;
    });
    return found == paintableProductsTypeList.end() ? nullptr : &*found;
}

}  // namespace Velmora::Data::ProductPaint
