/*
 * Fills one card of the product shop, where the name, the count and the price all refer to a whole
 * pack, the unit in which products are ordered.
 */
#include "store/UI/Shop/ProductsShopContentTemplate.h"

#include "engine/text/NumberFormat.h"
#include "engine/text/Wording.h"
#include "engine/ui/Label.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/UI/Caption.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::Game::PC {

using Engine::Wording;
using Utility::ProductsLocalizationUtility;
using Velmora::UI::Caption;

void ProductsShopContentTemplate::Show(const Data::Products::ProductData& product) {
    const int pack = product.GetMarketBuyCount();
    product.productsBrandsData.logo.ShowIn(*brandIcon);
    product.marketIcon.ShowIn(*dressIcon);
    dressGenderAndTypeText->SetText(Wording(std::to_string(pack) + "x ") +
                                    ProductsLocalizationUtility::GetDressName(product));
    // The price is captured by value, so the text can be written again later without the product.
    // A pack of 12 at 8.5 each costs 102.
    const auto write = [price = product.marketPrice * static_cast<float>(pack)] {
        return Engine::FormatNumber(price, "$#,##0.##");
    };
    priceText->SetText(Wording(write));
    Caption::ShowStock(*stockText, product);
}

}  // namespace Velmora::Game::PC
