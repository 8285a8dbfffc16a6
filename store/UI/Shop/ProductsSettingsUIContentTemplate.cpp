/*
 * Fills one row of the price list from a product and the price passed in, which the caller
 * supplies because it is the player's own and not part of the product data.
 */
#include "store/UI/Shop/ProductsSettingsUIContentTemplate.h"

#include "engine/ui/Label.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/UI/Caption.h"
#include "store/UI/Shop/PriceTag.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::Game::PC {

using Velmora::UI::Caption;

void ProductsSettingsUIContentTemplate::Show(const Data::Products::ProductData& product, float price) {
    product.productsBrandsData.logo.ShowIn(*brandIcon);
    product.marketIcon.ShowIn(*dressIcon);
    dressNameText->SetText(Utility::ProductsLocalizationUtility::GetDressName(product));
    Caption::ShowStock(*countValueText, product);
    priceText->SetText(PriceTag::Write(price));
}

}  // namespace Velmora::Game::PC
