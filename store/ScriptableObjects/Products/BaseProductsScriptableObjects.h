#pragma once

#include <vector>

#include "store/ScriptableObjects/Products/ProductScriptableObjects.h"

namespace Velmora::Data::Products {

/// All products that can be bought and sold. An unknown id gives the first one, or none if the list is empty.
class BaseProductsScriptableObjects : public BaseDataHelper {
public:
    std::vector<std::shared_ptr<ProductScriptableObjects>> allProductsDataList;

    ProductData* GetProductDataBySpecialId(const std::string& specialId) const;
    ProductScriptableObjects* GetProductScriptableObjectBySpecialId(const std::string& specialId) const;
};

}  // namespace Velmora::Data::Products
