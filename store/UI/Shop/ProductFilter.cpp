/*
 * Fills the two dropdowns with localized options and merges their change events into one
 * OnChanged, so that a list can subscribe once and then ask Matches about each product.
 */
#include "store/UI/Shop/ProductFilter.h"

#include "engine/ui/Widgets.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::Game::PC {

using Utility::ProductsLocalizationUtility;

void ProductFilter::OnWake() {
    genderDropDown->SetOptions(ProductsLocalizationUtility::GetPersonTypeDropdownValues());
    clothTypeDropDown->SetOptions(ProductsLocalizationUtility::GetProductsCategoryTypeDropdownValues());
    for (const auto& dropdown : {genderDropDown, clothTypeDropDown}) {
        dropdown->OnChanged.Add(this, [this](int) { OnChanged(); });
    }
}

/// The first option of each is "All"; the others have the numbers of their enum values.
bool ProductFilter::Matches(const Data::Products::ProductData& product) const {
    // Both conditions must hold, and 0 switches one off: person 2 with category 0 accepts the
    // products of person type 2 whatever their category.
    const int person = genderDropDown->Value(), category = clothTypeDropDown->Value();
    return (person == 0 || person == static_cast<int>(product.personType)) &&
           (category == 0 || category == static_cast<int>(product.categoryType));
}

}  // namespace Velmora::Game::PC
