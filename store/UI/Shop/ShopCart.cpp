/*
 * Keeps the order as lines of an id, a kind and a count, works out its cost and hands it to the
 * truck. The limit applies to units over all lines, and a pack of products is one unit. Both ways
 * of adding check it first. Line numbers are positions in cartItems, so they are valid only until
 * a line is removed. Order takes no payment itself.
 */
#include "store/UI/Shop/ShopCart.h"

#include <algorithm>

#include "engine/core/Math.h"
#include "store/Game/Cargo/TruckManager.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/ScriptableObjects/Furnitures/FurnitureData.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/Tutorial/TutorialEvents.h"

namespace Velmora::Game::PC {

using Cargo::TruckManager;

int ShopCart::GetTotalItemCountInCart() const {
    int units = 0;
    for (const auto& item : cartItems) units += item.count;
    return units;
}

bool ShopCart::HasProductInCart() const { return std::ranges::any_of(cartItems, &CartItem::isProduct); }

bool ShopCart::TryAddCountDress(const Data::Products::ProductData& product) {
    return Add({.isProduct = true, .specialId = product.specialId, .count = 1});
}
bool ShopCart::TryAddCountFurniture(const Data::Furnitures::FurnitureData& furniture) {
    return Add({.isFurniture = true, .specialId = furniture.specialId, .count = 1});
}

bool ShopCart::Add(CartItem unit) {
    if (CartIsMax()) return false;
    const auto line = LineOf(unit.specialId, unit.isProduct);
    // LineOf returns the size when nothing matches, which means a new line. Otherwise the existing
    // line grows, so a product or piece of furniture never has two.
    if (line == cartItems.size()) cartItems.push_back(std::move(unit));
    else ++cartItems[line].count;
    return true;
}

std::size_t ShopCart::LineOf(const std::string& specialId, bool isProduct) const {
    const auto line = std::ranges::find_if(
        cartItems, [&](const CartItem& item) { return item.isProduct == isProduct && item.specialId == specialId; });
    return static_cast<std::size_t>(line - cartItems.begin());
}

bool ShopCart::AddUnit(std::size_t line) {
    if (CartIsMax() || line >= cartItems.size()) return false;
    ++cartItems[line].count;
    return true;
}

void ShopCart::RemoveUnit(std::size_t line) {
    // A line number past the end is ignored. A count of 1 drops to 0 and takes the line with it.
    if (line < cartItems.size() && --cartItems[line].count <= 0) RemoveAll(line);
}

void ShopCart::RemoveAll(std::size_t line) {
    if (line < cartItems.size()) cartItems.erase(cartItems.begin() + static_cast<std::ptrdiff_t>(line));
}

int ShopCart::GetTotalCartPrice() const {
    float sum = 0;
    for (const auto& item : cartItems) {
        if (item.isProduct) {
            const auto& product = item.ProductData();
            const auto packCount = static_cast<float>(product.GetMarketBuyCount());
            sum += product.marketPrice * packCount * static_cast<float>(item.count);
        } else {
            sum += static_cast<float>(item.FurnitureData().marketPrice * item.count);
        }
    }
    // Rounded once, after summing, so fractions of several lines add up first. One pack of 10 at
    // 2.25 makes 22.5, which becomes 22.
    return Engine::RoundToInt(sum);
}

int ShopCart::GetCargoPrice() const {
    // The charge is per unit whatever its kind or price: a full cart of 15 costs 30.
    constexpr int EachUnit = 2;
    return EachUnit * GetTotalItemCountInCart();
}

int ShopCart::GetGemTotal() const {
    int sum = 0;
    for (const auto& item : cartItems) sum += item.GemPrice() * item.count;
    return sum;
}

void ShopCart::Order() {
    // Must come before the loop, which empties the cart that this check reads.
    if (HasProductInCart())
        Tutorial::TutorialEvents::QuestTriggerEvent(Tutorial::PlayerTutorialActionType::ProductOrdered);
    for (const auto& item : std::exchange(cartItems, {})) {
        for (int unit = 0; unit < item.count; ++unit) {
            // The truck gets one order per unit, whereas stock is counted in pieces: 2 packs of 12
            // are two orders and 24 in stock.
            TruckManager::AddNewOrder(item.specialId, item.isFurniture, item.isProduct);
        }
        if (!item.isProduct || !VelmoraController::Instance) continue;
        auto& stock = VelmoraController::Instance->productsStockCountListHolders;
        stock.AddStockCount(item.specialId, item.count * item.ProductData().GetMarketBuyCount());
    }
    TruckManager::CallTruck();
}

}  // namespace Velmora::Game::PC
