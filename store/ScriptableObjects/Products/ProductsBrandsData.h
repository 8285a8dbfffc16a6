#pragma once

#include <string>

#include "store/ScriptableObjects/Picture.h"

namespace Velmora::Data::Products {

/// The label in a product's collar.
struct ProductsBrandsData {
    std::string name;
    Picture logo;
};

}  // namespace Velmora::Data::Products
