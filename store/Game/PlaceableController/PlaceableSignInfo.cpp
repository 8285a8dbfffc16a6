#include "store/Game/PlaceableController/PlaceableSignInfo.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Products/ProductsInfo.h"

namespace Velmora::Game {

void PlaceableSignInfo::SetProduct(const ProductsInfo& product) {
    auto& renderer = *signProducts->Get<Engine::MeshRenderer>();
    auto materials = renderer.SharedMaterials();
    materials.at(1) = product.PictureMaterial();
    renderer.SetSharedMaterials(std::move(materials));
}

}  // namespace Velmora::Game
