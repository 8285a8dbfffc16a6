/*
 * Records who or what holds each product when the game is saved, and hands the products back after
 * a load. Saving sorts their GUIDs into one list per holder; Resume finds the loaded products by
 * these GUIDs. Piles, hangers and customers are served in the Goods step, the player and the staff
 * in the step that also clears the lists. What no hanger, customer or worker takes goes to
 * PutOnDisplay.
 */
#include "store/Game/Products/HeldGoods.h"

#include <algorithm>
#include <unordered_map>

#include "engine/scene/Scenes.h"
#include "framework/Abilities/IProductsHandler.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/_Core/Player.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Customer/CustomerHands.h"
#include "store/Game/FittingRoom/FittingRoomAsk.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/Workers/CarryProductToShelfData.h"
#include "store/Game/Office/Workers/WorkerBase.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {

using Engine::Scenes;
using Engine::ValueList;
using Trekmont::Guid;
using Trekmont::SaveableObject;

// --- saving -----------------------------------------------------------------------------------------------------

HeldGoods::Holder HeldGoods::HolderOf(const ProductsInfo& product) {
    using enum ProductPlace;
    switch (product.Place()) {
        case Hands: {
            // Goods of the player and of the staff share the place Hands; only a product inside a
            // Placeable counts as the player's.
            const auto* players = product.Owner().GetInParents<Placeable>();
            if (!players) return WithWorker;
            return players->IsPlaced() ? InPile : PlayersHands;  // it may have been put down just now
        }
        case Pile: return InPile;
        case Hanger: return OnHanger;
        case Chosen:
        case CustomerHand:
        case Basket:
        case Counter:
        case PlayersCounter:
        case Bag: return WithCustomer;
        default: return Nobody;
    }
}

ValueList HeldGoods::SaveMembers() {
    // Nobody comes last in the enum, so its value 5 is the number of real holders. As an index it
    // would be out of range, which is why it is excluded below.
    std::array<ValueList, Nobody> lists;
    for (const auto& root : Scenes::Active().Roots()) {
        for (const auto* product : root->GetAllInChildren<ProductsInfo>(Engine::Inactive::Include)) {
            const auto holder = HolderOf(*product);
            const auto* saveable = product->Owner().Get<SaveableObject>();
            if (holder != Nobody && saveable) lists[holder].emplace_back(saveable->GetGuid().ToBytes());
        }
    }
    return {lists.begin(), lists.end()};
}

// --- loading ----------------------------------------------------------------------------------------------------

void HeldGoods::Resume(Trekmont::LoadStep step) {
    using enum Trekmont::LoadStep;
    if (saved.empty() || step == Objects) return;
    const auto products = FindSaved();
    if (step == Goods) {
        for (const auto& product : products[InPile]) product->MoveTo(ProductPlace::Pile);
        HangUp(products[OnHanger]);
        GiveToCustomers(products[WithCustomer]);
    } else {
        // The products have been looked up already, so the lists can go; any further call then
        // returns at the check for empty lists.
        saved.clear();
        PutInHands(products[PlayersHands]);
        GiveToStaff(products[WithWorker]);
    }
}

std::array<HeldGoods::Products, HeldGoods::Nobody> HeldGoods::FindSaved() const {
    std::unordered_map<Guid, ProductsInfo*> byGuid;
    for (const auto* saveable : Scenes::FindAll<SaveableObject>())
        if (auto* product = saveable->Owner().Get<ProductsInfo>()) byGuid[saveable->GetGuid()] = product;
    std::array<Products, Nobody> products;
    // Copes with a saved game that has another number of lists: with 4 of them, WithWorker, which
    // is 4, simply stays empty, and surplus lists are ignored.
    for (std::size_t holder = 0; holder < std::min(saved.size(), products.size()); ++holder) {
        for (const auto& guid : saved[holder].As<ValueList>()) {
            const auto found = byGuid.find(Guid(guid.As<Engine::Bytes>()));
            // A GUID without a product in the scene is skipped.
            if (found != byGuid.end()) products[holder].emplace_back(found->second);
        }
    }
    return products;
}

void HeldGoods::PutInHands(const Products& products) {
    auto* player = Trekmont::Player::LocalPlayer();
    auto* hands = player ? player->ProductsHandler() : nullptr;
    if (!hands || products.empty()) return;
    // Has to precede the first product, and is skipped when there is none to hand over.
    hands->StartFillable();
    for (const auto& product : products)
        if (product) hands->GetProducts(*product);
}

void HeldGoods::HangUp(const Products& products) {
    auto hangers = Scenes::FindAll<FittingRoomAsk>();
    for (const auto& product : products) {
        if (!product) continue;
        const auto distance = [&](const auto* hanger) {
            return glm::distance(hanger->Owner().Position(), product->Owner().Position());
        };
        // Each product takes the nearest hanger still free, in saved order. With hangers at 1 and
        // 5, a product at 0 gets the first, and the next one, at 1, has to go to 5.
        const auto nearest = std::ranges::min_element(hangers, {}, distance);
        if (nearest == hangers.end()) {
            PutOnDisplay({product});
            continue;
        }
        (*nearest)->OnAddedProduct(*product);
        // A hanger takes one product only. Erasing invalidates the iterator, so this comes after
        // its last use.
        hangers.erase(nearest);
    }
}

void HeldGoods::GiveToCustomers(const Products& products) {
    const auto customers = Scenes::FindAll<CustomerHands>();
    for (const auto& product : products) {
        if (!product) continue;
        const auto takesBack = [&](auto* hands) { return hands->TakeBack(*product); };
        // The search stops at the first customer who takes the product, so it is never given out
        // twice.
        if (std::ranges::none_of(customers, takesBack)) PutOnDisplay({product});
    }
}

void HeldGoods::GiveToStaff(const Products& products) {
    const auto& staff = VelmoraController::Instance->spawnedWorkerList;
    for (const auto& product : products) {
        if (!product) continue;
        // Every product asks the staff anew, because the one before may have changed what a worker
        // can take.
        const auto free = std::ranges::find_if(
            staff, [&](const auto& worker) { return worker->CarryProductsData().CanTake(*product); });
        if (free == staff.end()) PutOnDisplay({product});
        else (*free)->CarryProductsData().Take(*product);
    }
}

void HeldGoods::PutOnDisplay(const Products& products) {
    const auto slots = Scenes::FindAll<PlaceableInteractInfo>();
    for (const auto& product : products) {
        if (!product) continue;
        const auto tryAll = [&](auto suits) {
            return std::ranges::any_of(slots, [&](auto* slot) {
                // A false result from Take counts as success and ends the search.
                return suits(*slot) && !slot->placeableAreaController->Take(*product, *slot);
            });
        };
        const auto& kind = product->Product().specialId;
        // Displays that last held the same kind are tried first, then all of them; the product
        // returns to the shop only if both rounds fail.
        if (tryAll([&](const auto& slot) { return slot.LastProductSpecialId() == kind; })) continue;
        if (!tryAll([](const auto&) { return true; })) product->ReturnToShop();
    }
}

}  // namespace Velmora::Game
