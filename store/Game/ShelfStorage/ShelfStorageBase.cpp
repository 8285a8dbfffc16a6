/*
 * Pairs a record of product ids, which is saved, with the models in the scene, which are rebuilt
 * from it; both use the same spot index. SpawnItem writes the record first and Show then builds
 * the model from it. Taking a product away needs two calls for the same spot, RemovePrinterItem
 * for the record and RemoveSpawnedItem for the model.
 */
#include "store/Game/ShelfStorage/ShelfStorageBase.h"

#include <algorithm>

#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Game/ShelfStorage/PrinterModelController.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/UI/Shop/PriceEvents.h"

namespace Velmora::Game {

ShelfStorageBase::ShelfStorageBase() : storageData(std::make_shared<PrinterItemStorageData>()) {}

void ShelfStorageBase::OnWake() {
    // Both lists get one entry per spawn point. Other methods use one index for both, so their
    // sizes must stay equal.
    spawnedItems.resize(itemPoints.spawnPoints.size());
    storageData->productsList.resize(itemPoints.spawnPoints.size());
}

void ShelfStorageBase::OnEnable() {
    WhileEnabled(PC::PriceEvents::OnModelPriceChanged, this, &ShelfStorageBase::OnModelPriceChanged);
}

void ShelfStorageBase::OnModelPriceChanged(const Data::Products::ProductData& product) {
    // Free spots hold null and are passed over. The same product may stand on several spots, so
    // the loop goes on after a match.
    for (const auto& model : spawnedItems)
        if (model && model->ProductData->specialId == product.specialId) model->UpdateSalePrice();
}

// Counts the ids themselves and doesn't rely on productsCount, which is a separate saved number.
int ShelfStorageBase::ModelCount() const {
    const auto& spots = storageData->productsList;
    return static_cast<int>(std::ranges::count_if(spots, [](const auto& product) { return !product.empty(); }));
}

void ShelfStorageBase::SpawnItem(const std::string& specialId) {
    const int spot = AddPrinterItem(specialId);
    if (spot >= 0) Show(static_cast<std::size_t>(spot));
}

int ShelfStorageBase::AddPrinterItem(const std::string& specialId) {
    const int free = storageData->GetEmptyDataIndex();
    if (free >= 0) storageData->Add(free, specialId);
    return free;
}

// The record must already name a product for this spot, as everything shown is looked up from that
// id.
void ShelfStorageBase::Show(std::size_t spot) {
    const auto& products = *ContainerManager::Instance->baseProductsScriptableObjects;
    const auto& product = *products.GetProductDataBySpecialId(storageData->productsList[spot]);
    auto& object = product.productPrefab->Make();
    auto& info = *object.Get<ProductsInfo>();
    info.MoveTo(ProductPlace::Display, itemPoints.spawnPoints.at(spot).Get());
    info.ShowPacket(false);
    object.SetLocalPosition({0, 0, 0});
    object.SetLocalRotation(Engine::NoRotation);
    auto& model = object.Require<PrinterModelController>();
    model.ProductData = &product;
    // A market price of 20 gives an average of 40, so IsExpensivePrice puts its limit between 43.2
    // and 46.
    model.AveragePrice = product.marketPrice * 2;
    // The tag hangs below the spot and not below the product, so the search starts at the parent,
    // after MoveTo has been given the spot.
    model.priceText = object.Parent()->GetInChildren<Engine::SolidText>();
    // Needs the product and the tag assigned above.
    model.UpdateSalePrice();
    model.ResetModel();
    spawnedItems[spot] = model;
}

PrinterModelController* ShelfStorageBase::RemoveSpawnedItem(int index) {
    // Leaves null behind, so later price changes skip this spot. The object itself isn't
    // destroyed, and its id stays in the record.
    return std::exchange(spawnedItems.at(static_cast<std::size_t>(index)), nullptr).Get();
}

PrinterModelController* ShelfStorageBase::GetSpawnedITem(int index) const {
    return spawnedItems.at(static_cast<std::size_t>(index)).Get();
}

void ShelfStorageBase::LoadMembers(const Engine::ValueList& members) {
    const auto saved = members.empty() ? nullptr : members[0].AsRecord<PrinterItemStorageData>();
    // Without a readable record the present products stay as they are.
    if (!saved) return;
    // The old models must go first: Show overwrites the references, and the objects would be left
    // standing in the scene.
    for (auto& model : spawnedItems)
        if (auto* gone = std::exchange(model, nullptr).Get()) gone->Owner().Destroy();
    storageData = saved;
    // The saved list may differ in length from the present spots: surplus ids are dropped, and
    // added entries are empty, thus free.
    storageData->productsList.resize(spawnedItems.size());
    SpawnItemsOnLoad();
}

// Calls Show directly, because SpawnItem would enter each product in the record a second time.
void ShelfStorageBase::SpawnItemsOnLoad() {
    for (std::size_t spot = 0; spot < spawnedItems.size(); ++spot)
        if (!storageData->productsList[spot].empty()) Show(spot);
}

}  // namespace Velmora::Game
