#pragma once

#include <string>
#include <vector>

#include "store/ScriptableObjects/Products/PersonType.h"
#include "store/ScriptableObjects/Products/ProductsType.h"

namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Utility {

/// Names of products in the player's language.
class ProductsLocalizationUtility {
public:
    static std::string GetLocalization(Game::PersonType person);
    static std::string GetLocalization(Game::ProductsType type);
    /// "Woman Dress"; not yet ready for a label.
    static std::string GetDressName(const Data::Products::ProductData& product);

    /// What the screens of products filter by, ready for labels: "All", then each value from 1 on.
    static std::vector<std::string> GetProductsCategoryTypeDropdownValues();
    static std::vector<std::string> GetPersonTypeDropdownValues();
};

}  // namespace Velmora::Utility
