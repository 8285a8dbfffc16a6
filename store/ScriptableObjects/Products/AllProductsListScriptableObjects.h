/*
 * Keeps shared product entries in one data object, without any lookup of its own.
 */
#pragma once

#include <vector>

#include "store/ScriptableObjects/Products/ProductScriptableObjects.h"

namespace Velmora::Data::Products {

class AllProductsListScriptableObjects : public BaseDataHelper {
public:
    std::vector<std::shared_ptr<ProductScriptableObjects>> productList;
};

}  // namespace Velmora::Data::Products
