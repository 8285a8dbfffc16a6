/*
 * Runs the page of design slots: choosing one, unlocking it for money or a video, painting it and
 * ordering the painted product. The list and the deal buttons are both drawn from selected and the
 * slot data by UpdateUI, so whatever changes either must call it or set isStale. Painting leaves
 * this page: CustomizeButtonClick hides the computer and hands over a callback, and
 * ComeFromPaintScene brings the computer back and redraws.
 */
#include "store/UI/Shop/ProductDesignUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/text/Wording.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "store/Game/Cargo/TruckManager.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "store/Game/ProductPaint/PaintedProductDatasHolder.h"
#include "store/Game/ProductPaint/ProductDesignSlotsHolder.h"
#include "store/Game/ProductPaint/ProductPaintsManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/ProductPaint/BasePaintSlotScriptableObject.h"
#include "store/ScriptableObjects/Products/ProductScriptableObjects.h"
#include "store/UI/Computer/ComputerUI.h"
#include "store/UI/RewardedOffer.h"
#include "store/UI/Shop/ItemShopCartUI.h"
#include "store/UI/Shop/ItemShopParentUI.h"
#include "store/UI/Shop/ProductDesignSlotTemplate.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::Game::PC {

using Data::Products::ProductData;
using Engine::Wording;
using ProductPaint::PaintScene;
using ProductPaint::ProductPaintsManager;

// at throws for an index outside the list, so selected must stay a valid slot number.
ProductDesignUI::Slot& ProductDesignUI::SlotAt(int slotIndex) {
    return *ProductPaintsManager::Instance->productDesignSlotDatas->productDesignSlotDataList.at(
        static_cast<std::size_t>(slotIndex));
}

// Null for a slot that isn't painted, whose design isn't found by its id, or whose design has no
// product instance; callers treat all three as an empty slot.
const ProductData* ProductDesignUI::ProductOf(const Slot& slot) {
    if (!slot.IsPainted()) return nullptr;
    const auto design = ProductPaintsManager::Instance->paintDatasHolder->GetPaintByID(slot.lastPaintSpecialID);
    const auto* entry = design ? design->ProductScriptableObjectInstanced.get() : nullptr;
    return entry ? &entry->productData : nullptr;
}

void ProductDesignUI::OnWake() {
    itemShop = Owner().GetInParents<ItemShopParentUI>();
    const auto& slots = ProductPaintsManager::Instance->baseSlotScriptableObject->allPaintSlotDataList;
    // The slot with the lowest level is the one that can be unlocked for a video. min_element
    // returns the first of equals, so levels 5, 3, 3 give index 1.
    const auto lowest =
        std::ranges::min_element(slots, {}, [](const auto& slot) { return slot->slotData.unlockLevel; });
    currentTemplate = static_cast<int>(lowest - slots.begin());
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, entry); };
    addToCartButton->OnClick.Add(this, &ProductDesignUI::SelectedItemAddToCart);
    unlockButton->OnClick.Add(this, &ProductDesignUI::UnlockButtonClick);
    customizeButton->OnClick.Add(this, &ProductDesignUI::CustomizeButtonClick);
    adFreeButton->OnClick.Add(this, &ProductDesignUI::RewardedShow);
}

/// A delivery changes the stock many times in one frame, so the page is updated only once.
void ProductDesignUI::OnEnable() {
    WhileEnabled(ProductsStockCountListHolder::OnProductStockUpdated, [this] { isStale = true; });
    WhileEnabled(Cargo::TruckManager::OnDelivered, [this] { isStale = true; });
    WhileEnabled(PlayerDatabase::Instance()->OnLevelUp, [this] { isStale = true; });
}
void ProductDesignUI::OnFrame() {
    // The flag is cleared before the update, so a change reported during UpdateUI is handled in
    // the next frame.
    if (std::exchange(isStale, false)) UpdateUI();
}

void ProductDesignUI::OpenUI() {
    ComputerWindowTab::OpenUI();
    // Selects the first slot at each opening, which also draws the page.
    Selected(0);
}

void ProductDesignUI::Selected(int slotIndex) {
    selected = slotIndex;
    UpdateUI();
}

