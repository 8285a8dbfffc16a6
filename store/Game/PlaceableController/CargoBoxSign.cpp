#include "store/Game/PlaceableController/CargoBoxSign.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Products/ProductsInfo.h"

namespace Velmora::Game {

void CargoBoxSign::OnWake() {
    if (!cargoBoxMeshRenderer) cargoBoxMeshRenderer = Owner().Get<Engine::MeshRenderer>();
}

void CargoBoxSign::SetSign(const ProductsInfo& product) {
    auto materials = cargoBoxMeshRenderer->SharedMaterials();
    materials.at(1) = product.PictureMaterial();
    cargoBoxMeshRenderer->SetSharedMaterials(std::move(materials));
}

}  // namespace Velmora::Game
