#include "store/UI/Shop/ProductsShopContentTemplate.h"

#include "engine/text/NumberFormat.h"
#include "engine/text/Wording.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::Game::PC {

using Engine::Wording;
using Utility::ProductsLocalizationUtility;

void ProductsShopContentTemplate::Show(const Data::Products::ProductData& product, int stock) {
    const int pack = product.GetMarketBuyCount();
    product.productsBrandsData.logo.ShowIn(*brandIcon);
    product.marketIcon.ShowIn(*dressIcon);
    dressGenderAndTypeText->SetText(Wording(std::to_string(pack) + "x ") +
                                    ProductsLocalizationUtility::GetDressName(product));
    priceText->SetText("$ " + Engine::FormatNumber(product.marketPrice * static_cast<float>(pack)));
    stockText->SetText(Wording("VelmoraGeneralTable", "Stock:") + " " + std::to_string(stock));
    stockText->colour = Engine::Theme::GetColour(stock == 0 ? "danger" : "textMuted");
}

}  // namespace Velmora::Game::PC
