/*
 * Connects the cart panel's buttons to the ShopCart and keeps panel and cart in step. Changes to
 * the cart or the selection end in UpdateSelectedCartUI, which redraws list, count, prices and
 * buttons and raises OnCartChanged. The three ways of paying meet in Order, which places the order
 * and redraws. The selection is an index into the cart's lines, so it is reset when removing takes
 * a line away.
 */
#include "store/UI/Shop/ItemShopCartUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/text/Wording.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "mobile/VlrMobilUI.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Furnitures/FurnitureData.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/UI/RewardedOffer.h"
#include "store/UI/Shop/ItemShopCartContentItem.h"

namespace Velmora::Game::PC {

using Engine::Wording;
using Trekmont::UISystem::MessageDisplayerUI;

void ItemShopCartUI::OnWake() {
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, entry); };
    addUnitButton->OnClick.Add(this, &ItemShopCartUI::AddUnit);
    removeUnitButton->OnClick.Add(this, &ItemShopCartUI::RemoveUnit);
    buyButton->OnClick.Add(this, &ItemShopCartUI::OnClickBuyButton);
    gemBuyButton->OnClick.Add(this, &ItemShopCartUI::OnGemBuyButton);
    adsBuyButton->OnClick.Add(this, &ItemShopCartUI::RewardedShow);
}

bool ItemShopCartUI::IsOpen() const { return parent->ActiveSelf(); }

void ItemShopCartUI::OpenUI() {
    // The selection from the last visit may point past the end by now, so start at the first line.
    selectedCartItem = 0;
    parent->SetActive(true);
    UpdateSelectedCartUI();
}

void ItemShopCartUI::CloseUI() {
    parent->SetActive(false);
    OnCartChanged();
}

// --- filling the cart ---------------------------------------------------------------------------------------------

void ItemShopCartUI::AddToCartDress(const Data::Products::ProductData& productData) {
    // LineOf is asked after the add, when the product has a line; true means a product, false
    // furniture.
    if (HasRoom(cart.TryAddCountDress(productData))) ShowAdded(cart.LineOf(productData.specialId, true));
}
void ItemShopCartUI::AddToCartFurniture(const Data::Furnitures::FurnitureData& furnitureData) {
    if (HasRoom(cart.TryAddCountFurniture(furnitureData))) ShowAdded(cart.LineOf(furnitureData.specialId, false));
}
void ItemShopCartUI::AddUnit() {
    // On an empty cart the test stops before AddUnit, so no refusal is shown.
    if (!cart.IsEmpty() && HasRoom(cart.AddUnit(selectedCartItem))) UpdateSelectedCartUI();
}

bool ItemShopCartUI::HasRoom(bool wasAdded) {
    const Wording refusal("VelmoraGeneralTable", "YouCantOrderMoreMessage");
    if (!wasAdded) MessageDisplayerUI::PushMessageByStringMessage(refusal.Shaped(), false);
    return wasAdded;
}

void ItemShopCartUI::ShowAdded(std::size_t line) {
    SelectItem(line);
    if (IsOpen()) list->RevealSoon(static_cast<int>(line));
}

void ItemShopCartUI::RemoveUnit() {
    const auto lines = cart.Items().size();
    cart.RemoveUnit(selectedCartItem);
    if (cart.Items().size() < lines) selectedCartItem = 0;
    UpdateSelectedCartUI();
}

void ItemShopCartUI::RemoveAll() {
    cart.RemoveAll(selectedCartItem);
    selectedCartItem = 0;
    UpdateSelectedCartUI();
}

void ItemShopCartUI::SelectItem(std::size_t line) {
    selectedCartItem = line;
    UpdateSelectedCartUI();
}

void ItemShopCartUI::Fill(Engine::SceneObject& row, int entry) {
    const auto line = static_cast<std::size_t>(entry);
    auto& item = *row.Get<ItemShopCartContentItem>();
    item.Show(cart.Items()[line], line == selectedCartItem);
    item.button->OnClick.Set(this, [this, line] { SelectItem(line); });
}

void ItemShopCartUI::UpdateSelectedCartUI() {
    const auto& items = cart.Items();
    list->SetCount(items.size());
    emptyHint->SetActive(items.empty());
    unitText->Owner().Parent()->SetActive(!items.empty());  // an empty cart shows the hint instead
    // On an empty cart 0 < 0 fails, so the label gets 0 instead of reading a line that isn't
    // there.
    unitText->SetText(std::to_string(selectedCartItem < items.size() ? items[selectedCartItem].count : 0));
    UpdateTotalPriceAndCargoPriceText();
    for (const auto& button : {addUnitButton, removeUnitButton, buyButton, gemBuyButton, adsBuyButton}) {
        button->SetInteractable(!cart.IsEmpty());
    }
    // Hidden once the offer has been used, whatever the cart holds; the loop above only disables
    // it.
    adsBuyButton->Owner().SetActive(!PlayerDatabase::Instance()->cardRewerdedWatched);
    OnCartChanged();
}

void ItemShopCartUI::UpdateTotalPriceAndCargoPriceText() {
    cartTotalPriceText->SetText(Engine::FormatDollars(cart.GetTotalCartPrice()));
    cargoPriceText->SetText(Engine::FormatDollars(cart.GetCargoPrice()));
    gemUnitPriceText->SetText(std::to_string(cart.GetGemTotal()));
    gemBuyButton->SetText(std::to_string(cart.GetGemTotal()));
}

// --- paying -------------------------------------------------------------------------------------------------------

void ItemShopCartUI::OnClickBuyButton() {
    const int price = cart.TotalPrice();
    // An empty cart returns before TryBuy, so nothing is charged for it. Order follows only a
    // successful payment.
    if (cart.IsEmpty() || !PlayerDatabase::Instance()->TryBuy(price, true, MoneyPurpose::Supplies)) return;
    Order();
}

void ItemShopCartUI::OnGemBuyButton() {
    auto& profile = *PlayerDatabase::Instance();
    const int price = cart.GetGemTotal();
    if (!profile.HasGems(price)) {
        MessageDisplayerUI::PushMessageByStringMessage(Wording("General3", "NotEnougfGem").Shaped(), true);
        if (auto* overlay = VlrMobilUI::Instance()) overlay->GemSell();
        return;
    }
    if (cart.IsEmpty()) return;
    // The price was read before the order, and the minus sign makes it a deduction.
    profile.UpdatePocketGemCount(-price, true);
    Order();
}

void ItemShopCartUI::Order() {
    // The money and gem buttons have checked this already; the video's reward arrives later, with
    // whatever the cart holds then.
    if (!cart.IsEmpty()) {
        cart.Order();
        MessageDisplayerUI::PushMessageByStringMessage({"VelmoraGeneralTable", "OrderComes"}, false);
    }
    UpdateSelectedCartUI();
}

void ItemShopCartUI::RewardedShow() {
    Velmora::UI::RewardedOffer::Start(*this, {.reward = Wording("Computer", "This order").Read(), .give = [this] {
                                                  // Set before Order, because the redraw at its end
                                                  // reads this flag to hide the video button.
                                                  PlayerDatabase::Instance()->cardRewerdedWatched = true;
                                                  Order();
                                              }});
}

}  // namespace Velmora::Game::PC
