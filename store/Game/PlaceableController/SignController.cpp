/*
 * Passes a product's picture to the signs of a slot. SetSign shows a product that is given, while
 * ShowLastProduct works from the id that an empty slot remembers, after loading and on each
 * OnProductDesigned event. The id belongs to the slot, but is saved and handed back here.
 */
#include "store/Game/PlaceableController/SignController.h"

#include "engine/scene/SceneObject.h"
#include "store/Game/PlaceableController/CargoBoxSign.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/PlaceableController/PlaceableSignInfo.h"
#include "store/Game/PlaceableController/StorageBoxSign.h"
#include "store/Game/ProductPaint/PaintSceneEvents.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/ScriptableObjects/PropertyMaterials/BasePropertyScriptableObjects.h"

namespace Velmora::Game {

void SignController::OnEnable() {
    WhileEnabled(PaintSceneEvents::OnProductDesigned, this, &SignController::ShowLastProduct);
}

void SignController::SetSign(const ProductsInfo& product) {
    for (const auto& sign : placeableSignController) sign->SetProduct(product);
    for (const auto& sign : storageBoxSign) sign->SetSign(product);
    for (const auto& sign : cargoBoxSign) sign->SetSign(product);
}

Engine::ValueList SignController::SaveMembers() {
    const auto* slot = Owner().GetInParents<PlaceableInteractInfo>();
    return {slot ? slot->LastProductSpecialId() : std::string()};
}

void SignController::LoadMembers(const Engine::ValueList& members) {
    auto* slot = Owner().GetInParents<PlaceableInteractInfo>();
    // With products present, the slot has set its last id itself when it took them in, so the
    // saved one isn't needed.
    if (!slot || slot->PlacedProductsCount() > 0) return;
    slot->RememberProduct(members.at(0).As<std::string>());
    ShowLastProduct();
}

void SignController::ShowLastProduct() {
    auto* slot = Owner().GetInParents<PlaceableInteractInfo>();
    if (!slot || slot->PlacedProductsCount() > 0 || slot->LastProductSpecialId().empty()) return;
    const auto& catalogue = *ContainerManager::Instance;
    const auto& product =
        *catalogue.baseProductsScriptableObjects->GetProductDataBySpecialId(slot->LastProductSpecialId());
    const auto& labels = *catalogue.basePropertyMaterialsScriptableObjects->productsPropertScriptableObjects;
    auto picture = labels.GetProductPropertyMaterialByProductName(product.name);
    // A product that the display refuses is forgotten by the slot, so it is neither saved nor
    // outlined for until another is put in; the signs below then get no picture.
    if (slot->placeableAreaController->WhyNot(product, *slot)) {
        slot->RememberProduct({});
        picture = nullptr;
    }
    // Cargo signs are left as they are here; only SetSign changes them.
    for (const auto& sign : placeableSignController) sign->SetPicture(picture);
    for (const auto& sign : storageBoxSign) sign->Show(picture, 0);
}

}  // namespace Velmora::Game
