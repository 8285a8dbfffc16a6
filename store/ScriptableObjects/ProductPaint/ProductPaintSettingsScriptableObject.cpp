/*
 * Looks up what the studio offers: bags by ID, garments by person and type, and a garment's cloth
 * by colour index. An unknown bag or colour falls back to the first entry, while an unknown
 * garment gives null. The raw pointers point into the lists, so adding or removing entries can
 * invalidate them.
 */
#include "store/ScriptableObjects/ProductPaint/ProductPaintSettingsScriptableObject.h"

#include <algorithm>

namespace Velmora::Data::ProductPaint {

const PaintableShoppingBagData* ProductPaintSettingsScriptableObject::GetShoppingBagByID(int ID) const {
    // Has to come before the fallback below, because front() of an empty vector is undefined.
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

std::shared_ptr<Engine::Material> ProductPaintSettingsScriptableObject::ClothOf(Game::PersonType person,
                                                                                Game::ProductsType product,
                                                                                int colour) const {
    const auto* offer = Find(person, product);
    if (!offer || offer->materials.empty()) return nullptr;
    // A negative colour becomes a huge index and so fails the range test too: with 3 materials,
    // both 5 and -1 give material 0.
    const auto index = static_cast<std::size_t>(colour);
    return offer->materials[index < offer->materials.size() ? index : 0];
}

}  // namespace Velmora::Data::ProductPaint
