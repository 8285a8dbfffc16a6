/*
 * Keeps the player's designs, stickers, and bag and uniform paintings, and passes them to the
 * save. The static methods turn a design into a product: UpdateProductScriptableObjectSettings
 * puts its id into the copied entry, AddScriptableObjectToProductList adds that entry to the
 * catalogue with a price, and RemoveScriptableObjectFromList takes both away. The price is found
 * by the id in the entry, so the update has to come before the add.
 */
#include "store/Game/ProductPaint/PaintedProductDatasHolder.h"

#include <algorithm>

#include "framework/SaveSystem/Guid.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/ProductPaint/PaintSlotScriptableObject.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"

namespace Velmora::Game::ProductPaint {
namespace {

template <class Record>
void RequireRecord(std::shared_ptr<Record>& record) {
    if (!record) record = std::make_shared<Record>();
}

auto& Catalogue() { return ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList; }

}  // namespace

std::string PaintedProductDatasHolder::SaveNewPaint(PaintedPicture picture) {
    // Refers to the record itself, not to the pointer in the list, so it stays valid when the list
    // grows.
    auto& design = *paintList.emplace_back(std::make_shared<PaintSaveData>());
    design.paintID = Trekmont::Guid::New().ToString();
    design.base64 = std::move(picture);
    return design.paintID;
}

std::shared_ptr<PaintSaveData> PaintedProductDatasHolder::GetPaintByID(const std::string& paintID) const {
    // Expects no null entries; OnLoaded removes them after loading.
    const auto found = std::ranges::find_if(paintList, [&](const auto& design) { return design->paintID == paintID; });
    return found == paintList.end() ? nullptr : *found;
}

WorkerPaintSaveData& PaintedProductDatasHolder::WorkerPaintOf(PersonType person) const {
    // Every value other than Man gets the female record. Both pointers must be set, which OnLoaded
    // ensures for loaded games.
    return person == PersonType::Man ? *maleWorkerPaintData : *femaleWorkerPaintData;
}

void PaintedProductDatasHolder::UpdateProductScriptableObjectSettings(const PaintSaveData& design) {
    auto& product = design.ProductScriptableObjectInstanced->productData;
    product.isPaintedProduct = true;
    product.specialId = design.paintID;
    // Without a slot the entry keeps the name and brand it already has.
    if (!design.PaintSlotScriptableObject) return;
    const auto& slot = design.PaintSlotScriptableObject->slotData;
    product.name = slot.name;
    product.productsBrandsData = {slot.brandName, slot.brandLogo};
}

void PaintedProductDatasHolder::AddScriptableObjectToProductList(const PaintSaveData& design) {
    const auto& entry = design.ProductScriptableObjectInstanced;
    // Adding the same entry twice leaves one in the catalogue.
    if (std::ranges::find(Catalogue(), entry) == Catalogue().end()) Catalogue().push_back(entry);
    auto& prices = PlayerDatabase::Instance()->productsSaveDataHolder;
    const auto& product = entry->productData;
    // The market price is only the starting value, used while the profile has no price under this
    // id.
    if (!prices.HasProduct(product.specialId)) prices.AddNewSaveData(product.specialId, product.marketPrice, true);
}

void PaintedProductDatasHolder::RemoveScriptableObjectFromList(const PaintSaveData& design) {
    const auto& entry = design.ProductScriptableObjectInstanced;
    // Without a copied entry there is no id to look up a price by.
    if (!entry) return;
    std::erase(Catalogue(), entry);
    auto& prices = PlayerDatabase::Instance()->productsSaveDataHolder.productsList;
    const auto price = std::ranges::find(prices, entry->productData.specialId, &ProductSaveData::specialId);
    if (price != prices.end()) prices.erase(price);
}

void PaintedProductDatasHolder::AddNewImportedSticker(PaintedPicture picture) {
    // One above the highest ID in use: with 1, 2 and 5 the next is 6, and the first sticker gets
    // 1. Once the highest is removed, its number can be given again.
    int highest = 0;
    for (const auto& sticker : importedStickers) highest = std::max(highest, sticker->ID);
    auto& sticker = *importedStickers.emplace_back(std::make_shared<ImportedStickersData>());
    sticker.ID = highest + 1;
    sticker.base64 = std::move(picture);
}

void PaintedProductDatasHolder::RemoveImportedSticker(int ID) {
    std::erase_if(importedStickers, [ID](const auto& sticker) { return sticker->ID == ID; });
}

void PaintedProductDatasHolder::Visit(Engine::Fields& fields) {
    // The quoted names identify the records in the save, so a renamed one would no longer match
    // older saves.
    fields("paintList", paintList)("importedStickers", importedStickers)("shoppingBagPaintData", shoppingBagPaintData)(
        "maleWorkerPaintData", maleWorkerPaintData)("femaleWorkerPaintData", femaleWorkerPaintData);
}

void PaintedProductDatasHolder::OnLoaded() {
    // The searches above dereference each entry, so null ones have to go.
    std::erase(paintList, nullptr);
    std::erase(importedStickers, nullptr);
    RequireRecord(shoppingBagPaintData);
    RequireRecord(maleWorkerPaintData);
    RequireRecord(femaleWorkerPaintData);
}

}  // namespace Velmora::Game::ProductPaint
