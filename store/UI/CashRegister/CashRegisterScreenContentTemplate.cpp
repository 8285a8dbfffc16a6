/*
 * Fills one line of the bill: Begin claims it for a product, AddOne counts further ones, and Clear
 * frees it. Whether its object is active tells the register's screen if the line is in use.
 */
#include "store/UI/CashRegister/CashRegisterScreenContentTemplate.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/UI/Shop/PriceTag.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::UI {

void CashRegisterScreenContentTemplate::Begin(const Data::Products::ProductData& product, double price) {
    productId = product.specialId;
    ProductPrice = price;
    // Starts at 0 because AddOne below raises it to 1 and writes count and price.
    ProductCount = 0;
    modelNameText->SetText(Utility::ProductsLocalizationUtility::GetFullName(product));
    Owner().SetActive(true);
    AddOne();
}

void CashRegisterScreenContentTemplate::AddOne() {
    ++ProductCount;
    modelCountText->SetText(std::to_string(ProductCount));
    modelPriceText->SetText(Game::PC::PriceTag::Write(Sum()));
}

void CashRegisterScreenContentTemplate::Clear() {
    productId.clear();
    // Count and price must return to 0, as the total adds up hidden lines too.
    ProductCount = 0;
    ProductPrice = 0;
    Owner().SetActive(false);
}

}  // namespace Velmora::UI
