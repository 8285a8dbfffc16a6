#pragma once

#include <vector>

#include "store/ScriptableObjects/Products/ProductScriptableObjects.h"

namespace Velmora::Data::Products {

/// The products of one brand.
class ProductsOwnedBrandScriptableObjects : public BaseDataHelper {
public:
    std::vector<std::shared_ptr<ProductScriptableObjects>> productsOwnedBrandList;
};

}  // namespace Velmora::Data::Products
