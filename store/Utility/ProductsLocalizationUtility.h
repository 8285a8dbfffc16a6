#pragma once

#include <vector>

#include "engine/text/Wording.h"
#include "store/ScriptableObjects/Products/PersonType.h"
#include "store/ScriptableObjects/Products/ProductsType.h"

namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Utility {

/// Names of products, and of the categories in the shop's filters.
class ProductsLocalizationUtility {
public:
    static Engine::Wording GetLocalization(Game::PersonType person);
    static Engine::Wording GetLocalization(Game::ProductsType type);
    /// "Women's Dress", "Robe femme".
    static Engine::Wording GetDressName(const Data::Products::ProductData& product);
    /// Including the brand, as customers ask for it.
    static Engine::Wording GetFullName(const Data::Products::ProductData& product);

    // "All", followed by the values from 1.
    static std::vector<Engine::Wording> GetProductsCategoryTypeDropdownValues();
    static std::vector<Engine::Wording> GetPersonTypeDropdownValues();
    static std::vector<Engine::Wording> GetFurnitureCategoryDropdownValues();
};

}  // namespace Velmora::Utility
