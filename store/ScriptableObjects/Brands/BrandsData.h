#pragma once

#include <string>

#include "store/ScriptableObjects/Picture.h"

namespace Velmora::Data::Brands {

/// A supplier whose products can be ordered once it is unlocked.
struct BrandsData {
    std::string name;
    int unlockLevel = 0;
    int unlockPrice = 0;
    Picture brandIcon;
    int gemPrices = 0;
};

}  // namespace Velmora::Data::Brands
