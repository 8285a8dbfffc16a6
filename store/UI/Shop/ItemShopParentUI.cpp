/*
 * Ties the shop's tabs to one cart: both AddToCart overloads pass the item to the cart panel and
 * pulse the cart button. The button's count, total and colour are not set there, but follow from
 * OnCartChanged, which OnWake subscribes to.
 */
#include "store/UI/Shop/ItemShopParentUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "store/UI/Shop/ItemShopCartUI.h"

namespace Velmora::Game::PC {

void ItemShopParentUI::OnWake() { cartUI->OnCartChanged.Add(this, &ItemShopParentUI::UpdateCartButtonTexts); }

void ItemShopParentUI::OpenUI() {
    ComputerWindowTab::OpenUI();
    UpdateCartButtonTexts();
}

void ItemShopParentUI::CloseUI() {
    ComputerWindowTab::CloseUI();
    CloseCartUI();
    for (const auto& tab : {brandsShopUI, velmoraUI, furnituresShopUI})
        if (tab) tab->CloseUI();
}

void ItemShopParentUI::OpenCartUI() { cartUI->OpenUI(); }
void ItemShopParentUI::CloseCartUI() { cartUI->CloseUI(); }

void ItemShopParentUI::AddToCart(const Data::Products::ProductData& product) {
    cartUI->AddToCartDress(product);
    Pulse();
}

void ItemShopParentUI::AddToCart(const Data::Furnitures::FurnitureData& furniture) {
    cartUI->AddToCartFurniture(furniture);
    Pulse();
}

void ItemShopParentUI::Pulse() {
    using Engine::Tween;
    auto& button = *cartButtonParent;
    // A second click may come mid-pulse; without the reset the new tween would start from, and
    // return to, a size above 1.
    Tween::KillAll(button);
    button.SetLocalScale(1);
    // Two loops, there and back: 1 to 1.1 in 0.1 s, then back to 1 in another 0.1 s.
    Tween::Scale(button, Engine::Vec3(1.1f), 0.1f)
        .SetEase(Engine::Ease::SineOut)
        .SetLoops(2, Engine::Loops::Yoyo)
        .Unscaled();
}

void ItemShopParentUI::UpdateCartButtonTexts() {
    const auto& cart = cartUI->Cart();
    cartTotalItemCountText->SetText(std::to_string(cart.GetTotalItemCountInCart()));
    cartIconTotalPriceText->SetText(Engine::FormatDollars(cart.TotalPrice()));
    cartImage->colour = Engine::Theme::GetColour(cart.IsEmpty() ? "textOnDark" : "positiveOnDark");
}

}  // namespace Velmora::Game::PC
