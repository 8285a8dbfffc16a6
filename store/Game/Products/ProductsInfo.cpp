#include "store/Game/Products/ProductsInfo.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/ProductPaint/IPaintedDesign.h"
#include "store/Game/Products/ProductPoses.h"
#include "store/Game/Products/ProductsInteractable.h"
#include "store/Game/Products/ProductsPacket.h"
#include "store/Game/Products/ShoesController.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/ScriptableObjects/PropertyMaterials/BasePropertyScriptableObjects.h"

namespace Velmora::Game {
namespace {

template <class T>
void FindBelow(const Engine::SceneObject& object, Engine::Ref<T>& part) {
    if (!part) part = object.GetInChildren<T>(Engine::Inactive::Include);
}

}  // namespace

void ProductsInfo::OnWake() {
    instanceId = std::to_string(Owner().InstanceId());
    FindBelow(Owner(), productBoxCollider);
    FindBelow(Owner(), productRigidbody);
    FindBelow(Owner(), skinnedMeshRenderer);
    FindBelow(Owner(), packet);
    FindBelow(Owner(), productInteractable);
    FindBelow(Owner(), shoesController);
}

void ProductsInfo::OnEnable() { WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &ProductsInfo::AddStock); }

void ProductsInfo::OnStart() {
    if (Product().isPaintedProduct) return;
    ownEntry = std::make_shared<Data::Products::ProductScriptableObjects>(*productScriptableObjects);
    productScriptableObjects = ownEntry.get();
}

void ProductsInfo::OnDestroy() {
    SetAisleWorkerCanCollectThis(false);
    if (!VelmoraController::Instance || !productScriptableObjects) return;
    VelmoraController::Instance->productsStockCountListHolders.RemoveStockCount(Product().specialId);
}

const Data::Products::ProductData& ProductsInfo::Product() const { return productScriptableObjects->productData; }

bool ProductsInfo::IsWornOn(ProductsLocation location) const { return Product().productsLocation == location; }

ProductSaveData* ProductsInfo::GeneralSaveData() const {
    auto* profile = PlayerDatabase::Instance();
    return profile ? profile->productsSaveDataHolder.GetProductBySpecialId(Product().specialId) : nullptr;
}

void ProductsInfo::SetAisleWorkerCanCollectThis(bool value) {
    if (std::exchange(aisleWorkerCanCollectThis, value) == value) return;
    if (!VelmoraController::Instance) return;
    auto& loose = VelmoraController::Instance->productsListInGrouncd;
    if (value) loose.push_back(this);
    else std::erase(loose, this);
}

std::shared_ptr<Engine::Material> ProductsInfo::PictureMaterial() const {
    const auto& materials = packet->shoesBoxCapMeshRenderer->SharedMaterials();
    return materials.at(IsWornOn(ProductsLocation::Shoes) ? 0 : 1);
}

void ProductsInfo::SetPropertyMaterials(const ContainerManager& catalogue) {
    const auto& all = *catalogue.basePropertyMaterialsScriptableObjects;
    const auto label = all.productsPropertScriptableObjects->GetProductPropertyMaterialByProductName(Product().name);
    const bool isBox = IsWornOn(ProductsLocation::Shoes);
    auto& renderer = *packet->Owner().Get<Engine::MeshRenderer>();
    std::vector<std::shared_ptr<Engine::Material>> materials(renderer.SharedMaterials().size());
    if (!isBox) materials.at(0) = all.packetPlasticMat;
    materials.at(1) = label;
    renderer.SetSharedMaterials(std::move(materials));
    if (isBox) packet->shoesBoxCapMeshRenderer->SetSharedMaterial(label);
}

void ProductsInfo::SetPaintableScriptableObjectAndSetTextures() {
    const auto& catalogue = *ContainerManager::Instance;
    productScriptableObjects =
        catalogue.baseProductsScriptableObjects->GetProductScriptableObjectBySpecialId(paintedProductSpecialID);
    const auto design = std::dynamic_pointer_cast<IPaintedDesign>(Product().PaintedProductData);
    if (design && skinnedMeshRenderer) {
        auto& garment = *skinnedMeshRenderer->Owner().Get<Engine::MeshRenderer>();
        garment.SetSharedMaterial(design->GetProductMaterialByPaintID());
    }
    SetPropertyMaterials(catalogue);
}

void ProductsInfo::AddStock() {
    AfterReal(1, [this] {
        if (!VelmoraController::Instance) return;
        VelmoraController::Instance->productsStockCountListHolders.AddStockCount(Product().specialId, 1);
    });
}

void ProductsInfo::SetLoose(bool value) {
    productRigidbody->SetKinematic(!value);
    productBoxCollider->SetEnabled(value);
}

void ProductsInfo::ShowPacket(bool value) { packet->Owner().SetActive(value); }

void ProductsInfo::KillTweens() const { Engine::Tween::Kill(instanceId); }

void ProductsInfo::ShowOutline(bool value) const {
    auto* outline = Owner().Get<OutlinableZumo>();
    if (!outline) return;
    if (value) outline->ActiveOutline(false);
    else outline->DisableOutline();
}

void ProductsInfo::LeaveSave() { TellSave(false); }

void ProductsInfo::JoinSave() { TellSave(true); }

void ProductsInfo::TellSave(bool value) const {
    auto* saved = Owner().Get<Trekmont::SaveableObject>();
    if (!saved) return;
    if (value) saved->RegisterSaveable();
    else saved->UnRegisterSaveable();
}

Engine::ValueList ProductsInfo::SaveMembers() {
    isPaintedProduct |= Product().isPaintedProduct;
    return {isPaintedProduct, paintedProductSpecialID};
}

void ProductsInfo::LoadMembers(const Engine::ValueList& members) {
    isPaintedProduct = members.at(0).As<bool>();
    paintedProductSpecialID = members.at(1).As<std::string>();
    if (isPaintedProduct) SetPaintableScriptableObjectAndSetTextures();
    if (Owner().Position().y < -1000) Owner().Destroy();
}

}  // namespace Velmora::Game
