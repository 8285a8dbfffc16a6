/*
 * Judges products for a display's slots, puts accepted ones in, and keeps the shop informed of
 * which slots can be used. Take relies on WhyNot and then lets the rule choose the slot, which
 * needn't be the one aimed at. Being placed or thrown leads to an offer, while being moved,
 * carried or disabled withdraws it. Both ways stop an offer still pending, so the latest call
 * wins.
 */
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

using Data::Products::ProductData;

void PlaceableAreaController::OnWake() {
    PlaceableAreaBase::OnWake();
    if (!placeable) placeable = Owner().Get<Placeable>();
}

void PlaceableAreaController::OnEnable() {
    if (placeable) {
        WhileEnabled(placeable->OnPlaced, this, &PlaceableAreaController::AddPlaceableAreasList);
        WhileEnabled(placeable->OnPlaceMoveStart, this, &PlaceableAreaController::DeletePlaceableAreaFromList);
    }
    auto* carryable = Owner().Get<Carryable>();
    // Only boxes react to being carried and thrown.
    if (!carryable || !Rule().IsBox()) return;
    WhileEnabled(carryable->OnCarryStarted, this, &PlaceableAreaController::DeletePlaceableAreaFromList);
    WhileEnabled(carryable->OnCarryThrow, this, &PlaceableAreaController::OnStorageBoxThrow);
}

void PlaceableAreaController::OnStart() {
    // A display that is already standing is offered here; one still being moved waits for
    // OnPlaced.
    if (!placeable || !placeable->BuildingMoveActive()) AddPlaceableAreasList();
}

void PlaceableAreaController::OnDisable() { DeletePlaceableAreaFromList(); }

// --- goods --------------------------------------------------------------------------------------------------------

const char* PlaceableAreaController::Take(ProductsInfo& product, PlaceableInteractInfo& slot, Arrival arrival) {
    const auto* refusal = WhyNot(product.Product(), slot);
    // WhyNot returns null only if SlotFor has found a slot for the same product, so the result can
    // be used without a test.
    if (!refusal) Rule().SlotFor(product.Product(), slot)->Put(product, arrival);
    return refusal;
}

// The order decides which reason he gets: a full shelf with another product says "HoldsAnother",
// not "IsFull". Products count as the same if their names match.
const char* PlaceableAreaController::WhyNot(const ProductData& product, PlaceableInteractInfo& slot) const {
    constexpr const char* Misplaced = "DoesNotGoHere";
    const auto* held = slot.ProductToTake();
    if (held && held->Product().name != product.name) return Rule().IsBox() ? "BoxHoldsAnother" : "HoldsAnother";
    const bool takesShoes =
        Rule().IsBody() || Is(PlaceableType::PlaceableAndCarryable) || slot.productsLocation == ProductsLocation::Shoes;
    if (!takesShoes && product.productsLocation == ProductsLocation::Shoes) return Misplaced;
    // Has to come before SlotFor, which expects a slot with room.
    if (!slot.HasRoom()) return Rule().IsBox() ? "BoxIsFull" : "IsFull";
    if (Rule().SlotFor(product, slot)) return nullptr;
    // The aimed slot has room, but the product's own place on the body may not. If nothing is worn
    // there, the product doesn't suit this mannequin at all.
    const auto* worn = Rule().IsBody() ? WornInsteadOf(product) : nullptr;
    if (!worn) return Misplaced;
    return worn->Product().name == product.name ? "IsFull" : "HoldsAnother";
}

void PlaceableAreaController::PlaceableChecker(PlaceableInteractInfo& slot, IProductsHandler* hands,
                                               ProductsInfo* product) {
    // The hands come first, and they call Take on this display themselves.
    if (hands) hands->FillPlaceableArea(slot, *this);
    else if (product) Take(*product, slot);
}

bool PlaceableAreaController::IsPlaceableNonSuitable(const ProductsInfo& product, PlaceableInteractInfo& slot) const {
    return WhyNot(product.Product(), slot) != nullptr;
}

void PlaceableAreaController::SetProductsPlaceableAreaToHandler(ProductsInfo& product, PlaceableInteractInfo& slot) {
    slot.CustomerTakedProduct(product);
}

