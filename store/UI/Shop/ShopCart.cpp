#include "store/UI/Shop/ShopCart.h"

#include <algorithm>

#include "engine/core/Math.h"
#include "store/Game/Cargo/TruckManager.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Tutorial/TutorialEvents.h"

namespace Velmora::Game::PC {

using Cargo::TruckManager;

int ShopCart::GetTotalItemCountInCart() const {
    int units = 0;
    for (const auto& item : items) units += item.count;
    return units;
}

bool ShopCart::HasProductInCart() const { return std::ranges::any_of(items, &CartItem::isProduct); }

bool ShopCart::Add(const Data::Products::ProductData& product) {
    return Add(CartItem{.isProduct = true, .productData = product, .furnitureData = {}, .count = 1});
}
bool ShopCart::Add(const Data::Furnitures::FurnitureData& furniture) {
    return Add(CartItem{.isFurniture = true, .productData = {}, .furnitureData = furniture, .count = 1});
}

bool ShopCart::Add(CartItem unit) {
    if (CartIsMax()) return false;
    const auto same = std::ranges::find_if(items, [&](const CartItem& item) {
        return item.isProduct == unit.isProduct && item.SpecialId() == unit.SpecialId();
    });
    if (same == items.end()) items.push_back(std::move(unit));
    else ++same->count;
    return true;
}

bool ShopCart::AddUnit(std::size_t line) {
    if (CartIsMax() || line >= items.size()) return false;
    ++items[line].count;
    return true;
}

void ShopCart::RemoveUnit(std::size_t line) {
    if (line < items.size() && --items[line].count <= 0) items.erase(items.begin() + static_cast<std::ptrdiff_t>(line));
}

int ShopCart::GetTotalCartPrice() const {
    float sum = 0;
    for (const auto& [isProduct, isFurniture, product, furniture, count] : items) {
        if (isProduct) {
            sum += product.marketPrice * static_cast<float>(product.GetMarketBuyCount()) * static_cast<float>(count);
        } else {
            sum += static_cast<float>(furniture.marketPrice * count);
        }
    }
    return Engine::RoundToInt(sum);
}

int ShopCart::GetCargoPrice() const {
    constexpr int EachUnit = 2;
    return EachUnit * GetTotalItemCountInCart();
}

int ShopCart::GetGemTotal() const {
    int sum = 0;
    for (const auto& item : items) sum += item.GemPrice() * item.count;
    return sum;
}

void ShopCart::Order() {
    if (HasProductInCart())
        Tutorial::TutorialEvents::QuestTriggerEvent(Tutorial::PlayerTutorialActionType::ProductOrdered);
    for (const auto& item : std::exchange(items, {})) {
        for (int unit = 0; unit < item.count; ++unit) {
            TruckManager::AddNewOrder(item.SpecialId(), item.isFurniture, item.isProduct);
        }
        if (!item.isProduct || !VelmoraController::Instance) continue;
        auto& stock = VelmoraController::Instance->productsStockCountListHolders;
        stock.AddStockCount(item.SpecialId(), item.count * item.productData.GetMarketBuyCount());
    }
    TruckManager::CallTruck();
}

}  // namespace Velmora::Game::PC
