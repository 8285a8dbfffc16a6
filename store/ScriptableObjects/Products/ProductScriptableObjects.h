#pragma once

#include "store/ScriptableObjects/BaseDataHelper.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Data::Products {

class ProductScriptableObjects : public BaseDataHelper {
public:
    ProductData productData;

    /// Fills in what the name tells: "Brand_Person_Type_Id". An entry without a special id gets a new one. False, and
    /// nothing changes, when the name isn't made like that.
    bool SetProductData(const std::string& assetName);
};

}  // namespace Velmora::Data::Products
