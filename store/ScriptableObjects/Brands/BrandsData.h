#pragma once

#include "store/ScriptableObjects/Products/ProductsOwnedBrandScriptableObjects.h"

namespace Velmora::Data::Brands {

/// A supplier whose products can be ordered once it is unlocked.
struct BrandsData {
    std::string name;
    int unlockLevel = 0;
    int unlockPrice = 0;
    Picture brandIcon;
    int gemPrices = 0;
    std::shared_ptr<Products::ProductsOwnedBrandScriptableObjects> productsOwnedBrand;
};

}  // namespace Velmora::Data::Brands
