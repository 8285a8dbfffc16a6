#include "store/Game/PlaceableController/PlaceableInteractInfo.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "framework/_Core/Player.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/CanBePutStandPlaceable.h"
#include "store/Game/Buildable/StandPlaceable.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/PlaceableController/IProductsHandler.h"
#include "store/Game/PlaceableController/MannequinHairController.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/ProductsInHandEvents.h"
#include "store/Game/PlaceableController/SignController.h"
#include "store/Game/PlaceableController/StoredGoods.h"
#include "store/Game/Products/ProductPoses.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Game/Products/ShoesController.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/GameManager.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"

namespace Velmora::Game {

using Engine::Ease;
using Engine::Ref;
using Engine::SceneObject;
using Engine::Seconds;
using Engine::Sequence;
using Engine::Tween;
using Engine::Vec3;

void PlaceableInteractInfo::OnWake() {
    if (placePointList.empty()) {
        for (std::size_t i = 0; i < Owner().ChildCount(); ++i) placePointList.push_back(Owner().Child(i));
    }
    if (placeableAreaCapacity == 0) placeableAreaCapacity = static_cast<int>(placePointList.size());
    if (!placeableAreaController) placeableAreaController = Owner().GetInParents<PlaceableAreaController>();
    canbePutPlaceable = Owner().GetInParents<CanBePutStandPlaceable>();
}

void PlaceableInteractInfo::OnEnable() {
    if (!placeableAreaController) return;
    constexpr PlaceableType Helped[] = {PlaceableType::Shelf, PlaceableType::StorageBox, PlaceableType::Shoes,
                                        PlaceableType::Hat};
    const auto type = placeableAreaController->placeableAreaPropertyData.placeableType;
    if (std::ranges::find(Helped, type) == std::end(Helped)) return;
    WhileEnabled(ProductsInHandEvents::lastCarryProductChanged, this, &PlaceableInteractInfo::ActiveDisableOutline);
    WhileEnabled(ProductsInHandEvents::InteractProductHandlerEnd, this, &PlaceableInteractInfo::DisableOutline);
}

ProductsInfo* PlaceableInteractInfo::TopProduct() const {
    return productsInfoList.empty() ? nullptr : productsInfoList.back().Get();
}

void PlaceableInteractInfo::SetPlacedProductsCount(int value) {
    placedProductsCount = value;
    auto& display = *placeableAreaController;
    if (!display.Is(PlaceableType::StorageBox) && display.placeable) {
        display.placeable->SetDisableCarryButtonOnPlaceableStart(*this, value > 0);
    }
    if (value > 0 && TopProduct()) lastProductSpecialId = TopProduct()->Product().specialId;
}

const std::vector<Ref<SceneObject>>& PlaceableInteractInfo::ItemTakePoints() const {
    const auto* stand = canbePutPlaceable ? canbePutPlaceable->ConnectedStand() : nullptr;
    if (stand && !placeableAreaController->Is(PlaceableType::Mannequin | PlaceableType::StorageBox)) stand = nullptr;
    return stand ? stand->ItemTakePoints : itemTakePoints;
}

bool PlaceableInteractInfo::Holds(const ProductsInfo& product) const {
    return std::ranges::any_of(productsInfoList, [&](const auto& held) { return held == &product; });
}

ProductsInfo* PlaceableInteractInfo::HasProduct(std::string_view specialId) const {
    for (const auto& product : productsInfoList)
        if (product && product->Product().specialId == specialId) return product.Get();
    return nullptr;
}

ProductsInfo* PlaceableInteractInfo::GetLastProduct(std::string_view specialId) const {
    for (auto i = productsInfoList.size(); i-- > 0;) {
        const auto& product = productsInfoList[i];
        if (product && product->Product().specialId == specialId) return product.Get();
    }
    return nullptr;
}

void PlaceableInteractInfo::CustomerTakedProduct(ProductsInfo& product) {
    std::erase(productsInfoList, &product);
    SetPlacedProductsCount(placedProductsCount - 1);
    if (!placeableAreaController->Is(PlaceableType::Mannequin) || !product.IsWornOn(ProductsLocation::FullBody)) return;
    for (const auto& slot : placeableAreaController->placeableInteractInfoList)
        if (slot->productsLocation == ProductsLocation::LowerBody) slot->SetPlacedProductsCount(0);
}

void PlaceableInteractInfo::Remove(ProductsInfo& product) {
    product.placeableAreaController = nullptr;
    std::erase(productsInfoList, &product);
    if (storedGoods) storedGoods->Show(productsInfoList);
}

void PlaceableInteractInfo::Stack(float height) {
    for (std::size_t i = 0; i < placePointList.size(); ++i)
        placePointList[i]->SetLocalPosition({0, height * static_cast<float>(i), 0});
}

void PlaceableInteractInfo::ShowHair(bool value) {
    const auto* hair = Owner().Get<MannequinHairController>();
    if (hair && hair->hairModel) hair->hairModel->SetActive(value);
}

// --- in ---------------------------------------------------------------------------------------------------------

void PlaceableInteractInfo::Adopt(ProductsInfo& product) {
    product.KillTweens();
    productsInfoList.push_back(&product);
    product.placeableAreaController = placeableAreaController;
    product.placeableInteractInfo = this;
    product.Owner().SetParent(placePointList.at(static_cast<std::size_t>(placedProductsCount)).Get());
    product.SetLoose(false);
    product.SetAisleWorkerCanCollectThis(false);
    product.LeaveSave();
}

void PlaceableInteractInfo::MoveProductsToPlaceableArea(ProductsInfo& product) {
    Adopt(product);
    const auto& display = *placeableAreaController;
    auto* shoes = product.shoesController.Get();
    if (display.Is(PlaceableType::StorageBox)) StartSequence(StoreAway(product));
    else if (shoes && display.Is(PlaceableType::Mannequin)) shoes->ShoesMoveToShoesMannequin(*this);
    else if (shoes && display.Is(PlaceableType::Shoes)) shoes->ShoesMoveToShoesShelf(*this);
    else StartSequence(Settle(product));
}

Sequence PlaceableInteractInfo::Settle(Ref<ProductsInfo> product) {
    const auto& display = *placeableAreaController;
    const bool isHatShelf = display.Is(PlaceableType::Hat);
    co_await Seconds(isHatShelf ? 0.01f : 0.1f);
    if (!product || !Holds(*product)) co_return;

    if (!isHatShelf || placedProductsCount == 1) ProductsSetBlendShape(*product);
    auto& object = product->Owner();
    Tween::MoveLocal(object, Vec3(0), 0.3f).SetEase(Ease::Linear).SetId(product->InstanceId());
    object.SetLocalEuler(Vec3(0));
    product->ShowPacket(false);
    if (display.Is(PlaceableType::Shelf) && display.placeableAreaPropertyData.hasHanger) {
        StartSequence(Swing(object.Parent()));
    }
    const bool isWoman = display.placeableAreaPropertyData.placeablePersonType == PersonType::Woman;
    if (display.Is(PlaceableType::Mannequin) && isWoman && product->IsWornOn(ProductsLocation::Hat)) ShowHair(false);
}

Sequence PlaceableInteractInfo::StoreAway(Ref<ProductsInfo> product) {
    co_await Seconds(0.1f);
    if (!product || !Holds(*product)) co_return;
    constexpr float Duration = 0.3f;
    auto& object = product->Owner();
    Tween::MoveLocal(object, Vec3(0), Duration).SetEase(Ease::Linear).SetId(product->InstanceId());
    Tween::RotateLocal(object, Engine::NoRotation, Duration).SetId(product->InstanceId());
    co_await Seconds(Duration);
    if (product && Holds(*product)) SwitchOff(*product);
}

void PlaceableInteractInfo::MoveProductsToPlaceableAndCarryable(ProductsInfo& product) {
    const auto* player = Trekmont::Player::LocalPlayer();
    if (auto* hands = player ? player->ProductsHandler() : nullptr) hands->TakeProductsSound().Play2D();
    Adopt(product);
    SetPlacedProductsCount(placedProductsCount + 1);
    signController->SetSign(product);
    StartSequence(JumpIntoBox(product));
}

Sequence PlaceableInteractInfo::JumpIntoBox(Ref<ProductsInfo> product) {
    co_await Seconds(0.01f);
    if (!product || !Holds(*product)) co_return;
    constexpr float Duration = 0.4f;
    auto& object = product->Owner();
    product->ShowOutline(false);
    Tween::JumpLocal(object, Vec3(0), 0.6f, 1, Duration).SetEase(Ease::BackOut).SetId(product->InstanceId());
    Tween::RotateLocal(object, Engine::NoRotation, Duration).SetEase(Ease::BackOut).SetId(product->InstanceId());
    co_await Seconds(0.2f);
    if (product && Holds(*product)) SwitchOff(*product);
}

void PlaceableInteractInfo::SwitchOff(ProductsInfo& product) {
    product.Owner().SetActive(false);
    if (storedGoods) storedGoods->Show(productsInfoList);
}

void PlaceableInteractInfo::ProductsSetBlendShape(ProductsInfo& product) {
    if (!hasPose || !product.skinnedMeshRenderer) return;
    auto& poses = *product.skinnedMeshRenderer;
    const int pose = placeableAreaController->PoseOf(product);
    const auto set = [&poses, pose](float weight) { poses.SetBlendWeight(pose, weight); };
    Tween::Value(
        poses, [] { return 0.0f; }, set, 100, 0.2f)
        .SetEase(Ease::Linear)
        .SetId(product.InstanceId());
}

void PlaceableInteractInfo::ShowInPose(ProductsInfo& product) {
    if (!hasPose || !product.skinnedMeshRenderer) return;
    product.skinnedMeshRenderer->SetBlendWeight(placeableAreaController->PoseOf(product), 100);
}

Sequence PlaceableInteractInfo::Swing(Ref<SceneObject> hanger) {
    co_await Seconds(0.2f);
    using Engine::Random;
    const float angles[] = {static_cast<float>(Random::Range(20, 40)),
                            static_cast<float>(Random::Range(-20, -10)),
                            static_cast<float>(Random::Range(6, 11)),
                            -5,
                            2,
                            -1,
                            0};
    constexpr float StepsPerSecond = 2;
    for (const float angle : angles) {
        const auto start = hanger->LocalRotation();
        auto euler = hanger->LocalEuler();
        euler.z = angle;
        const auto target = Engine::FromEuler(euler);
        for (float t = 0; t < 1; t += StepsPerSecond * Engine::Time::Delta()) {
            hanger->SetLocalRotation(glm::slerp(start, target, t * t * (3 - 2 * t)));
            co_await Engine::NextFrame();
        }
    }
}

// --- where the product in hand belongs ---------------------------------------------------------------------------

void PlaceableInteractInfo::ActiveDisableOutline(ProductsInfo* top, int) {
    if (GameManager::Instance && !GameManager::Instance->UseProductFillOutlineHelper()) return;
    DisableOutline();
    if (!HasRoom() || !top) return;
    if (!signInfoOutlinableInfo) return Engine::Log::Error("outlinable zumo null");
    if (lastProductSpecialId.empty() || lastProductSpecialId != top->Product().specialId) return;

    outlineActive = true;
    auto& outline = *signInfoOutlinableInfo;
    outline.SetFrontParameters(OutlinableZumo::HelperColour, OutlinableZumo::HelperWidth);
    outline.PlaceableInteractInfo = this;
    outline.ActiveOutline(true);
}

void PlaceableInteractInfo::DisableOutline() {
    if (!std::exchange(outlineActive, false)) return;
    auto& outline = *signInfoOutlinableInfo;
    outline.SetFrontParameters(outline.startcolor, 1);
    outline.PlaceableInteractInfo = nullptr;
    outline.DisableOutline();
}

// --- saving -----------------------------------------------------------------------------------------------------

Engine::ValueList PlaceableInteractInfo::SaveMembers() {
    if (productsInfoList.empty()) return {Engine::Value(), placedProductsCount};
    const auto& data = productsInfoList.front()->Product();
    productSpecialId = data.specialId;
    return {productSpecialId, placedProductsCount, data.isPaintedProduct};
}

void PlaceableInteractInfo::LoadMembers(const Engine::ValueList& members) {
    const auto& id = members.at(0);
    productSpecialId = lastProductSpecialId = id.IsNone() ? std::string() : id.As<std::string>();
    const int places = static_cast<int>(placePointList.size());
    const int count = std::clamp(members.at(1).As<int>(), 0, places);
    if (count != members.at(1).As<int>()) Engine::Log::Warning(Describe() + " has no room for all its saved products");
    isPaintedProduct = members.size() > 2 && members[2].As<bool>();

    const auto& display = *placeableAreaController;
    if (display.Is(PlaceableType::StorageBox) && display.Owner().Position().y < -1000) {
        Owner().Root().SetPosition(VelmoraController::Instance->itemSpawnPoint->Position());
    }
    for (const auto& product : productsInfoList)
        if (product) product->Owner().Destroy();
    productsInfoList.clear();
    if (storedGoods) storedGoods->Show(productsInfoList);
    SetPlacedProductsCount(productSpecialId.empty() ? count : 0);
    if (productSpecialId.empty()) return;
    for (int i = 0; i < count; ++i) Restore(i);
}

void PlaceableInteractInfo::Restore(int index) {
    const auto& catalogue = *ContainerManager::Instance->baseProductsScriptableObjects;
    auto& object = catalogue.GetProductDataBySpecialId(productSpecialId)->productPrefab->Make();
    auto& product = *object.Get<ProductsInfo>();
    if (isPaintedProduct) {
        product.isPaintedProduct = true;
        product.paintedProductSpecialID = productSpecialId;
        product.SetPaintableScriptableObjectAndSetTextures();
    }
    Adopt(product);
    SetPlacedProductsCount(index + 1);
    object.SetLocalPosition(Vec3(0));
    object.SetLocalEuler(Vec3(0));

    const auto& display = *placeableAreaController;
    auto* shoes = product.shoesController.Get();
    product.ShowPacket(display.Is(PlaceableType::Shoes));
    if (display.Is(PlaceableType::Mannequin | PlaceableType::Shelf)) {
        ShowInPose(product);
        if (shoes && display.Is(PlaceableType::Mannequin)) shoes->LoadShoesToMannequin();
    } else if (display.Is(PlaceableType::Shoes) && shoes) {
        shoes->LoadShoesToShoesShelf(index);
    } else if (display.Is(PlaceableType::Hat) && index == 0) {
        ShowInPose(product);
    }
    if (display.Is(PlaceableType::StorageBox)) {
        SwitchOff(product);  // so that it doesn't hear when to count itself
        product.AddStock();
        signController->SetSign(product);
        return;
    }
    if (product.IsWornOn(ProductsLocation::Hat)) ShowHair(false);
    if (index > 0 || display.Is(PlaceableType::Mannequin)) return;
    signController->SetSign(product);
    const bool isPile = display.Is(PlaceableType::Hat) || (display.Is(PlaceableType::Shelf) && !hasPose);
    if (isPile) Stack(product.Product().height);
}

}  // namespace Velmora::Game