void ProductDesignUI::UpdateUI() {
    // The rows are counted in one list and filled from another by SlotAt, so both must have the
    // same slots in the same order.
    list->SetCount(ProductPaintsManager::Instance->baseSlotScriptableObject->allPaintSlotDataList.size());
    ShowDeals();
}

void ProductDesignUI::Fill(Engine::SceneObject& row, int entry) {
    const auto& slot = SlotAt(entry);
    auto& card = *row.Get<ProductDesignSlotTemplate>();
    card.Show(slot, entry, ProductOf(slot));
    card.button->SetSelected(entry == selected);
    card.button->OnClick.Set(this, [this, entry] {
        Selected(entry);
        list->RevealSoon(entry);
    });
}

void ProductDesignUI::ShowDeals() {
    const auto& slot = SlotAt(selected);
    const auto* product = ProductOf(slot);
    const auto& data = slot.PaintSlotScriptableObject->slotData;
    nameText->SetText(product ? Utility::ProductsLocalizationUtility::GetFullName(*product)
                              : ProductDesignSlotTemplate::NameOf(selected));

    unlockButton->Owner().SetActive(!slot.isUnlocked);
    unlockButton->SetInteractable(PlayerDatabase::Instance()->level >= data.unlockLevel);
    unlockButton->SetText(Wording("Computer", "Unlock") + " " + Engine::FormatDollars(data.unlockPrice));
    // The video offer is tied to one slot, and it goes away when that slot is unlocked by either
    // means.
    adFreeButton->Owner().SetActive(!slot.isUnlocked && selected == currentTemplate);
    customizeButton->Owner().SetActive(slot.isUnlocked);
    // Only one button is marigold: painting, until there is something to order.
    customizeButton->style = product ? Engine::ControlStyle::Plain : Engine::ControlStyle::Primary;
    addToCartButton->Owner().SetActive(product != nullptr);
}

// --- unlocking ----------------------------------------------------------------------------------------------------

void ProductDesignUI::Unlock(int slotIndex) {
    SlotAt(slotIndex).isUnlocked = true;
    UpdateUI();
}

void ProductDesignUI::UnlockButtonClick() {
    const int price = SlotAt(selected).PaintSlotScriptableObject->slotData.unlockPrice;
    // Nothing is unlocked unless TryBuy reports success.
    if (PlayerDatabase::Instance()->TryBuy(price, true)) Unlock(selected);
}

void ProductDesignUI::RewardedShow() {
    const auto place = ProductDesignSlotTemplate::NameOf(selected);
    // The slot is copied now, because the selection may have changed by the time the reward is
    // given.
    Velmora::UI::RewardedOffer::Start(*this, {.reward = place.Read(), .give = [this, slot = selected] {
                                                  PlayerDatabase::Instance()->specialDesignSlotRewarded = true;
                                                  Unlock(slot);
                                              }});
}

// --- painting and ordering ----------------------------------------------------------------------------------------

void ProductDesignUI::CustomizeButtonClick() {
    const auto* product = ProductOf(SlotAt(selected));
    const auto& stock = VelmoraController::Instance->productsStockCountListHolders;
    // An unpainted slot has no product and goes straight to painting; a painted one has to be at
    // stock 0, counted under its product's id.
    if (product && stock.GetStockCount(product->specialId) > 0) {
        const Wording refusal("General2", "You cannot make edits before stocks run out.");
        return Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(refusal, true);
    }
    auto& computer = *Owner().GetInParents<Computer::UI::ComputerUI>();
    // Kept before painting starts, since ComeFromPaintScene calls it to show the computer again.
    comeBack = computer.HideForEditor();
    PaintScene::Instance->ActiveProductPaintAre(selected, [this] { ComeFromPaintScene(); });
}

void ProductDesignUI::ComeFromPaintScene() {
    comeBack();
    UpdateUI();
    // The cart may hold this design, and its lines read picture and gem price from the catalogue,
    // so they are redrawn too.
    itemShop->cartUI->UpdateSelectedCartUI();
}

void ProductDesignUI::SelectedItemAddToCart() {
    if (const auto* product = ProductOf(SlotAt(selected))) itemShop->AddToCart(*product);
}

}  // namespace Velmora::Game::PC
