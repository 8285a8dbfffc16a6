/*
 * Prints a product on the labels of a box by replacing the second material of each label's mesh.
 * The picture comes from the product itself, the brand and person materials from the catalogue in
 * ContainerManager. SetSign needs the main renderer, which OnWake looks up if none was set.
 */
#include "store/Game/PlaceableController/CargoBoxSign.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/ScriptableObjects/PropertyMaterials/BasePropertyScriptableObjects.h"

namespace Velmora::Game {
namespace {

void Print(Engine::MeshRenderer& label, std::shared_ptr<Engine::Material> picture) {
    auto materials = label.SharedMaterials();
    // Throws if the mesh has fewer than two materials; the first one stays as it is.
    materials.at(1) = std::move(picture);
    label.SetSharedMaterials(std::move(materials));
}

}  // namespace

void CargoBoxSign::OnWake() {
    if (!cargoBoxMeshRenderer) cargoBoxMeshRenderer = Owner().Get<Engine::MeshRenderer>();
}

void CargoBoxSign::SetSign(const ProductsInfo& product) {
    Print(*cargoBoxMeshRenderer, product.PictureMaterial());
    const auto* catalogue = ContainerManager::Instance.Get();
    // Brand and person are printed together or not at all. The picture is already on by then.
    if (!brand || !person || !catalogue) return;
    const auto& all = *catalogue->basePropertyMaterialsScriptableObjects;
    const auto& people = *all.genderPropertyScriptableObject;
    const auto& info = product.Product();
    Print(*brand, all.brandPropertScriptableObject->GetBrandMaterialByBrandName(info.productsBrandsData.name));
    Print(*person, info.personType == PersonType::Woman ? people.womanMat : people.manMat);
}

}  // namespace Velmora::Game
