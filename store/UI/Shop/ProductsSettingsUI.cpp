/*
 * Builds the price page by joining the player's product records with the catalogue, then sorting
 * the resulting rows by stock. ListCategories makes the rows, the list asks UpdateContenItem to
 * draw them, and a click goes through Select to the price panel. A price accepted in that panel
 * comes back as an event that rebuilds the rows, because each row holds a copy of the price. Stock
 * events only set a flag, which OnFrame turns into one redraw.
 */
#include "store/UI/Shop/ProductsSettingsUI.h"

#include <algorithm>
#include <unordered_map>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/text/Wording.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "store/Game/Cargo/TruckManager.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/UI/Shop/ProductFilter.h"
#include "store/UI/Shop/ProductsSettingsUIContentTemplate.h"
#include "store/UI/Shop/ProductsSettingsUI_LeftPanel.h"

namespace Velmora::Game::PC {

void ProductsSettingsUI::OnWake() {
    unitOrderDropdown->SetOptions(
        {{"VelmoraGeneralTable", "ListByStockFirstLowest"}, {"VelmoraGeneralTable", "ListByStockFirstLargest"}});
    unitOrderDropdown->OnChanged.Add(this, [this](int) { ListFromTop(); });
    filter->OnChanged.Add(this, &ProductsSettingsUI::ListFromTop);
    list->fill = [this](Engine::SceneObject& object, int entry) { UpdateContenItem(object, entry); };
    modelPricingUI->OnModelPriceChanged.Add(this, [this](const auto&) { ListCategories(); });
}

/// Customers go on buying meanwhile, several products in one frame.
void ProductsSettingsUI::OnEnable() {
    WhileEnabled(ProductsStockCountListHolder::OnProductStockUpdated, [this] { isStale = true; });
    WhileEnabled(Cargo::TruckManager::OnDelivered, [this] { isStale = true; });
}

void ProductsSettingsUI::OnFrame() {
    // Clearing the flag while reading it gives one redraw per frame, however many events came in.
    // The rows aren't rebuilt here, so they keep their order until ListCategories runs again.
    if (std::exchange(isStale, false)) list->Refresh();
}

void ProductsSettingsUI::OpenUI() {
    ComputerWindowTab::OpenUI();
    ListCategories();
    if (lastSelectedContenItem.empty()) return;
    const auto& products = *ContainerManager::Instance->baseProductsScriptableObjects;
    Select(*products.GetProductDataBySpecialId(lastSelectedContenItem));  // anew, as the language may have changed
}

void ProductsSettingsUI::ListFromTop() {
    ListCategories();
    list->Reveal(0);
}

void ProductsSettingsUI::ListCategories() {
    // Indexed by id to avoid a catalogue search for each saved record. The keys are views of the
    // ids inside the catalogue entries, so the map must not outlive them.
    std::unordered_map<std::string_view, const Data::Products::ProductData*> catalogue;
    for (const auto& entry : ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList) {
        catalogue.emplace(entry->productData.specialId, &entry->productData);
    }
    const auto& stock = VelmoraController::Instance->productsStockCountListHolders;
    unlockedDressList.clear();
    for (const auto& record : PlayerDatabase::Instance()->productsSaveDataHolder.productsList) {
        const auto found = catalogue.find(record.specialId);
        // Records that are locked, have no catalogue entry or fail the filter get no row.
        if (!record.isUnlocked || found == catalogue.end() || !filter->Matches(*found->second)) continue;
        unlockedDressList.push_back({found->second, stock.GetStockCount(record.specialId), record.playerEnteredPrice});
    }
    // Taken before sorting, so this is the first match in the order of the save, not necessarily
    // the top row.
    const auto* first = unlockedDressList.empty() ? nullptr : unlockedDressList.front().product;
    OrderByUnit();
    list->SetCount(unlockedDressList.size());
    if (lastSelectedContenItem.empty() && first) Select(*first);  // until another one is chosen
}

void ProductsSettingsUI::OrderByUnit() {
    // The sort is stable, so equal stocks keep the order of the save: 5, 2, 5 becomes 2, 5, 5 with
    // the earlier 5 still ahead.
    if (unitOrderDropdown->Value() == 0) std::ranges::stable_sort(unlockedDressList, {}, &Row::StockCount);
    else std::ranges::stable_sort(unlockedDressList, std::greater(), &Row::StockCount);
}

void ProductsSettingsUI::UpdateContenItem(Engine::SceneObject& object, int entry) {
    const auto& [product, stock, price] = unlockedDressList[static_cast<std::size_t>(entry)];
    auto& row = *object.Get<ProductsSettingsUIContentTemplate>();
    row.Show(*product, price);
    row.button->SetSelected(product->specialId == lastSelectedContenItem);
    row.button->OnClick.Set(this, [this, chosen = product] { Select(*chosen); });
}

void ProductsSettingsUI::Select(const Data::Products::ProductData& product) {
    // The id must be set before the refresh, since UpdateContenItem compares each row with it to
    // mark the chosen one.
    lastSelectedContenItem = product.specialId;
    modelPricingUI->ActiveSelect(product);
    list->Refresh();
}

}  // namespace Velmora::Game::PC
