#include "store/Game/Products/ProductsInfo.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/Interaction/OutlinableZumo.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/SaveSystem/SaveableObject.h"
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
    size = Owner().LocalScale();
    FindBelow(Owner(), productBoxCollider);
    FindBelow(Owner(), productRigidbody);
    FindBelow(Owner(), skinnedMeshRenderer);
    FindBelow(Owner(), packet);
    FindBelow(Owner(), productInteractable);
    FindBelow(Owner(), shoesController);
}

void ProductsInfo::OnEnable() {
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, [this] {
        if (place == ProductPlace::Nowhere) MoveTo(ProductPlace::Floor);
    });
}

void ProductsInfo::OnStart() {
    if (Product().isPaintedProduct) return;
    ownEntry = std::make_shared<Data::Products::ProductScriptableObjects>(*productScriptableObjects);
    productScriptableObjects = ownEntry.get();
}

void ProductsInfo::OnDestroy() {
    SetAisleWorkerCanCollectThis(false);
    if (!VelmoraController::Instance || !isInStock) return;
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
        if (!VelmoraController::Instance || std::exchange(isInStock, true)) return;
        VelmoraController::Instance->productsStockCountListHolders.AddStockCount(Product().specialId, 1);
    });
}

// --- from place to place ----------------------------------------------------------------------------------------

void ProductsInfo::MoveTo(ProductPlace to, Engine::SceneObject* holder) {
    const bool staysInSlot = to == ProductPlace::Display || to == ProductPlace::StorageBox;
    if (placeableAreaController && !staysInSlot) placeableInteractInfo->Take(*this);
    const bool isNew = std::exchange(place, to) == ProductPlace::Nowhere;
    const auto& rule = RuleOf(to);
    Engine::Tween::Kill(instanceId);
    ShowOutline(false);
    auto& object = Owner();
    object.SetParent(holder);
    object.SetLocalScale(size);  // it may have been shrinking
    object.SetActive(rule.look != ProductPlaceRule::Look::Hidden);
    productInteractable->Owner().SetLayer(rule.layer);
    productInteractable->SetInteractionEnabled(rule.isUsable);
    SetBody(rule.body);
    SetLook(rule.look);
    SetSaved(rule.isSaved);
    SetAisleWorkerCanCollectThis(rule.isCollectable);
    if (isNew) AddStock();
}

void ProductsInfo::SetBody(ProductPlaceRule::Body body) {
    using enum ProductPlaceRule::Body;
    constexpr int FallsStraight = Engine::FreezeRotation | Engine::FreezePositionX | Engine::FreezePositionZ;
    productRigidbody->SetConstraints(body == Upright ? FallsStraight : Engine::FreezeNone);
    productRigidbody->SetKinematic(body == Held || body == Standing);
    productBoxCollider->SetEnabled(body != Held);
}

void ProductsInfo::SetLook(ProductPlaceRule::Look look) {
    using enum ProductPlaceRule::Look;
    if (look == AsItIs || look == Hidden) return;
    if (shoesController) {
        shoesController->ShoesMoveStartPos();
        return ShowPacket(true);
    }
    auto* garment = skinnedMeshRenderer.Get();
    if (look == Bare || !garment || !garment->IsPosed()) {
        if (garment) garment->ChangeTo(ProductPoses::Folded, 0);
        return ShowPacket(look == Packed);
    }
    constexpr float Folding = 0.1f;  // only then the film closes round it
    garment->ChangeTo(ProductPoses::Folded, Folding);
    After(Folding, [this] {
        if (RuleOf(place).look == Packed) ShowPacket(true);
    });
}

void ProductsInfo::SetSaved(bool value) const {
    auto* saved = Owner().Get<Trekmont::SaveableObject>();
    if (!saved) return;
    if (value) saved->RegisterSaveable();
    else saved->UnRegisterSaveable();
}

void ProductsInfo::ShowPacket(bool value) { packet->Owner().SetActive(value); }

void ProductsInfo::ShowOutline(bool value) const {
    auto* outline = Owner().Get<OutlinableZumo>();
    if (!outline) return;
    if (value) outline->ActiveOutline(false);
    else outline->DisableOutline();
}

// --- saving -----------------------------------------------------------------------------------------------------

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
