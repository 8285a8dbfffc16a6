#include "store/Utility/ProductsLocalizationUtility.h"

#include "engine/text/Localisation.h"
#include "legacy/Utility/ReverseHelperZumo.h"
#include "store/ScriptableObjects/EnumName.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Utility {
namespace {

using Engine::Localisation;

template <class Enum>
std::vector<std::string> Choices(const char* table) {
    std::vector<std::string> choices{ReverseHelperZumo::RTL(Localisation::Text("VelmoraGeneralTable", "All"))};
    const auto names = EnumNames(Enum{});
    for (std::size_t i = 1; i < names.size(); ++i) {
        choices.push_back(ReverseHelperZumo::RTL(Localisation::Text(table, names[i])));
    }
    return choices;
}

}  // namespace

std::string ProductsLocalizationUtility::GetLocalization(Game::PersonType person) {
    return Localisation::Text("PersonTypeTable", Game::NameOf(person));
}

std::string ProductsLocalizationUtility::GetLocalization(Game::ProductsType type) {
    return Localisation::Text("ProductsTypeNameTable", Game::NameOf(type));
}

std::string ProductsLocalizationUtility::GetDressName(const Data::Products::ProductData& product) {
    const auto name = GetLocalization(product.personType) + " " + GetLocalization(product.productsType);
    return name == "Man Pants" ? "Men's Pants" : name;
}

std::vector<std::string> ProductsLocalizationUtility::GetProductsCategoryTypeDropdownValues() {
    return Choices<Game::ProductsCategoryType>("ProductsCategoryTypeTable");
}

std::vector<std::string> ProductsLocalizationUtility::GetPersonTypeDropdownValues() {
    return Choices<Game::PersonType>("PersonTypeTable");
}

}  // namespace Velmora::Utility
