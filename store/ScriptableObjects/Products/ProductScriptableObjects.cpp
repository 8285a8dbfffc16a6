/*
 * Derives a product's brand, person, type and id from its asset name. All parts are checked before
 * the first field is written, which is what keeps a refused name from leaving a half-filled
 * product.
 */
#include "store/ScriptableObjects/Products/ProductScriptableObjects.h"

#include <sstream>
#include <vector>

#include "framework/SaveSystem/Guid.h"
#include "store/ScriptableObjects/EnumName.h"

namespace Velmora::Data::Products {

bool ProductScriptableObjects::SetProductData(const std::string& assetName) {
    std::vector<std::string> parts;
    std::istringstream text(assetName);
    // "Eleganza_Woman_Dress_017" gives the four parts Eleganza, Woman, Dress and 017. An empty
    // part between two underscores counts as well.
    for (std::string part; std::getline(text, part, '_');) parts.push_back(part);
    if (parts.size() != 4) return false;
    const auto person = Game::ValueNamed<Game::PersonType>(parts[1]);
    const auto type = Game::ValueNamed<Game::ProductsType>(parts[2]);
    if (!person || !type) return false;

    productData.name = assetName;
    productData.height = 0.05f;
    productData.productsBrandsData.name = parts[0];
    productData.personType = *person;
    productData.productsType = *type;
    productData.productId = parts[3];
    // Saved games refer to the product by this id, so a repeated call must keep the one it has.
    if (productData.specialId.empty()) productData.specialId = Trekmont::Guid::New().ToString();
    return true;
}

}  // namespace Velmora::Data::Products
