#pragma once

#include "store/ScriptableObjects/BaseDataHelper.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Data::Products {

class ProductScriptableObjects : public BaseDataHelper {
public:
    ProductData productData;

    /// Fills in what follows from a name such as "Brand_Person_Type_Id". An entry without a special id gets a new one.
    /// Returns false and changes nothing if the name has another form.
    bool SetProductData(const std::string& assetName);
};

}  // namespace Velmora::Data::Products
