#pragma once

#include <vector>

#include "engine/text/Wording.h"

namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Utility {

/// Names of products in the player's language.
class ProductsLocalizationUtility {
public:
    /// "Women's Dress".
    static Engine::Wording GetDressName(const Data::Products::ProductData& product);

    /// What the screens of products filter by: "All", then each value from 1 on.
    static std::vector<Engine::Wording> GetProductsCategoryTypeDropdownValues();
    static std::vector<Engine::Wording> GetPersonTypeDropdownValues();
};

}  // namespace Velmora::Utility
