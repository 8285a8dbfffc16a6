#include "store/Game/PlaceableController/StorageBoxSign.h"

#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"

namespace Velmora::Game {

void StorageBoxSign::OnWake() {
    if (!countText) countText = Owner().GetInChildren<Engine::SolidText>(Engine::Inactive::Include);
}

void StorageBoxSign::SetSign(const ProductsInfo& product) {
    Show(product.PictureMaterial(), product.placeableInteractInfo->PlacedProductsCount());
}

void StorageBoxSign::Show(std::shared_ptr<Engine::Material> picture, int count) {
    countText->SetText(std::to_string(count));
    auto materials = productMeshRenderer->SharedMaterials();
    materials.back() = std::move(picture);
    productMeshRenderer->SetSharedMaterials(std::move(materials));
}

}  // namespace Velmora::Game
