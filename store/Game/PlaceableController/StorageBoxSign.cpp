/*
 * Shows a product's picture and the number of pieces on a storage box. On waking it finds its text
 * and prints the transparent material; after that SetSign takes picture and count from a product
 * and its slot, and Show writes both.
 */
#include "store/Game/PlaceableController/StorageBoxSign.h"

#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/PropertyMaterials/BasePropertyScriptableObjects.h"

namespace Velmora::Game {

void StorageBoxSign::OnWake() {
    if (!countText) countText = Owner().GetInChildren<Engine::SolidText>(Engine::Inactive::Include);
    const auto* catalogue = ContainerManager::Instance.Get();
    if (catalogue && catalogue->basePropertyMaterialsScriptableObjects)
        Print(catalogue->basePropertyMaterialsScriptableObjects->transparentMat);  // until something lies in it
}

void StorageBoxSign::SetSign(const ProductsInfo& product) {
    Show(product.PictureMaterial(), product.placeableInteractInfo->PlacedProductsCount());
}

void StorageBoxSign::Show(std::shared_ptr<Engine::Material> picture, int count) {
    countText->SetText(std::to_string(count));
    Print(std::move(picture));
}

void StorageBoxSign::Print(std::shared_ptr<Engine::Material> picture) {
    // Only the last material is the picture. The list is copied, changed and set as a whole, so
    // the others keep their places; it must hold at least one.
    auto materials = productMeshRenderer->SharedMaterials();
    materials.back() = std::move(picture);
    productMeshRenderer->SetSharedMaterials(std::move(materials));
}

}  // namespace Velmora::Game
