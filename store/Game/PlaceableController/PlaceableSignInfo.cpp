/*
 * Swaps the picture on a label's mesh, taken from a product or given directly.
 */
#include "store/Game/PlaceableController/PlaceableSignInfo.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Products/ProductsInfo.h"

namespace Velmora::Game {

void PlaceableSignInfo::SetProduct(const ProductsInfo& product) { SetPicture(product.PictureMaterial()); }

void PlaceableSignInfo::SetPicture(std::shared_ptr<Engine::Material> picture) {
    auto& renderer = *signProducts->Get<Engine::MeshRenderer>();
    auto materials = renderer.SharedMaterials();
    // Without a picture, the first material fills this place too; at() throws if the mesh has only
    // one.
    materials.at(1) = picture ? std::move(picture) : materials.front();
    renderer.SetSharedMaterials(std::move(materials));
}

}  // namespace Velmora::Game
