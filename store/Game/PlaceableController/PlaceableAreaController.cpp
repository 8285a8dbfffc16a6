#include "store/Game/PlaceableController/PlaceableAreaController.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/Abilities/IProductsHandler.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {

void PlaceableAreaController::OnWake() {
    if (!placeable) placeable = Owner().Get<Placeable>();
    if (!placeableInteractInfoList.empty()) return;
    for (auto* slot : Owner().GetAllInChildren<PlaceableInteractInfo>(Engine::Inactive::Include))
        placeableInteractInfoList.push_back(slot);
}

void PlaceableAreaController::OnEnable() {
    if (placeable) {
        WhileEnabled(placeable->OnPlaced, this, &PlaceableAreaController::AddPlaceableAreasList);
        WhileEnabled(placeable->OnPlaceMoveStart, this, &PlaceableAreaController::DeletePlaceableAreaFromList);
    }
    auto* carryable = Owner().Get<Carryable>();
    if (!carryable || !Rule().IsBox()) return;
    WhileEnabled(carryable->OnCarryStarted, this, &PlaceableAreaController::DeletePlaceableAreaFromList);
    WhileEnabled(carryable->OnCarryThrow, this, &PlaceableAreaController::OnStorageBoxThrow);
}

void PlaceableAreaController::OnStart() {
    if (!placeable || !placeable->BuildingMoveActive()) AddPlaceableAreasList();
}

void PlaceableAreaController::OnDisable() { DeletePlaceableAreaFromList(); }

void PlaceableAreaController::PlaceableChecker(PlaceableInteractInfo& slot, IProductsHandler* hands,
                                               ProductsInfo* product) {
    if (hands) product = hands->CurrentProduct();
    if (!product || RefusalOf(*product, slot)) return;
    auto* place = Rule().SlotFor(*product, slot);
    if (!place) return;
    place->Put(*product);
    if (hands) hands->MoveProductsToPlaceableArea();
}

const char* PlaceableAreaController::RefusalOf(const ProductsInfo& product, const PlaceableInteractInfo& slot) const {
    const auto& held = slot.ProductsInfoList();
    if (!held.empty() && held.front()->Product().name != product.Product().name) return "HoldsAnother";
    const bool takesShoes =
        Rule().IsBody() || Is(PlaceableType::PlaceableAndCarryable) || slot.productsLocation == ProductsLocation::Shoes;
    if (!takesShoes && product.IsWornOn(ProductsLocation::Shoes)) return "DoesNotGoHere";
    return slot.HasRoom() ? nullptr : "IsFull";
}

bool PlaceableAreaController::FullBodyChecker() const {
    return std::ranges::all_of(placeableInteractInfoList,
                               [](const auto& slot) { return !slot->IsHalfOfBody() || slot->HasRoom(); });
}

void PlaceableAreaController::AddPlaceableAreasList() {
    StopSequence(storageBoxAddDelay);
    storageBoxAddDelay = StartSequence(OfferSlots());
}

Engine::Sequence PlaceableAreaController::OfferSlots() {
    if (Rule().IsBox()) co_await Engine::Seconds(1);  // until it lies still
    auto* shop = VelmoraController::Instance.Get();
    if (!shop || (Rule().IsBox() && !shop->IsStorageArea(Owner().Position()))) co_return;
    for (const auto& slot : placeableInteractInfoList) Rule().Offer(*shop, *slot, true);
}

void PlaceableAreaController::DeletePlaceableAreaFromList() {
    StopSequence(storageBoxAddDelay);
    Engine::Tween::Kill(Owner().InstanceId());
    auto* shop = VelmoraController::Instance.Get();
    if (!shop) return;
    for (const auto& slot : placeableInteractInfoList)
        if (slot) Rule().Offer(*shop, *slot, false);  // otherwise the display is being destroyed
}

void PlaceableAreaController::OnStorageBoxThrow() {
    Engine::Tween::After(*this, 3, [this] { AddPlaceableAreasList(); }).SetId(Owner().InstanceId()).Unscaled();
}

}  // namespace Velmora::Game
