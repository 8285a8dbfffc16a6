#pragma once

#include <memory>
#include <string>

#include "store/ScriptableObjects/Picture.h"

namespace Velmora::Data::Products {
class ProductsOwnedBrandScriptableObjects;
}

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
