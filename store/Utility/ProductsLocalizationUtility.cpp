#include "store/Utility/ProductsLocalizationUtility.h"

#include "store/ScriptableObjects/EnumName.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Utility {

using Engine::Wording;

namespace {

template <class Enum>
std::vector<Wording> Choices(const char* table) {
    std::vector<Wording> choices{{"VelmoraGeneralTable", "All"}};
    const auto names = EnumNames(Enum{});
    for (std::size_t i = 1; i < names.size(); ++i) choices.emplace_back(table, std::string(names[i]));
    return choices;
}

}  // namespace

Wording ProductsLocalizationUtility::GetDressName(const Data::Products::ProductData& product) {
    const Wording person("PersonTypeTable", std::string(Game::NameOf(product.personType)));
    const Wording type("ProductsTypeNameTable", std::string(Game::NameOf(product.productsType)));
    return {"General", "DressName", {person, type}};
}

std::vector<Wording> ProductsLocalizationUtility::GetProductsCategoryTypeDropdownValues() {
    return Choices<Game::ProductsCategoryType>("ProductsCategoryTypeTable");
}

std::vector<Wording> ProductsLocalizationUtility::GetPersonTypeDropdownValues() {
    return Choices<Game::PersonType>("PersonTypeTable");
}

}  // namespace Velmora::Utility
