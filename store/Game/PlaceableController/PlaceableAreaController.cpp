#include "store/Game/PlaceableController/PlaceableAreaController.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/Abilities/IProductsHandler.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/PlaceableController/MannequinHairController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/PlaceableController/SignController.h"
#include "store/Game/Products/ProductPoses.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Game/Products/ShoesController.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {

using Engine::Tween;

namespace {

bool IsHalfOfBody(const PlaceableInteractInfo& slot) {
    return slot.productsLocation == ProductsLocation::UpperBody || slot.productsLocation == ProductsLocation::LowerBody;
}

}  // namespace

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
    if (!carryable || !Is(PlaceableType::StorageBox)) return;
    WhileEnabled(carryable->OnCarryStarted, this, &PlaceableAreaController::DeletePlaceableAreaFromList);
    WhileEnabled(carryable->OnCarryThrow, this, &PlaceableAreaController::OnStorageBoxThrow);
}

void PlaceableAreaController::OnStart() {
    if (!placeable || !placeable->BuildingMoveActive()) AddPlaceableAreasList();
}

void PlaceableAreaController::OnDisable() { DeletePlaceableAreaFromList(); }

void PlaceableAreaController::PlaceableChecker(PlaceableInteractInfo& slot, IProductsHandler* hands,
                                               ProductsInfo* product) {
    productsInfo = hands ? hands->CurrentProduct() : product;
    if (!productsInfo || IsPlaceableNonSuitable(*productsInfo, slot)) return;
    if (Is(PlaceableType::Mannequin)) {
        if (hands) MannequinChecker(*productsInfo, *hands);
    } else if (Is(PlaceableType::StorageBox)) {
        Put(*productsInfo, slot, hands);
        slot.signController->SetSign(*productsInfo);
    } else {
        PutInRow(*productsInfo, slot, hands);
    }
}

bool PlaceableAreaController::IsPlaceableNonSuitable(const ProductsInfo& product,
                                                     const PlaceableInteractInfo& slot) const {
    const auto& held = slot.ProductsInfoList();
    if (!held.empty() && held.front()->Product().name != product.Product().name) return true;
    const bool takesShoes = Is(PlaceableType::Mannequin | PlaceableType::PlaceableAndCarryable) ||
                            slot.productsLocation == ProductsLocation::Shoes;
    if (!takesShoes && product.IsWornOn(ProductsLocation::Shoes)) return true;
    return !slot.HasRoom();
}

void PlaceableAreaController::Put(ProductsInfo& product, PlaceableInteractInfo& slot, IProductsHandler* hands) {
    if (hands) hands->MoveProductsToPlaceableArea();
    slot.MoveProductsToPlaceableArea(product);
    slot.SetPlacedProductsCount(slot.PlacedProductsCount() + 1);
}

bool PlaceableAreaController::TakesInRow(const ProductsInfo& product, const PlaceableInteractInfo& slot) const {
    const bool isHat = product.IsWornOn(ProductsLocation::Hat);
    if (Is(PlaceableType::Shelf)) return !isHat || !slot.hasPose;
    if (Is(PlaceableType::Shoes)) return product.IsWornOn(ProductsLocation::Shoes);
    return Is(PlaceableType::Hat) && isHat;
}

void PlaceableAreaController::PutInRow(ProductsInfo& product, PlaceableInteractInfo& slot, IProductsHandler* hands) {
    if (!TakesInRow(product, slot)) return;
    Put(product, slot, hands);
    if (slot.PlacedProductsCount() != 1) return;
    slot.signController->SetSign(product);
    if (Is(PlaceableType::Hat) || (Is(PlaceableType::Shelf) && !slot.hasPose)) slot.Stack(product.Product().height);
}

void PlaceableAreaController::MannequinChecker(ProductsInfo& product, IProductsHandler& hands) {
    if (product.Product().personType != placeableAreaPropertyData.placeablePersonType) return;
    const bool isDress = product.IsWornOn(ProductsLocation::FullBody);
    if (isDress && !FullBodyChecker()) return;
    const auto slot = std::ranges::find_if(placeableInteractInfoList, [&](const auto& candidate) {
        return candidate->HasRoom() && (isDress || product.IsWornOn(candidate->productsLocation));
    });
    if (slot == placeableInteractInfoList.end()) return;
    if (!isDress) return Put(product, **slot, &hands);
    hands.MoveProductsToPlaceableArea();
    (*slot)->MoveProductsToPlaceableArea(product);
    UpdateFullBodyInfo(true);
}

bool PlaceableAreaController::FullBodyChecker() const {
    return !placeableAreaPropertyData.isHalfMannequin &&
           std::ranges::all_of(placeableInteractInfoList,
                               [](const auto& slot) { return !IsHalfOfBody(*slot) || slot->HasRoom(); });
}