bool PlaceableAreaController::FullBodyChecker() const {
    if (placeableAreaPropertyData.isHalfMannequin) return false;
    // Only the two kinds of slot a dress would cover matter; a hat, for example, doesn't stand in
    // its way.
    return std::ranges::all_of(placeableInteractInfoList,
                               [](const auto& slot) { return !slot->IsHalfOfBody() || slot->HasRoom(); });
}

PlaceableInteractInfo* PlaceableAreaController::MannequinChecker(const ProductData& product) const {
    if (product.personType != placeableAreaPropertyData.placeablePersonType) return nullptr;
    const bool isDress = product.productsLocation == ProductsLocation::FullBody;
    if (isDress && !FullBodyChecker()) return nullptr;
    for (const auto& slot : placeableInteractInfoList) {
        // A dress goes into the first half of the body in the list. UpdateFullBodyInfo is there to
        // mark the other half.
        const bool suits = isDress ? slot->IsHalfOfBody() : product.productsLocation == slot->productsLocation;
        if (suits && slot->HasRoom()) return slot.Get();
    }
    return nullptr;
}

const ProductsInfo* PlaceableAreaController::WornInsteadOf(const ProductData& product) const {
    const auto& body = placeableAreaPropertyData;
    const bool isDress = product.productsLocation == ProductsLocation::FullBody;
    if (product.personType != body.placeablePersonType || (isDress && body.isHalfMannequin)) return nullptr;
    for (const auto& slot : placeableInteractInfoList) {
        const bool suits = isDress ? slot->IsHalfOfBody() : slot->productsLocation == product.productsLocation;
        // The reverse of MannequinChecker: it wants the slot that is taken. For a dress, a free
        // upper half is passed over and the trousers on the lower half are returned.
        if (suits && !slot->HasRoom()) return slot->ProductToTake();
    }
    return nullptr;
}

void PlaceableAreaController::UpdateFullBodyInfo(const PlaceableInteractInfo& slot, ProductsInfo* dress) const {
    for (const auto& half : placeableInteractInfoList)
        if (half != &slot && half->IsHalfOfBody()) half->SetCoveredBy(dress);
}

void PlaceableAreaController::UpdateSpecialBodyInfo(PlaceableInteractInfo& slot) { slot.ShowHair(false); }

void PlaceableAreaController::TakeSpecialProducts(PlaceableInteractInfo& slot) { slot.ShowHair(true); }

// --- offers to customers and workers ------------------------------------------------------------------------------

void PlaceableAreaController::AddPlaceableAreasList() {
    StopSequence(StorageBoxAddDelay);
    StorageBoxAddDelay = StartSequence(OfferSlots());
}

Engine::Sequence PlaceableAreaController::OfferSlots() {
    // The position is read only after this wait, so a box is judged by where it came to lie.
    if (Rule().IsBox()) co_await Engine::Seconds(SettlingTime);
    auto* shop = VelmoraController::Instance.Get();
    if (!shop || (Rule().IsBox() && !shop->IsStorageArea(Owner().Position()))) co_return;
    for (const auto& slot : placeableInteractInfoList) Rule().Offer(*shop, *slot, true);
}

void PlaceableAreaController::DeletePlaceableAreaFromList() {
    // Both the waiting sequence and the timer of OnStorageBoxThrow have to go, or a box picked up
    // again would be offered while it is carried.
    StopSequence(StorageBoxAddDelay);
    Engine::Tween::Kill(Owner().InstanceId());
    auto* shop = VelmoraController::Instance.Get();
    if (!shop) return;
    for (const auto& slot : placeableInteractInfoList)
        if (slot) Rule().Offer(*shop, *slot, false);  // null while the display is being destroyed
}

void PlaceableAreaController::OnStorageBoxThrow() {
    // The id lets DeletePlaceableAreaFromList find the timer. After these 3 seconds, OfferSlots
    // waits SettlingTime as well, so a thrown box is offered after about 4.
    Engine::Tween::After(*this, 3, [this] { AddPlaceableAreasList(); }).SetId(Owner().InstanceId()).Unscaled();
}

}  // namespace Velmora::Game
