/*
 * Lists the unlocked products that pass the filter and puts the chosen one into the cart of the
 * parent shop. ListDressItems rebuilds the pointers in shown, and Fill draws a row from them on
 * request. The choice is kept as an id rather than a row number, so it survives a rebuild in which
 * rows move. Stock and delivery events set a flag that OnFrame handles once per frame.
 */
#include "store/UI/Shop/ProductsShopUI.h"

#include <algorithm>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "store/Game/Cargo/TruckManager.h"
#include "store/Game/Office/ProductsStockCountListHolder.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/UI/Shop/ItemShopParentUI.h"
#include "store/UI/Shop/ProductFilter.h"
#include "store/UI/Shop/ProductsShopContentTemplate.h"

namespace Velmora::Game::PC {

using Data::Products::ProductData;

void ProductsShopUI::OnWake() {
    itemShop = Owner().GetInParents<ItemShopParentUI>();
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, entry); };
    filter->OnChanged.Add(this, [this] {
        // The choice is dropped before listing, because ListDressItems decides from it whether the
        // cart button is visible.
        lastSelectedContenItem.clear();
        ListDressItems();
        list->Reveal(0);
    });
    addToCartButton->OnClick.Add(this, &ProductsShopUI::SelectedItemAddToCart);
}

/// A delivery changes the stock many times in one frame, so the page is updated only once.
void ProductsShopUI::OnEnable() {
    WhileEnabled(ProductsStockCountListHolder::OnProductStockUpdated, [this] { isStale = true; });
    WhileEnabled(Cargo::TruckManager::OnDelivered, [this] { isStale = true; });
}

void ProductsShopUI::OnFrame() {
    if (std::exchange(isStale, false)) ListDressItems();
}

void ProductsShopUI::OpenUI() {
    ComputerWindowTab::OpenUI();
    ListDressItems();
}

void ProductsShopUI::ListDressItems() {
    const auto& catalogue = ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList;
    const auto unlocked = PlayerDatabase::Instance()->productsSaveDataHolder.UnlockedIds();
    shown.clear();
    int unlockedDressCount = 0, dressCount = 0;
    for (const auto& entry : catalogue) {
        const auto& product = entry->productData;
        if (product.isPaintedProduct) continue;  // designed products have a page of their own
        // Both counters run ahead of the filter, so the label gives progress through the whole
        // catalogue. With 40 products, 12 unlocked and 3 matching, it reads 12 / 40 above three
        // rows.
        ++dressCount;
        if (!unlocked.contains(product.specialId)) continue;
        ++unlockedDressCount;
        if (filter->Matches(product)) shown.push_back(&product);
    }
    unlockedDressCountText->SetText(std::to_string(unlockedDressCount) + " <#c5c8d0>/ " + std::to_string(dressCount));
    list->SetCount(shown.size());
    // Hides the button when the chosen product is no longer among the rows.
    addToCartButton->Owner().SetActive(Selected() != nullptr);
}

void ProductsShopUI::Fill(Engine::SceneObject& row, int entry) {
    const auto& product = *shown[static_cast<std::size_t>(entry)];
    auto& card = *row.Get<ProductsShopContentTemplate>();
    card.Show(product);
    card.button->SetSelected(product.specialId == lastSelectedContenItem);
    // Set rather than Add, since a row object can be filled again for another entry and must then
    // have just one handler.
    card.button->OnClick.Set(this, [this, entry] { Selected(entry); });
}

void ProductsShopUI::Selected(int templateIndex) {
    // An index outside the list throws here, before anything has changed.
    lastSelectedContenItem = shown.at(static_cast<std::size_t>(templateIndex))->specialId;
    list->Refresh();
    addToCartButton->Owner().SetActive(true);
    list->RevealSoon(templateIndex);
}

const ProductData* ProductsShopUI::Selected() const {
    // Searches the shown rows only, so a product that isn't listed can't be added to the cart.
    const auto found = std::ranges::find(shown, lastSelectedContenItem, &ProductData::specialId);
    return found == shown.end() ? nullptr : *found;
}

void ProductsShopUI::SelectedItemAddToCart() {
    if (const auto* product = Selected()) itemShop->AddToCart(*product);
}

}  // namespace Velmora::Game::PC