void PlaceableAreaController::UpdateFullBodyInfo(bool isPlaceFunction) {
    for (const auto& slot : placeableInteractInfoList) {
        if (!IsHalfOfBody(*slot)) continue;
        slot->SetPlacedProductsCount(std::max(0, slot->PlacedProductsCount() + (isPlaceFunction ? 1 : -1)));
    }
}

void PlaceableAreaController::TakeSpecialProducts(const ProductsInfo& product) {
    for (const auto& slot : placeableInteractInfoList) {
        if (!product.IsWornOn(slot->productsLocation)) continue;
        slot->SetPlacedProductsCount(std::max(0, slot->PlacedProductsCount() - 1));
        if (slot->PlacedProductsCount() > 0) continue;
        if (product.shoesController) product.shoesController->ShoesMoveStartPos();
        if (product.IsWornOn(ProductsLocation::Hat)) slot->ShowHair(true);
    }
}

int PlaceableAreaController::PoseOf(const ProductsInfo& product) const {
    return product.IsWornOn(ProductsLocation::Hat) ? 0 : placeableAreaPropertyData.placeablePose;
}

void PlaceableAreaController::SetProductsPlaceableAreaToHandler(ProductsInfo& product, PlaceableInteractInfo& slot) {
    if (Is(PlaceableType::Mannequin)) {
        if (product.IsWornOn(ProductsLocation::FullBody)) UpdateFullBodyInfo(false);
        else TakeSpecialProducts(product);
    } else {
        product.Owner().SetActive(true);  // it may come out of a box
        slot.SetPlacedProductsCount(slot.PlacedProductsCount() - 1);
    }
    if (Is(PlaceableType::Shoes) && slot.PlacedProductsCount() == 0 && product.shoesController) {
        product.shoesController->ShoesMoveStartPos();
    }
    if (Is(PlaceableType::StorageBox)) slot.signController->SetSign(product);
    if (Is(PlaceableType::Shelf)) product.ShowPacket(true);

    // The garment folds up before its packet closes round it.
    product.After(0.1f, [&product] {
        if (!product.placeableAreaController) product.ShowPacket(true);
    });
    if (slot.hasPose && product.skinnedMeshRenderer) {
        auto& poses = *product.skinnedMeshRenderer;
        const int pose = PoseOf(product);
        const auto set = [&poses, pose](float weight) { poses.SetBlendWeight(pose, weight); };
        Tween::Value(
            poses, [] { return 100.0f; }, set, 0, 0.1f)
            .SetEase(Engine::Ease::Linear);
    }
    slot.Remove(product);
}

void PlaceableAreaController::AddPlaceableAreasList() {
    auto* shop = VelmoraController::Instance.Get();
    if (!shop) return;
    for (const auto& slot : placeableInteractInfoList) {
        if (Is(PlaceableType::Mannequin)) shop->AddMannequinPlaceableArea(*slot);
        else if (slot->Owner().IsActive() && !Is(PlaceableType::StorageBox | PlaceableType::StorageShelf))
            shop->AddPlaceableArea(*slot);
    }
    if (!Is(PlaceableType::StorageBox)) return;
    StopSequence(storageBoxAddDelay);
    storageBoxAddDelay = StartSequence(AddStorageBoxLater());
}

Engine::Sequence PlaceableAreaController::AddStorageBoxLater() {
    co_await Engine::Seconds(1);
    auto* shop = VelmoraController::Instance.Get();
    if (!shop || !shop->IsStorageArea(Owner().Position())) co_return;
    for (const auto& slot : placeableInteractInfoList)
        if (slot->Owner().IsActive()) shop->AddStorageBoxPlaceableArea(*slot);
}

void PlaceableAreaController::DeletePlaceableAreaFromList() {
    StopSequence(storageBoxAddDelay);
    Tween::Kill(Owner().InstanceId());
    auto* shop = VelmoraController::Instance.Get();
    if (!shop) return;
    for (const auto& slot : placeableInteractInfoList) {
        if (!slot) continue;  // the display is being destroyed
        if (Is(PlaceableType::Mannequin)) shop->RemoveMannequinPlaceableArea(*slot);
        else if (Is(PlaceableType::StorageBox)) shop->RemoveStorageBoxPlaceableArea(*slot);
        else shop->RemovePlaceableArea(*slot);
    }
}

void PlaceableAreaController::OnStorageBoxThrow() {
    Tween::After(*this, 3, [this] { AddPlaceableAreasList(); }).SetId(Owner().InstanceId()).Unscaled();
}

}  // namespace Velmora::Game
