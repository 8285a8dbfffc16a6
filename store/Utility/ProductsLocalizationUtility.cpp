/*
 * Turns product enums and data into Wording values, which name a text table and a key; the key is
 * the enum value's own name. The full name builds on the dress name, which nests the wording of
 * the product type. The dropdown lists share one template.
 */
#include "store/Utility/ProductsLocalizationUtility.h"

#include "store/ScriptableObjects/EnumName.h"
#include "store/ScriptableObjects/Furnitures/FurnitureCategory.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Utility {
namespace {

using Engine::Wording;

// Takes `all` in place of the enum's first name. With three names the list is `all`, names[1],
// names[2], so a position in the list is also a position in the names.
template <class Enum>
std::vector<Wording> Choices(const char* table, const Wording& all) {
    std::vector<Wording> choices{all};
    const auto names = EnumNames(Enum{});
    for (std::size_t i = 1; i < names.size(); ++i) choices.push_back({table, std::string(names[i])});
    return choices;
}

}  // namespace

Wording ProductsLocalizationUtility::GetLocalization(Game::PersonType person) {
    return {"PersonTypeTable", std::string(Game::NameOf(person))};
}

Wording ProductsLocalizationUtility::GetLocalization(Game::ProductsType type) {
    return {"ProductsTypeNameTable", std::string(Game::NameOf(type))};
}

Wording ProductsLocalizationUtility::GetDressName(const Data::Products::ProductData& product) {
    // The person picks the text and the type goes into it, so a language can order the two its own
    // way.
    return {"ProductNames", std::string(Game::NameOf(product.personType)), {GetLocalization(product.productsType)}};
}

Wording ProductsLocalizationUtility::GetFullName(const Data::Products::ProductData& product) {
    return product.productsBrandsData.name + " " + GetDressName(product);
}

std::vector<Wording> ProductsLocalizationUtility::GetProductsCategoryTypeDropdownValues() {
    return Choices<Game::ProductsCategoryType>("ProductsCategoryTypeTable", {"VelmoraGeneralTable", "AllKinds"});
}

std::vector<Wording> ProductsLocalizationUtility::GetPersonTypeDropdownValues() {
    return Choices<Game::PersonType>("PersonTypeTable", {"PersonTypeTable", "None"});
}

std::vector<Wording> ProductsLocalizationUtility::GetFurnitureCategoryDropdownValues() {
    return Choices<Game::FurnitureCategory>("FurnitureTypeNameTable", {"VelmoraGeneralTable", "All"});
}

}  // namespace Velmora::Utility
