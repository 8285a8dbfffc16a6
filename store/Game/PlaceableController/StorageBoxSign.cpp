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
    SetPicture(product.PictureMaterial());
    countText->SetText(std::to_string(product.placeableInteractInfo->PlacedProductsCount()));
}

void StorageBoxSign::SetPicture(std::shared_ptr<Engine::Material> picture) {
    auto materials = productMeshRenderer->SharedMaterials();
    materials.back() = std::move(picture);
    productMeshRenderer->SetSharedMaterials(std::move(materials));
}

}  // namespace Velmora::Game
