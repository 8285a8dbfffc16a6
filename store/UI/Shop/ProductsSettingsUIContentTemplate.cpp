#include "store/UI/Shop/ProductsSettingsUIContentTemplate.h"

#include "engine/text/Wording.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/UI/Shop/PriceTag.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::Game::PC {

void ProductsSettingsUIContentTemplate::Show(const Data::Products::ProductData& product, int stock, float price) {
    product.productsBrandsData.logo.ShowIn(*brandIcon);
    product.marketIcon.ShowIn(*dressIcon);
    dressNameText->SetText(Utility::ProductsLocalizationUtility::GetDressName(product));
    countValueText->SetText(Engine::Wording("VelmoraGeneralTable", "Stock:") + " " + std::to_string(stock));
    countValueText->colour = Engine::Theme::GetColour(stock == 0 ? "danger" : "textMuted");
    priceText->SetText("$" + PriceTag::Write(price));
}

}  // namespace Velmora::Game::PC
