/*
 * Keeps a slot's pile of products and the links between slot and product in step. Put brings a
 * product in through Lay, CustomerTakedProduct lets it go, and both ways call LockDisplay and the
 * rule's Changed once the list is up to date. Put checks nothing; filling a box and restoring a
 * saved game go through PlaceableAreaController::Take, which can refuse. Saving writes an id and a
 * count, and loading clears the slot and makes the products anew. The slot also follows the
 * player's hands, to outline its sign when the top product belongs here.
 */
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Abilities/IProductsHandler.h"
#include "framework/_Core/Player.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/CanBePutStandPlaceable.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Buildable/StandPlaceable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/PlaceableController/DisplayRule.h"
#include "store/Game/PlaceableController/MannequinHairController.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/ProductsInHandEvents.h"
#include "store/Game/PlaceableController/SignController.h"
#include "store/Game/Products/ProductPoses.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/GameManager.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"

namespace Velmora::Game {

using Engine::Ref;
using Engine::SceneObject;

void PlaceableInteractInfo::OnWake() {
    if (placePointList.empty()) {
        for (std::size_t i = 0; i < Owner().ChildCount(); ++i) placePointList.push_back(Owner().Child(i));
    }
    if (!placeableAreaController) placeableAreaController = Owner().GetInParents<PlaceableAreaController>();
    canbePutPlaceable = Owner().GetInParents<CanBePutStandPlaceable>();
}

void PlaceableInteractInfo::OnEnable() {
    // Slots on a body don't subscribe, so changes in the player's hands never light a sign outline
    // there.
    if (!placeableAreaController || placeableAreaController->Rule().IsBody()) return;
    WhileEnabled(ProductsInHandEvents::lastCarryProductChanged, this, &PlaceableInteractInfo::ActiveDisableOutline);
    WhileEnabled(ProductsInHandEvents::InteractProductHandlerEnd, this, &PlaceableInteractInfo::DisableOutline);
}

ProductsInfo* PlaceableInteractInfo::TopProduct() const {
    return productsInfoList.empty() ? nullptr : productsInfoList.back().Get();
}

ProductsInfo* PlaceableInteractInfo::ProductToTake() const { return coveredBy ? coveredBy.Get() : TopProduct(); }

int PlaceableInteractInfo::PlaceableAreaCapacity() const {
    return placeableAreaCapacity > 0 ? placeableAreaCapacity : static_cast<int>(placePointList.size());
}

// For example, the half that holds a dress counts 1 from its list, and the other half, with an
// empty list and coveredBy set, counts 1 too. With one point and no set capacity, HasRoom is then
// false for both.
int PlaceableInteractInfo::PlacedProductsCount() const {
    return static_cast<int>(productsInfoList.size()) + (coveredBy ? 1 : 0);
}

bool PlaceableInteractInfo::IsHalfOfBody() const {
    return productsLocation == ProductsLocation::UpperBody || productsLocation == ProductsLocation::LowerBody;
}

const std::vector<Ref<SceneObject>>& PlaceableInteractInfo::ItemTakePoints() const {
    const auto* stand = canbePutPlaceable ? canbePutPlaceable->ConnectedStand() : nullptr;
    return stand ? stand->ItemTakePoints : itemTakePoints;
}

bool PlaceableInteractInfo::IsBeingMoved() const {
    const auto* moved = Owner().Root().Get<Placeable>();
    return moved && moved->BuildingMoveActive();
}

// Points are compared by identity with the present list, so a table's point stops counting once
// the display has no connected stand.
bool PlaceableInteractInfo::IsReachedFrom(const SceneObject& point) const {
    const auto* box = Owner().GetInParents<Carryable>();
    const bool isCarried = box && box->IsCurrentlyMoving();
    return !isCarried && !IsBeingMoved() &&
           std::ranges::any_of(ItemTakePoints(), [&](const auto& known) { return known == &point; });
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
    // The index is unsigned, so it is tested before it is lowered: three products give 2, 1, 0,
    // and an empty list gives no round at all.
    for (auto i = productsInfoList.size(); i-- > 0;) {
        const auto& product = productsInfoList[i];
        if (product && product->Product().specialId == specialId) return product.Get();
    }
    return nullptr;
}

void PlaceableInteractInfo::Stack(float height) {
    // A height of 0.1 puts three points at 0, 0.1 and 0.2 above the slot, and also resets their x
    // and z to 0.
    for (std::size_t i = 0; i < placePointList.size(); ++i)
        placePointList[i]->SetLocalPosition({0, height * static_cast<float>(i), 0});
}

void PlaceableInteractInfo::ProductsSetBlendShape(ProductsInfo& product) const {
    if (hasPose && product.skinnedMeshRenderer) product.skinnedMeshRenderer->ChangeTo(PoseOf(product), 0.2f);
}

int PlaceableInteractInfo::PoseOf(const ProductsInfo& product) const {
    if (!hasPose) return ProductPoses::Folded;
    const bool isHat = product.IsWornOn(ProductsLocation::Hat);
    return isHat ? ProductPoses::Worn : placeableAreaController->placeableAreaPropertyData.placeablePose;
}

void PlaceableInteractInfo::ShowHair(bool value) {
    const auto* hair = Owner().Get<MannequinHairController>();
    if (hair && hair->hairModel) hair->hairModel->SetActive(value);
}

// --- putting and taking -------------------------------------------------------------------------------------------

void PlaceableInteractInfo::Put(ProductsInfo& product, Arrival arrival) {
    Lay(product);
    const auto& rule = placeableAreaController->Rule();
    // Products that arrive by hand are left to the rule's Arrive. The others are set exactly on
    // their point here, and EndChange comes after Show so that no shape change begun by then keeps
    // running.
    if (arrival == Arrival::ByHand) return rule.Arrive(*this, product);
    product.Owner().SetLocalPosition(Engine::Vec3(0));
    product.Owner().SetLocalEuler(Engine::Vec3(0));
    rule.Show(*this, product);
    if (product.skinnedMeshRenderer) product.skinnedMeshRenderer->EndChange();
}

void PlaceableInteractInfo::CustomerTakedProduct(ProductsInfo& product) {
    if (std::erase(productsInfoList, &product) == 0) return;
    // The null controller marks the product as lying in no slot, which Lay tests;
    // placeableInteractInfo keeps its old value and says nothing on its own.
    product.placeableAreaController = nullptr;
    LockDisplay();
    placeableAreaController->Rule().Changed(*this, product);
}

void PlaceableInteractInfo::Lay(ProductsInfo& product) {
    // The old slot lets go before the size is read, so a product that already lies here isn't
    // counted twice. With two others in the list, the new one gets point 2, and at() throws if
    // there is no such point.
    if (product.placeableAreaController) product.placeableInteractInfo->CustomerTakedProduct(product);
    auto& place = *placePointList.at(productsInfoList.size());
    productsInfoList.emplace_back(product);
    product.placeableAreaController = placeableAreaController;
    product.placeableInteractInfo = this;
    product.MoveTo(ProductPlace::Display, &place);
    lastProductSpecialId = product.Product().specialId;
    LockDisplay();
    placeableAreaController->Rule().Changed(*this, product);
}

void PlaceableInteractInfo::SetCoveredBy(ProductsInfo* dress) { coveredBy = dress; }

void PlaceableInteractInfo::LockDisplay() const {
    const auto& display = *placeableAreaController;
    if (!display.placeable || display.Rule().IsBox()) return;
    // Looks at the slot's own list and not at coveredBy, so a dress is reported by the slot it
    // lies in.
    display.placeable->SetDisableCarryButtonOnPlaceableStart(*this, !productsInfoList.empty());
}

const char* PlaceableInteractInfo::MoveProductsToPlaceableAndCarryable(ProductsInfo& product) {
    if (const auto* refusal = placeableAreaController->Take(product, *this)) return refusal;
    const auto* player = Trekmont::Player::LocalPlayer();
    if (auto* hands = player ? player->ProductsHandler() : nullptr) hands->TakeProductsSound().Play2D();
    return nullptr;
}

// --- where the product in hand belongs ---------------------------------------------------------------------------

void PlaceableInteractInfo::ActiveDisableOutline(ProductsInfo* top, int) {
    // Switched off first, so that every return below leaves the slot without the outline.
    DisableOutline();
    const auto& shop = GameManager::Instance;
    if (shop && !shop->UseProductFillOutlineHelper()) return;  // the player may have switched it off meanwhile
    if (!top || lastProductSpecialId != top->Product().specialId) return;
    if (placeableAreaController->WhyNot(top->Product(), *this)) return;
    if (!signInfoOutlinableInfo) return Engine::Log::Error("outlinable zumo null");

    // Set only after the null check above, since DisableOutline uses the sign without a check
    // whenever this is true.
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
    // An empty slot saves no id and leaves out the painted flag, which LoadMembers allows for. Its
    // count is still 1 if a dress covers it.
    if (productsInfoList.empty()) return {Engine::Value(), PlacedProductsCount()};
    const auto& data = productsInfoList.front()->Product();
    productSpecialId = data.specialId;
    return {productSpecialId, PlacedProductsCount(), data.isPaintedProduct};
}

void PlaceableInteractInfo::LoadMembers(const Engine::ValueList& members) {
    const auto& id = members.at(0);
    productSpecialId = lastProductSpecialId = id.IsNone() ? std::string() : id.As<std::string>();
    const int places = static_cast<int>(placePointList.size());
    // The limit is the number of points, because Lay needs one for each product: 12 saved with 8
    // points gives 8 and a warning.
    const int placedProductsCount = std::clamp(members.at(1).As<int>(), 0, places);
    if (placedProductsCount != members.at(1).As<int>())
        Engine::Log::Warning(Describe() + " has no room for all its saved products");
    isPaintedProduct = members.size() > 2 && members[2].As<bool>();

    if (Owner().Position().y < -1000)
        Owner().Root().SetPosition(VelmoraController::Instance->itemSpawnPoint->Position());
    Clear();
    if (productSpecialId.empty()) return;  // a slot covered by a dress counts one, but the dress is elsewhere
    for (int i = 0; i < placedProductsCount; ++i) Restore();
}

void PlaceableInteractInfo::Clear() {
    // Walks over a copy, as CustomerTakedProduct erases from the list itself. Null references are
    // skipped, so the list still has to be emptied and the lock renewed afterwards.
    for (const auto& product : std::vector(productsInfoList)) {
        if (!product) continue;
        CustomerTakedProduct(*product);
        product->Owner().Destroy();
    }
    productsInfoList.clear();
    LockDisplay();
}

void PlaceableInteractInfo::Restore() {
    const auto& catalogue = *ContainerManager::Instance->baseProductsScriptableObjects;
    auto& object = catalogue.GetProductDataBySpecialId(productSpecialId)->productPrefab->Make();
    auto& product = *object.Get<ProductsInfo>();
    // Painting comes before Take, so that the product already has its own id and textures when the
    // display judges it.
    if (isPaintedProduct) {
        product.isPaintedProduct = true;
        product.paintedProductSpecialID = productSpecialId;
        product.SetPaintableScriptableObjectAndSetTextures();
    }
    // A refusal is not null, so a product that found no place is returned instead of staying
    // without a slot.
    if (placeableAreaController->Take(product, *this, Arrival::AtOnce)) product.ReturnToShop();
}

}  // namespace Velmora::Game
