#include "store/Game/Products/HeldGoods.h"

#include <algorithm>
#include <iterator>
#include <unordered_map>
#include <utility>

#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Scenes.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/_Core/Player.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/FittingRoom/FittingRoomAsk.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/PlaceableController/IProductsHandler.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/PlaceableController/ProductsHandlerInfo.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {

using Engine::Scenes;
using Engine::ValueList;
using Trekmont::Guid;
using Trekmont::SaveableObject;

namespace {

void Note(ValueList& list, const ProductsInfo* product) {
    const auto* saveable = product ? product->Owner().Get<SaveableObject>() : nullptr;
    if (saveable) list.emplace_back(saveable->GetGuid().ToBytes());
}

ValueList InHands() {
    ValueList list;
    const auto* tray = Scenes::FindFirst<ProductsHandlerInfo>();
    if (!tray || tray->Owner().Get<Placeable>()->IsPlaced()) return list;
    const auto& pile = *tray->productsStartPoint;
    for (std::size_t i = 0; i < pile.ChildCount(); ++i) Note(list, pile.Child(i).Get<ProductsInfo>());
    return list;
}

/// Physics would make such a tidy pile tumble.
ValueList InPiles(const ValueList& inHands) {
    ValueList list;
    for (const auto* product : Scenes::FindAll<ProductsInfo>()) {
        const bool isJustSetDown = inHands.empty() && product->Owner().GetInParents<ProductsHandlerInfo>();
        const bool stands = product->productRigidbody->IsKinematic() && product->productBoxCollider->Enabled();
        if (stands || isJustSetDown) Note(list, product);
    }
    return list;
}

ValueList OnHangers() {
    ValueList list;
    for (const auto* hanger : Scenes::FindAll<FittingRoomAsk>()) Note(list, hanger->CurrentProductsInfo());
    return list;
}

ValueList WithCustomers() {
    ValueList list;
    for (const auto* customer : Scenes::FindAll<CustomerShop>())
        for (const auto& entry : customer->CustomerCarts().cart)
            for (const auto& product : entry.productInfoList) Note(list, product.Get());
    return list;
}

}  // namespace

ValueList HeldGoods::SaveMembers() {
    if (!saved.empty()) return saved;
    const auto inHands = InHands();
    return {inHands, OnHangers(), WithCustomers(), InPiles(inHands)};  // as in Holder
}

void HeldGoods::LoadMembers(const ValueList& members) { saved = members; }

void HeldGoods::OnEnable() { WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &HeldGoods::GiveBack); }

void HeldGoods::GiveBack() {
    if (saved.empty()) return;
    const auto products = FindSaved();
    for (const auto& list : products)
        for (const auto& product : list) product->SetLoose(false);  // nothing may fall meanwhile
    for (const auto& product : products[Piles]) product->productBoxCollider->SetEnabled(true);

    constexpr float ShopStands = 1;
    After(ShopStands, [this, products] {
        saved.clear();
        PutInHands(products[Hands]);
        HangUp(products[Hangers]);
        PutOnDisplay(products[Customers]);
    });
}

std::array<HeldGoods::Products, HeldGoods::Count> HeldGoods::FindSaved() const {
    std::unordered_map<Guid, ProductsInfo*> byGuid;
    for (auto* product : Scenes::FindAll<ProductsInfo>())
        if (const auto* saveable = product->Owner().Get<SaveableObject>()) byGuid[saveable->GetGuid()] = product;
    std::array<Products, Count> products;
    for (std::size_t holder = 0; holder < std::min<std::size_t>(saved.size(), Count); ++holder) {
        for (const auto& guid : saved[holder].As<ValueList>()) {
            const auto found = byGuid.find(Guid(guid.As<Engine::Bytes>()));
            if (found != byGuid.end()) products[holder].emplace_back(found->second);
        }
    }
    return products;
}

void HeldGoods::PutInHands(const Products& products) {
    auto* player = Trekmont::Player::LocalPlayer();
    auto* hands = player ? player->ProductsHandler() : nullptr;
    if (!hands || products.empty()) return;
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
        const auto nearest = std::ranges::min_element(hangers, {}, distance);
        if (nearest == hangers.end()) return PutOnDisplay({product});
        (*nearest)->Hang(*product);
        product->ShowPacket(false);
        hangers.erase(nearest);
    }
}

void HeldGoods::PutOnDisplay(const Products& products) {
    const auto slots = Scenes::FindAll<PlaceableInteractInfo>();
    for (const auto& product : products) {
        if (!product) continue;
        const auto tryAll = [&](auto suits) {
            return std::ranges::any_of(slots, [&](auto* slot) {
                if (suits(*slot)) slot->placeableAreaController->PlaceableChecker(*slot, nullptr, product.Get());
                return slot->Holds(*product);
            });
        };
        const auto& kind = product->Product().specialId;
        if (tryAll([&](const auto& slot) { return slot.LastProductSpecialId() == kind; })) continue;
        if (tryAll([](const auto&) { return true; })) continue;
        product->Owner().SetPosition(VelmoraController::Instance->itemSpawnPoint->Position() + Engine::Up);
        product->SetLoose(true);
    }
}

}  // namespace Velmora::Game
